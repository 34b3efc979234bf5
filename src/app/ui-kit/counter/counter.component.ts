import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

/**
 * "− 2 +": how many of something. Whether one more is allowed is for the page to say. At a limit its button
 * can still be reached: a screen reader would lose its place with it.
 */
@Component({
  selector: 'app-counter',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button
      type="button"
      class="icon-button"
      [attr.id]="lessId()"
      [attr.aria-disabled]="!canRemove()"
      [attr.aria-label]="'COMMON.COUNTER.LESS' | translate: { name: name() }"
      (click)="canRemove() && removed.emit()"
    >
      <corvenna-icon name="corvenna-minus" />
    </button>
    <output aria-live="polite">
      {{ value() }}
      @if (unit(); as unit) {
        <small>{{ unit }}</small>
      }
    </output>
    <button
      type="button"
      class="icon-button"
      [attr.id]="moreId()"
      [attr.aria-disabled]="!canAdd()"
      [attr.aria-label]="'COMMON.COUNTER.MORE' | translate: { name: name() }"
      (click)="canAdd() && added.emit()"
    >
      <corvenna-icon name="corvenna-plus" />
    </button>
  `,
  styleUrl: './counter.component.scss',
  host: { role: 'group', '[attr.aria-label]': 'name()' },
})
export class CounterComponent {
  /** What is counted, for screen readers. */
  readonly name = input.required<string>();
  readonly value = input.required<number>();
  /** Goes with the number. */
  readonly unit = input('');
  readonly canRemove = input(true);
  readonly canAdd = input(true);
  /** Of the two buttons. */
  readonly lessId = input<string>();
  readonly moreId = input<string>();
  readonly added = output<void>();
  readonly removed = output<void>();
}
