import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ConfirmationPage } from './confirmation.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ConfirmationPage }])] })
export class ConfirmationPageModule {}
