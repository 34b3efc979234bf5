import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CheckinSummaryPage } from './checkin-summary.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: CheckinSummaryPage }])] })
export class CheckinSummaryModule {}
