import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { UpdateCarChangePage } from './update-car-change.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: UpdateCarChangePage }])] })
export class UpdateCarChangePageModule {}
