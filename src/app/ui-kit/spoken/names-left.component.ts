import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Beside a list that gets shorter while one types: tells screen readers how many names are left, and everybody
 * when there are none. It stands there before it has anything to tell, or nobody would hear of it.
 */
@Component({
  selector: 'app-names-left',
  imports: [TranslatePipe],
  template: `
    @if (count() === 0) {
      {{ 'COMMON.NAMES_LEFT.NONE' | translate }}
    } @else if (count()) {
      {{ 'COMMON.NAMES_LEFT.SOME' | translate: { count: count() } }}
    }
  `,
  host: { role: 'status', '[class]': "count() === 0 ? 'quiet' : 'unseen'" },
})
export class NamesLeftComponent {
  /** Undefined while nothing is looked for, or nobody knows yet. */
  readonly count = input.required<number | undefined>();
}
