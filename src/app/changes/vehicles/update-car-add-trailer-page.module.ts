import { inject, NgModule } from '@angular/core';
import { type CanActivateFn, Router, RouterModule } from '@angular/router';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { offeredChanges } from './offered-changes';
import { UpdateCarAddTrailerPage } from './update-car-add-trailer.page';

/** A second trailer would take the place of the first, which somebody else may just have booked. */
const isOffered: CanActivateFn = () =>
  offeredChanges(inject(ReservationPersService).reservationTripActual).trailer ||
  inject(Router).parseUrl('/manage-vehicle');

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: UpdateCarAddTrailerPage, canActivate: [isOffered] },
    ]),
  ],
})
export class UpdateCarAddTrailerPageModule {}
