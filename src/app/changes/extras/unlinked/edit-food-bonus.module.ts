import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditFoodBonusPage } from './edit-food-bonus.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EditFoodBonusPage }])] })
export class EditFoodBonusPageModule {}
