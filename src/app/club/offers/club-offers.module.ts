/*
 * Maps the empty path to ClubOffersPage, for a parent route to load.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ClubOffersPage } from './club-offers.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ClubOffersPage }])] })
export class ClubOffersModule {}
