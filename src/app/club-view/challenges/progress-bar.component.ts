import { Component, input } from '@angular/core';

/** How far a member has come, in the colours of their level where there is one. */
@Component({
  selector: 'app-progress-bar',
  template: `<div [style.inline-size.%]="percentage()"></div>`,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      block-size: 8px;
      border-radius: var(--radius-end);
      background: var(--level-track, var(--off));
    }

    div {
      max-inline-size: 100%;
      block-size: 100%;
      border-radius: var(--radius-end);
      background: var(--level-mark, var(--sea));
      transition: inline-size 400ms;
    }

    @media (prefers-reduced-motion: reduce) {
      div {
        transition: none;
      }
    }
  `,
  host: {
    role: 'progressbar',
    'aria-valuemin': '0',
    'aria-valuemax': '100',
    '[attr.aria-valuenow]': 'rounded()',
    '[attr.aria-label]': 'label()',
  },
})
export class ProgressBarComponent {
  readonly percentage = input.required<number>();
  /** What is on its way, for who doesn't see it. */
  readonly label = input.required<string>();

  protected rounded(): number {
    return Math.min(100, Math.round(this.percentage()));
  }
}
