import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditExtraFoodPage } from './edit-extra-food.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EditExtraFoodPage }])] })
export class EditExtraFoodPageModule {}
