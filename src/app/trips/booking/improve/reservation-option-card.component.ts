/*
 * Shows a card of three buttons whose labels and addresses are looked up in the translations. A
 * tap hands the row's link key and its flag to redirectLinks, which turns the key into an address,
 * adds the destination where the flag asks for it, and passes the result to BrowserService.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../../core/device/browser.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

const texts = 'RESERVATION_OPTION_CARD.TEXTS.';
const links = 'CONFIRMATION.PERSONAL_DATA_BTNS.';

/** What partners offer at the destination. */
@Component({
  selector: 'app-reservation-option-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    @for (row of rows; track row.link) {
      <button type="button" class="row" (click)="redirectLinks(row.link, row.withDestination)">
        <corvenna-icon [name]="row.icon" />
        <span class="grow">
          <strong>{{ row.title | translate }}</strong>
          <span class="quiet small">{{ row.subtitle | translate }}</span>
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

  /**
   * The template tracks rows by link, so each needs a key of its own.
   */
  protected readonly rows = [
    {
      ...{ icon: 'corvenna-bed', title: texts + 'TEXT_1', subtitle: texts + 'TEXT_2' },
      ...{ link: links + 'LINK_1', withDestination: false },
    },
    {
      ...{ icon: 'corvenna-star', title: texts + 'TEXT_3', subtitle: texts + 'TEXT_4' },
      ...{ link: links + 'LINK_2', withDestination: true },
    },
    {
      ...{ icon: 'corvenna-car', title: texts + 'TEXT_5', subtitle: texts + 'TEXT_6' },
      ...{ link: links + 'LINK_3', withDestination: false },
    },
  ] as const;

  protected redirectLinks(key: string, withDestination: boolean): void {
    // Encoded because a port's name may hold spaces or accents: "San Antonio" becomes
    // "San%20Antonio". It is put at the very end, so the translated address of such a row has to
    // stop where the name belongs.
    const destination = withDestination ? encodeURIComponent(this.destination()) : '';
    this.browser.open(this.translate.instant(key) + destination);
  }
}
