import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { UpdateCarAddPage } from './update-car-add.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: UpdateCarAddPage }])] })
export class UpdateCarAddPageModule {}
