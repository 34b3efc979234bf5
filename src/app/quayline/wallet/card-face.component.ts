import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';
import { isActiveCard } from '../cards/card-groups';
import { CardNamePipe } from '../cards/card-name.pipe';
import { CardPaymentComponent } from '../cards/card-payment.component';
import { CardStateLineComponent } from '../cards/card-state-line.component';
import { cardIcon, holderLine, vehicleName } from '../cards/card-texts';
import { PaymentMissingComponent } from '../cards/payment-missing.component';
import { ResidentBadgeComponent } from '../cards/resident-badge.component';

/** A card as it is held up at the gate: its code, and who or what boards with it. */
@Component({
  selector: 'corvenna-card',
  imports: [
    CardNamePipe,
    CardPaymentComponent,
    CardStateLineComponent,
    IconComponent,
    PaymentMissingComponent,
    QrCodeComponent,
    ResidentBadgeComponent,
    TranslatePipe,
  ],
  templateUrl: './card-face.component.html',
  styleUrl: './card-face.component.scss',
  host: { class: 'card' },
})
export class CardFaceComponent {
  readonly card = input.required<QuaylineCard>();
  /** The card is the member's own, whoever has made it. */
  readonly isMine = input.required<boolean>();
  /** No card boards anybody as long as a trip is to be paid. */
  readonly isUnpaid = input.required<boolean>();
  /** Clients and promotions have codes that can be put on it. */
  readonly takesCodes = input.required<boolean>();
  /** "DD/MM/YYYY HH:mm:ss" */
  readonly validUntil = input.required<string>();
  readonly enlarged = output<void>();
  readonly codeAdded = output<void>();
  readonly codeRemoved = output<void>();
  /** The member wants to change something about the card. */
  readonly changed = output<void>();

  protected readonly icon = computed(() => cardIcon(this.card()));
  protected readonly vehicle = computed(() => vehicleName(this.card()));
  protected readonly holder = computed(() => holderLine(this.card()));
  protected readonly isGood = computed(() => isActiveCard(this.card()) && !this.isUnpaid());
  /** Who has blocked a card of the member's own needn't see what pays for it. */
  protected readonly isPaymentShown = computed(() => {
    const { blockedUser, cardNumber } = this.card();
    return cardNumber !== '' && !(this.isMine() && blockedUser);
  });
  protected readonly inviter = computed(() => {
    const { nameInvitation } = this.card();
    return this.isMine() ? StringUtils.personName(nameInvitation) : '';
  });

  protected readonly ofVehicle = computed(() => (this.card().vehicleType ? '_VEHICLE' : ''));
  protected readonly canAddCode = computed(() => this.takesCodes() && isActiveCard(this.card()));
}
