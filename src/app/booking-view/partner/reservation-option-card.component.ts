import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../core/device/browser.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

const texts = 'RESERVATION_OPTION_CARD.TEXTS.';
const newTexts = 'CONFIRMATION.PERSONAL_DATA_BTNS.';

/** What partners offer at the destination. */
@Component({
  selector: 'app-reservation-option-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    @for (row of rows(); track row.link) {
      <button type="button" class="row" (click)="redirectLinks(row.link, row.withDestination)">
        <corvenna-icon [name]="row.icon" />
        <span class="grow">
          <strong>{{ row.text[0] | translate }}</strong>
          <span class="quiet small">{{ row.text[1] | translate }}</span>
        </span>
        <corvenna-icon name="corvenna-arrow-simple-right-blue" />
      </button>
    }
  `,
  styles: `
    .grow > * {
      display: block;
    }
  `,
  host: { class: 'card' },
})
export class ReservationOptionCardComponent {
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  /** Name of the port that the trip leads to. */
  readonly destination = input.required<string>();

  /** The booking has just been made, which is told in words of its own. */
  readonly isNew = input(false);

  protected readonly rows = computed(() => {
    const [hotel, fun, taxi] = this.isNew()
      ? [3, 4, 5].map((row) => [`${newTexts}TEXT_${row}`, `${newTexts}DESCRIPTION_${row}`])
      : [1, 3, 5].map((row) => [`${texts}TEXT_${row}`, `${texts}TEXT_${row + 1}`]);
    return [
      {
        icon: 'corvenna-house-full',
        text: hotel,
        link: newTexts + 'LINK_1',
        withDestination: false,
      },
      { icon: 'corvenna-bonus', text: fun, link: newTexts + 'LINK_2', withDestination: true },
      { icon: 'corvenna-taxi', text: taxi, link: newTexts + 'LINK_3', withDestination: false },
    ];
  });

  protected redirectLinks(key: string, withDestination: boolean): void {
    const destination = withDestination ? encodeURIComponent(this.destination()) : '';
    this.browser.open(this.translate.instant(key) + destination);
  }
}
