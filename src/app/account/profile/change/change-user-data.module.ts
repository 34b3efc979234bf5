/*
 * Gives the empty child path to ChangeUserDataPage, for whichever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeUserDataPage } from './change-user-data.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeUserDataPage }])] })
export class ChangeUserDataComponentModule {}
