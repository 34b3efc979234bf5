/*
 * Shows a warning on a card that lacks payment and, where the parent asks for it, a button to
 * choose a payment method. The button and `chooseOnReturn` both lead to `choose`, which passes the
 * card to PayMethodService and emits the changed one. When nothing is missing the host element is
 * empty and its style hides it, so it takes up no gap in a parent's grid.
 */
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { lacksPayment } from './card-groups';
import { chooseOnReturn, PayMethodService } from './edit/pay-method.service';

/** Says of a card of the member's that nothing pays for it yet, and lets them choose what is to. */
@Component({
  selector: 'app-payment-missing',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (isMissing()) {
      <span class="badge waiting">
        <corvenna-icon name="corvenna-warning" />
        {{ 'NEW_CARD.NO_PAYMENT' | translate }}
      </span>
      @if (offersChoice()) {
        <button type="button" class="button second" (click)="choose(card())">
          {{ 'FOR_MY.TITLE' | translate }}
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
      justify-items: start;

      &:empty {
        display: none;
      }
    }
  `,
})
export class PaymentMissingComponent {
  private readonly payMethods = inject(PayMethodService);
  private readonly member = inject(UserDataPersService).member;

  readonly card = input.required<QuaylineCard>();
  /**
   * Through `booleanAttribute` the bare attribute `offersChoice` counts as true.
   */
  readonly offersChoice = input(false, { transform: booleanAttribute });
  /** The card as it is once something pays for it. */
  readonly chosen = output<QuaylineCard>();

  protected readonly isMissing = computed(() => lacksPayment(this.member(), this.card()));

  constructor() {
    // The input signal itself is handed over, not its value: a required input can't be read yet in
    // the constructor.
    chooseOnReturn(this.card, (card) => this.choose(card));
  }

  protected choose(card: QuaylineCard): void {
    // The `card` input can't be written from here, so a parent that wants to show the change has
    // to take it from `chosen`.
    this.payMethods.choose(card).subscribe((changed) => this.chosen.emit(changed));
  }
}
