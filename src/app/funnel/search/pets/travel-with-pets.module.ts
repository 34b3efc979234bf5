import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TravelWithPetsPage } from './travel-with-pets.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: TravelWithPetsPage }])] })
export class TravelWithPetsModule {}
