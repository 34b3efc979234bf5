import { afterRenderEffect, Component, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { takePlace } from '../../core/utilities/take-place';
import { AboutPipe } from '../spoken/about.pipe';

/**
 * One numbered step of a long form: still to come, being filled in, or saved and open to changes.
 *
 *     <app-step-card [number]="2" [heading]="'CHECKOUT.PET.TEXTS.TEXT_1' | translate" state="closed" />
 */
@Component({
  selector: 'app-step-card',
  imports: [AboutPipe, TranslatePipe],
  template: `
    <header>
      <h2>{{ number() }} · {{ heading() }}</h2>
      @if (state() === 'saved') {
        @let change = 'COMMON.BUTTONS.BUTTON_3' | translate;
        <button
          type="button"
          class="button text small"
          [id]="modifyId()"
          [attr.aria-label]="change | about: heading()"
          (click)="modify.emit()"
        >
          {{ change }}
        </button>
      }
    </header>
    <ng-content />
  `,
  styleUrl: './step-card.component.scss',
  host: { class: 'card', '[class.closed]': "state() === 'closed'" },
})
export class StepCardComponent {
  readonly number = input.required<number>();
  readonly heading = input.required<string>();
  readonly state = input<'closed' | 'editing' | 'saved'>('editing');
  /** Of the button that opens a saved step again. */
  readonly modifyId = input('modify');
  readonly modify = output<void>();

  constructor() {
    const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
    // When one is saved, the next comes after it and has the last word.
    afterRenderEffect(() => {
      if (this.state() !== 'closed') takePlace(nativeElement);
    });
  }
}
