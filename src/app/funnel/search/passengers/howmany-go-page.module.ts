import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { HowmanyGoPage } from './howmany-go.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: HowmanyGoPage }])] })
export class HowmanyGoPageModule {}
