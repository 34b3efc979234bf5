import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';

/** Stands in place of all that a traveller would have to know of a crossing that doesn't sail. */
@Component({
  selector: 'app-cancelled-crossing',
  imports: [IconComponent, MarkedPipe, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-warning" />
    <p>
      @if (leg(); as leg) {
        <strong>
          {{
            'CONFIRMATION.TRAVEL_ROUTES.TEXT_' + (leg === 'ida' ? 2 : 3) | translate | marked: ':'
          }}
        </strong>
      }
      {{ 'RESERVATION_DATA.CHANGES_INFO_MODAL.CANCELLED' | translate }}
    </p>
  `,
  host: { class: 'notice bad small' },
})
export class CancelledCrossingComponent {
  /** Named where the notice stands among what concerns both ways. */
  readonly leg = input<TripLeg>();
}
