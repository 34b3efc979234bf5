import { Component, computed, input } from '@angular/core';

/** A search result with as many of its first letters marked as were typed, wherever they matched. */
@Component({
  selector: 'corvenna-highlight-text',
  template: `<mark>{{ marked() }}</mark
    >{{ rest() }}`,
  styles: `
    mark {
      background: none;
      color: var(--sea-700);
      font-weight: 720;
    }
  `,
})
export class HighlightTextComponent {
  readonly text = input.required<string>();
  readonly typed = input.required<string>();

  protected readonly marked = computed(() => {
    const start = this.text().slice(0, this.typed().length);
    return start.charAt(0).toUpperCase() + start.slice(1);
  });
  protected readonly rest = computed(() => this.text().slice(this.typed().length));
}
