/*
 * Draws each card as one button with its state, name, holder and payment, and emits the whole card
 * when it is tapped. Where that leads is left to the parent, which listens to `chosen`. The
 * missing-payment notice is used without `offersChoice`, so it shows its badge alone and puts no
 * second button inside the row's button.
 */
import { Component, input, output } from '@angular/core';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { CardNamePipe } from '../card-name.pipe';
import { CardPaymentComponent } from '../card-payment.component';
import { CardStateLineComponent } from '../card-state-line.component';
import { cardIcon, holderName } from '../card-texts';
import { PaymentMissingComponent } from '../payment-missing.component';
import { ResidentBadgeComponent } from '../resident-badge.component';

/** Cards one below the other, each leading to its page. */
@Component({
  selector: 'app-card-rows',
  imports: [
    CardNamePipe,
    CardPaymentComponent,
    CardStateLineComponent,
    IconComponent,
    PaymentMissingComponent,
    ResidentBadgeComponent,
  ],
  template: `
    @for (card of cards(); track card.quaylineId) {
      <button type="button" class="row" (click)="chosen.emit(card)">
        <corvenna-icon [name]="iconOf(card)" />
        <span class="grow">
          <app-card-state-line class="quiet small" [card]="card" />
          <strong>{{ card | cardName }}</strong>
          <span class="quiet small">{{ nameOf(card) }}</span>
          @if (card.cardNumber) {
            <app-card-payment class="small" [method]="card" />
          }
          <app-payment-missing [card]="card" />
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
  `,
  host: { class: 'card' },
})
export class CardRowsComponent {
  /**
   * Rows are tracked by `quaylineId`, so the ids must differ within one list; a reloaded list then
   * keeps the rows whose ids are still there.
   */
  readonly cards = input.required<readonly QuaylineCard[]>();
  readonly chosen = output<QuaylineCard>();

  /**
   * Templates reach class members but not imported functions, so these two are held as fields.
   */
  protected readonly nameOf = holderName;
  protected readonly iconOf = cardIcon;
}
