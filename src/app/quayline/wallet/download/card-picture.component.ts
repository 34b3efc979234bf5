/*
 * Lays a card out as a fixed sheet 360px wide, to be turned into an image: icon, two lines of
 * text, QR code and the date until which it is valid. CardPictureService creates it outside any
 * template, sets both inputs and photographs its host element, so whatever must be in the picture
 * has to be drawn inside this component.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardUserType } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { QrCodeComponent } from '../../../ui-kit/qr-code/qr-code.component';
import { cardIcon, holderLine, holderName, vehicleName } from '../../cards/card-texts';

/** A card as it leaves the app: with what the gate needs, and no more. */
@Component({
  selector: 'corvenna-download-qr-img',
  imports: [QrCodeComponent, TranslatePipe],
  template: `
    <div class="card-head">
      <img src="assets/images/corvenna-logo.svg" alt="Corvenna" />
      <!-- What takes the picture knows icons by the older attribute, and in the colour of texts. -->
      <svg><use [attr.xlink:href]="'#' + icon()" /></svg>
    </div>
    <h2>{{ lines()[0] }}</h2>
    <p class="quiet">{{ lines()[1] }}</p>
    <app-qr-code
      [text]="card().qrData"
      [label]="'COUPONS.ACTIVATE.TEXTS.TEXT_10' | translate"
      level="M"
    />
    <p class="strong">{{ 'CARD_QR.EXPIRATION_DATE' | translate: { date: validUntil() } }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: 4px;
      justify-items: center;
      inline-size: 360px;
      padding-block-end: 20px;
      background: #fff;
      color: var(--ink);
      text-align: center;
      white-space: normal;
    }

    .card-head {
      justify-self: stretch;
      margin-block-end: 12px;
    }

    svg {
      inline-size: 26px;
      block-size: 26px;
      padding: 4px;
      border-radius: var(--radius-end);
      background: #fff;
    }

    h2,
    p {
      max-inline-size: 328px;
      overflow-wrap: anywhere;
    }

    app-qr-code {
      inline-size: 300px;
    }
  `,
})
export class CardPictureComponent {
  readonly card = input.required<QuaylineCard>();
  /**
   * Goes into the sentence as it comes; whoever asks for the picture has formatted it.
   */
  readonly validUntil = input.required<string>();

  protected readonly icon = computed(() => cardIcon(this.card()));
  /**
   * Always a pair: the first is the heading, the second the quiet line below. A vehicle without a
   * name falls back to its alias, even if the name is an empty text: alias 'Van' with plate '1234'
   * gives 'Van 1234'. Other cards show holder and document number.
   */
  protected readonly lines = computed(() => {
    const card = this.card();
    return card.userType === CardUserType.vehicle
      ? [`${vehicleName(card) || card.alias} ${card.vehicleLicense}`, holderLine(card)]
      : [holderName(card), card.documentNumber];
  });
}
