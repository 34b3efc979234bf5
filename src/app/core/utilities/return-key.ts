const typedIn = ['text', 'email', 'tel', 'password', 'number', 'search'];
const sending = ['go', 'send', 'search'];

/**
 * The return key of a phone's keyboard leads through a form from field to field, and closes the keyboard in
 * the last one: by itself it would send what is half filled in. It sends a form that has a single field, and
 * one from a field whose `enterkeyhint` says so.
 */
export function leadReturnKey(): void {
  // Before the field has the focus, or the keyboard is there with another word on its key.
  for (const event of ['pointerdown', 'focusin']) document.addEventListener(event, nameKeys);
  document.addEventListener('keydown', (event) => {
    const { target: field, key, isComposing, defaultPrevented } = event;
    if (key !== 'Enter' || isComposing || defaultPrevented) return;
    if (!(field instanceof HTMLInputElement) || !field.form) return;
    const fields = fieldsOf(field.form);
    const place = fields.indexOf(field);
    if (place < 0 || fields.length < 2 || sending.includes(field.enterKeyHint)) return;
    event.preventDefault();
    if (place + 1 < fields.length) fields[place + 1].focus();
    else field.blur();
  });
}

function nameKeys({ target }: Event): void {
  const form = target instanceof Element && target.closest('form');
  const fields = form ? fieldsOf(form) : [];
  if (fields.length < 2) return;
  for (const field of fields) {
    if (sending.includes(field.enterKeyHint)) continue;
    field.enterKeyHint = field === fields.at(-1) ? 'done' : 'next';
  }
}

const fieldsOf = (form: HTMLFormElement) =>
  [...form.elements].filter(
    (field): field is HTMLInputElement =>
      typedIn.includes((field as HTMLInputElement).type) &&
      field.matches(':enabled:read-write') &&
      field.getClientRects().length > 0,
  );
