import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { priceSummary } from '../../booking-view/price-summary/reservation-summary.component';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { NewsComponent } from '../../ui-kit/spoken/news.component';
import { TotalNextService } from './total-next.service';

/** The foot of every page of a booking: what it costs so far, and the way on once all is chosen. */
@Component({
  selector: 'corvenna-total-next',
  imports: [IconComponent, NewsComponent, RenderPricePipe, TranslatePipe],
  template: `
    @let price = amount() ?? summary.getTotal() | renderPrice;
    <button type="button" id="reservation-summary" class="sum" (click)="showSummary()">
      <span class="small quiet">{{ 'ACCOMMODATION.BTN_TOTAL' | translate }}</span>
      <span class="total">{{ price }}</span>
      <corvenna-icon name="corvenna-more" />
    </button>
    <app-news [text]="('ACCOMMODATION.BTN_TOTAL' | translate) + ' ' + price" />
    @if (title(); as title) {
      <button
        type="button"
        id="next-extras"
        class="button"
        [disabled]="isWaiting() || !isComplete()"
        (click)="next.emit()"
      >
        {{ title | translate }}
      </button>
    }
  `,
  styleUrl: './total-next.component.scss',
  host: { class: 'foot', role: 'contentinfo' },
})
export class TotalNextComponent {
  private readonly booking = inject(TotalNextService);
  private readonly modals = inject(ModalService);

  /** Key of the button's text; without one there is no button. */
  readonly title = input<string>();
  /** Something must be known first that the page has asked for. */
  readonly isWaiting = input(false);
  /** What is paid on this page, where it isn't the whole price. */
  readonly amount = input<number>();
  readonly next = output<void>();

  protected readonly summary = inject(ReservationSummaryService);
  protected readonly isComplete = toSignal(this.booking.isComplete(), { requireSync: true });

  protected showSummary(): void {
    this.summary.setIsAConfirmationBooking(false);
    this.modals.show('white', priceSummary());
  }
}
