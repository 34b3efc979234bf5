import { Component, input, output } from '@angular/core';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { CardStateLineComponent } from '../card-state-line.component';
import { cardIcon, holderName, paymentNumber } from '../card-texts';
import { PaymentMarksComponent } from '../payment-marks.component';
import { ResidentBadgeComponent } from '../resident-badge.component';

/** Cards one below the other, each leading to its page. */
@Component({
  selector: 'app-card-rows',
  imports: [CardStateLineComponent, IconComponent, PaymentMarksComponent, ResidentBadgeComponent],
  template: `
    @for (card of cards(); track card.quaylineId) {
      <button type="button" class="row" (click)="chosen.emit(card)">
        <corvenna-icon [name]="iconOf(card)" />
        <span class="grow">
          <app-card-state-line class="quiet small" [card]="card" />
          <strong>{{ card.alias }}</strong>
          <span class="quiet small">{{ nameOf(card) }}</span>
          @if (card.cardNumber) {
            <span class="payment small">
              <app-payment-marks [method]="card.paymentMethod" />
              <span>{{ numberOf(card.cardNumber) }}</span>
            </span>
          }
          <app-resident-badge [card]="card" />
        </span>
        <corvenna-icon name="corvenna-arrow-right" />
      </button>
    }
  `,
  styles: `
    .grow {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 3px;
      justify-items: start;
      overflow-wrap: anywhere;
    }

    .payment {
      display: flex;
      gap: 6px;
      align-items: center;
      max-inline-size: 100%;

      > :last-child {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
    }
  `,
  host: { class: 'card' },
})
export class CardRowsComponent {
  readonly cards = input.required<readonly QuaylineCard[]>();
  readonly chosen = output<QuaylineCard>();

  protected readonly nameOf = holderName;
  protected readonly numberOf = paymentNumber;
  protected readonly iconOf = cardIcon;
}
