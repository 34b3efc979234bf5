import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { PortNamePipe } from '../../booking/ports/port-name.pipe';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { TripSummaryComponent } from '../trip-summary/trip-summary.component';

/** Heads the extras of one leg: a way back goes between the same ports as the way out. */
@Component({
  selector: 'corvenna-leg-heading',
  imports: [PortNamePipe, TranslatePipe, TripSummaryComponent],
  template: `
    @let isGoing = leg() === 'ida';
    @let out = reservation().ida;
    <corvenna-booking-trip-summary
      [icon]="isGoing ? 'corvenna-boat-right' : 'corvenna-boat-left'"
      [level]="3"
      [orientation]="(isGoing ? 'COMMON.TEXTS.TEXT_1' : 'COMMON.TEXTS.TEXT_3') | translate"
      [from]="(isGoing ? out.originPort : out.destinationPort) | portName"
      [to]="(isGoing ? out.destinationPort : out.originPort) | portName"
    />
  `,
})
export class LegHeadingComponent {
  protected readonly reservation = inject(ReservationPersService).reservation;

  readonly leg = input.required<TripLeg>();
}
