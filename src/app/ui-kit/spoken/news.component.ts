import { Component, effect, input, signal } from '@angular/core';

/** Milliseconds after which an amount counts as settled: a change may add its parts one by one. */
const SETTLED = 700;

/**
 * Tells screen readers what a change on the page has come to, such as the new total inside a button: once,
 * when it has settled, and not when the page opens.
 */
@Component({
  selector: 'app-news',
  template: `{{ told() }}`,
  host: { class: 'unseen', role: 'status' },
})
export class NewsComponent {
  readonly text = input.required<string>();

  protected readonly told = signal('');

  constructor() {
    let known: string | undefined;
    effect((onCleanup) => {
      const text = this.text();
      const timer = setTimeout(() => {
        if (known !== undefined && text !== known) this.told.set(text);
        known = text;
      }, SETTLED);
      onCleanup(() => clearTimeout(timer));
    });
  }
}
