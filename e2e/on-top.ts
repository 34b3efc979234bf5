import { type Locator, type Page, selectors } from '@playwright/test';

const shown = ':not(.ion-page-hidden)';
/** While a page gives way to another both are there, each with its "Back". */
export const changingPages = `ion-router-outlet:has(> ${shown} ~ ${shown}) > *`;

const dialog = ':is(app-modal, app-modal-white):not(.leaving)';
/** Pages stay in the document under another one and under a dialog, and what leaves does for a moment. */
export const notOnTop = [
  ...['.ion-page-hidden', changingPages, `:has(~ ${dialog}):not(corvenna-pop-message)`],
  ...['.leaving', 'ion-loading[style*="pointer-events: none"]'],
].join();

/** Keeps what is found, unless it is within something of the kind. */
const onTop = (kind: string) => ({
  queryAll(found: Element): Element[] {
    for (let part = found; part; part = (part.getRootNode() as ShadowRoot).host) {
      if (part.closest(kind)) return [];
    }
    return [found];
  },
});
await selectors.register('on-top', { content: `(${onTop})(${JSON.stringify(notOnTop)})` });

const ways = [
  ...(['locator', 'getByRole', 'getByText', 'getByLabel', 'getByPlaceholder'] as const),
  ...(['getByAltText', 'getByTitle', 'getByTestId'] as const),
];

/** Whatever is looked for on this page is found on top, as by somebody who holds the phone. */
export function stayOnTop(page: Page): void {
  for (const way of ways) {
    const find = page[way].bind(page) as (...what: unknown[]) => Locator;
    Object.assign(page, { [way]: (...what: unknown[]) => find(...what).locator('on-top=true') });
  }
}
