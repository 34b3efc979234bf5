import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeDataSpecialAssistancePage } from './change-data-special-assistance.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ChangeDataSpecialAssistancePage }])],
})
export class ChangeDataSpecialAssistancePageModule {}
