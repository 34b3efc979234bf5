import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddFoodBonusPage } from './add-food-bonus.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AddFoodBonusPage }])] })
export class AddFoodBonusPageModule {}
