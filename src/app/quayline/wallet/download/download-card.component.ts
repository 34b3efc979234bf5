/*
 * Explains how long a downloaded card can be used and offers the button for it. It makes no
 * picture itself: a tap only emits wanted, and the parent does the rest. For a vehicle, a notice
 * about passing the card on comes first. The sentence about the time is bound as HTML, so its
 * translation may carry markup, which Angular sanitizes.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

const texts = 'CARD_QR.';

/** What to know of a card outside the app, and the way to its picture. */
@Component({
  selector: 'corvenna-modal-download-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (isVehicle()) {
      <div class="notice">
        <corvenna-icon name="corvenna-info" />
        <div>
          <strong>{{ texts + 'CARD_NO_TRANSFER' | translate }}</strong>
          <p class="small">{{ texts + 'CARD_NO_TRANSFER_DESC' | translate }}</p>
        </div>
      </div>
    }
    <ul class="points">
      <li>
        <corvenna-icon name="corvenna-clock" />
        <div>
          <p
            [innerHTML]="
              texts + 'MODAL.TIMING'
                | translate
                  : {
                      days: days(),
                      fractionTime: 'COUPONS.COUPONS_TO_USE_NOW.TEXTS.TEXT_4' | translate,
                    }
            "
          ></p>
          <p class="quiet small">{{ texts + 'MODAL.TIMMING_INFO.MESSAGE_1' | translate }}</p>
          <p class="quiet small">{{ texts + 'MODAL.TIMMING_INFO.MESSAGE_2' | translate }}</p>
        </div>
      </li>
    </ul>
    <button type="button" class="button" (click)="wanted.emit()">
      <corvenna-icon name="corvenna-download" />
      {{ texts + 'MODAL.DOWNLOAD_IMG' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 16px;
    }
  `,
})
export class DownloadCardComponent {
  /**
   * Decides on the notice alone; the rest is the same for all cards.
   */
  readonly isVehicle = input.required<boolean>();
  /** How long the card's code is good outside the app. */
  readonly days = input.required<number>();
  /**
   * Carries no card: the parent knows which one it is showing.
   */
  readonly wanted = output<void>();

  /**
   * Hands the constant of the module to the template, which sees only members of the class.
   */
  protected readonly texts = texts;
}
