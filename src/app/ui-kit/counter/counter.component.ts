import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

/** "− 2 +": how many of something. Whether one more is allowed is for the page to say. */
@Component({
  selector: 'app-counter',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button
      type="button"
      class="icon-button"
      [attr.id]="lessId()"
      [disabled]="!canRemove()"
      [attr.aria-label]="'COMMON.COUNTER.LESS' | translate: { name: name() }"
      (click)="removed.emit()"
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
      [disabled]="!canAdd()"
      [attr.aria-label]="'COMMON.COUNTER.MORE' | translate: { name: name() }"
      (click)="added.emit()"
    >
      <corvenna-icon name="corvenna-plus" />
    </button>
  `,
  styleUrl: './counter.component.scss',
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
