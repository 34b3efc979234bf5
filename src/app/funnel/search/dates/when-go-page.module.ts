/*
 * Routes the empty path to the date page behind a guard, which answers with the URL tree of
 * /where-we-take-you while codigoOrigen is empty, so that the router redirects there.
 */
import { inject, NgModule } from '@angular/core';
import { Router, RouterModule } from '@angular/router';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { WhenGoPage } from './when-go.page';

/** Without a route there are no days to choose from. */
const needsRoute = () =>
  inject(NextTripPersService).nextTripPlanningActual.codigoOrigen !== '' ||
  inject(Router).parseUrl('/where-we-take-you');

@NgModule({
  imports: [
    RouterModule.forChild([{ path: '', component: WhenGoPage, canActivate: [needsRoute] }]),
  ],
})
export class WhenGoPageModule {}
