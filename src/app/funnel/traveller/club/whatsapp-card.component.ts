import { Component, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Asks whether boarding passes and news of the booking may come by WhatsApp. */
@Component({
  selector: 'app-whatsapp-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    <div class="head">
      <corvenna-icon name="corvenna-ship-service-whatsapp" />
      <p class="strong">{{ 'CHECKOUT.PASSENGER.TEXTS.TEXT_12' | translate }}</p>
    </div>
    <label class="option">
      <span class="grow">{{ 'CHECKOUT.PASSENGER.TEXTS.TEXT_13' | translate }}</span>
      <input
        type="checkbox"
        role="switch"
        id="whatsapp"
        [checked]="isWanted()"
        (change)="isWanted.set(!isWanted())"
      />
    </label>
  `,
  styleUrl: './club-card.scss',
})
export class WhatsappCardComponent {
  readonly isWanted = model.required<boolean>();
}
