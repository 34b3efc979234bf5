import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { UpdateCarAddTrailerPage } from './update-car-add-trailer.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: UpdateCarAddTrailerPage }])] })
export class UpdateCarAddTrailerPageModule {}
