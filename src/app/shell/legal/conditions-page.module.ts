import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ConditionsPage } from './conditions.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ConditionsPage }])] })
export class ConditionsPageModule {}
