import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { TotalNextService } from './total-next.service';

/** The foot of every page of a booking: what it costs so far, and the way on once all is chosen. */
@Component({
  selector: 'corvenna-total-next',
  imports: [RenderPricePipe, TranslatePipe],
  template: `
    <div id="reservation-summary" aria-live="polite">
      <p class="small quiet">{{ 'ACCOMMODATION.BTN_TOTAL' | translate }}</p>
      <p class="total">{{ summary.getTotal() | renderPrice }}</p>
    </div>
    @if (title(); as title) {
      <button
        type="button"
        id="next-extras"
        class="button"
        [disabled]="!isComplete()"
        (click)="next.emit()"
      >
        {{ title | translate }}
      </button>
    }
  `,
  styleUrl: './total-next.component.scss',
  host: { class: 'foot' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TotalNextComponent {
  private readonly booking = inject(TotalNextService);

  /** Key of the button's text; without one there is no button. */
  readonly title = input<string>();
  readonly next = output<void>();

  protected readonly summary = inject(ReservationSummaryService);
  protected readonly isComplete = toSignal(this.booking.isComplete(), { requireSync: true });
}
