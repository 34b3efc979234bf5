import { Component, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map, switchMap } from 'rxjs';
import { bookedServices } from '../../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { isLateLanding } from '../../../booking/codes/extra-codes';
import { ImproveExperienceService } from '../../../booking/extras/improve-experience.service';
import { OfferedExtrasComponent } from '../../../booking-view/extras/offered-extras.component';
import { optional } from '../../../core/utilities/streams';

/** What can still be added to the crossings of a stored booking. */
@Component({
  selector: 'app-improve-journey',
  imports: [OfferedExtrasComponent, TranslatePipe],
  template: `
    <h2>{{ 'RESERVATION_DATA.TEXTS.TEXT_13' | translate }}</h2>
    @if (offer(); as offer) {
      <app-offered-extras [offer]="offer" (payAndLoad)="payAndLoad.emit()" />
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class ImproveJourneyComponent {
  private readonly extras = inject(ImproveExperienceService);

  /** As the stores hold it. */
  readonly booking = input.required<ConsultReservation>();
  /** Something was added that costs nothing: it can be saved at once. */
  readonly payAndLoad = output<void>();

  protected readonly offer = toSignal(
    toObservable(this.booking).pipe(
      switchMap((booking) => {
        const landsLate = bookedServices(booking, 'ida').some(isLateLanding);
        return this.extras.getServicesToAdd().pipe(
          map((offer) => ({ ...offer, hasLateLanding: offer.hasLateLanding && !landsLate })),
          optional('extras for the booking'),
        );
      }),
    ),
  );
}
