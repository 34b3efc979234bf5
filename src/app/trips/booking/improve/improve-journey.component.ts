/*
 * Loads the extras that can still be added to a stored booking and shows them, or a substitute for
 * as long as there is no offer. The booking drives the request: a new one starts it again. The
 * heading stays while the offer is unknown and goes once the offer turns out to be empty.
 */
import { Component, inject, input, output } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { bookedServices } from '../../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { isLateLanding } from '../../../booking/codes/extra-codes';
import { hasExtras } from '../../../booking/extras/extras-offer';
import { ImproveExperienceService } from '../../../booking/extras/improve-experience.service';
import { NoExtrasComponent } from '../../../booking-view/extras/no-extras.component';
import { OfferedExtrasComponent } from '../../../booking-view/extras/offered-extras.component';
import { lastKnown } from '../../../core/utilities/last-known';

/** What can still be added to the crossings of a stored booking. */
@Component({
  selector: 'app-improve-journey',
  imports: [NoExtrasComponent, OfferedExtrasComponent, TranslatePipe],
  template: `
    @let offer = this.offer();
    @if (!offer || hasExtras(offer)) {
      <h2>{{ 'RESERVATION_DATA.TEXTS.TEXT_13' | translate }}</h2>
    }
    @if (offer) {
      <app-offered-extras [offer]="offer" (payAndLoad)="payAndLoad.emit()" />
    } @else {
      <app-no-extras [offer]="asked" />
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
  /** Some crossings are so short that there are none. */
  protected readonly hasExtras = hasExtras;

  /** As the stores hold it. */
  readonly booking = input.required<ConsultReservation>();
  /** Something was added that costs nothing: it can be saved at once. */
  readonly payAndLoad = output<void>();

  protected readonly asked = rxResource({
    params: this.booking,
    // The request takes no booking, so the stores must already hold the same one as the input; the
    // input serves to start it and to see what is booked.
    stream: ({ params: booking }) => {
      // Late landing is offered only if the outward leg doesn't have it yet: offered and already
      // booked gives false, offered and not booked gives true.
      const landsLate = bookedServices(booking, 'ida').some(isLateLanding);
      return this.extras
        .getServicesToAdd()
        .pipe(map((offer) => ({ ...offer, hasLateLanding: offer.hasLateLanding && !landsLate })));
    },
  });
  /**
   * The template chooses by this value, while app-no-extras gets the resource itself.
   */
  protected readonly offer = lastKnown(this.asked);
}
