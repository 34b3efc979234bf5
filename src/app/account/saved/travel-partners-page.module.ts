/*
 * Registers TravelPartnersPage at the empty child path, so the parent route alone determines its
 * address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TravelPartnersPage } from './companions/travel-partners.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: TravelPartnersPage }])] })
export class TravelPartnersPageModule {}
