/*
 * Puts the bookings page at the empty path below the route that loads it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BookingsPage } from './bookings.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: BookingsPage }])] })
export class BookingsPageModule {}
