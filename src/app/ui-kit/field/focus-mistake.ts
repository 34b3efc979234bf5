/** Leads to the first field that has to be looked at: a form is longer than the screen. */
export function focusMistake(form: HTMLElement): void {
  const field = form.querySelector<HTMLElement>(':is(input, app-select, app-date).ng-invalid');
  (field?.querySelector('button') ?? field)?.focus();
}
