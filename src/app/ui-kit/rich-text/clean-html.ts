import DOMPurify from 'dompurify';

const elements =
  'a b blockquote br div em h1 h2 h3 h4 h5 h6 hr i img li ol p s small span strong sub sup table tbody td th thead tr u ul';
const attributes = 'alt colspan href rowspan src style title';
/** With a scheme that is followed, or without any. */
const addresses = /^(?:(?:https?|mailto|tel|corvenna):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i;
const styles = /^(background-color|color|font-(size|style|weight)|text-(align|decoration.*))$/;

const purifier = DOMPurify();
// It leaves styles as they are, and one of them could lay a text over the whole screen.
purifier.addHook('afterSanitizeAttributes', (element) => {
  if (!(element instanceof HTMLElement)) return;
  for (const property of [...element.style]) {
    if (!styles.test(property)) element.style.removeProperty(property);
  }
});

/** Markup of the company's servers without anything but text and how it looks. */
export const cleanHtml = (html: string): string =>
  purifier.sanitize(html, {
    ALLOWED_TAGS: elements.split(' '),
    ALLOWED_ATTR: attributes.split(' '),
    ALLOWED_URI_REGEXP: addresses,
  });

/** The same where only letters can stand. */
export const plainText = (html: string): string =>
  new DOMParser().parseFromString(html, 'text/html').body.textContent.trim();
