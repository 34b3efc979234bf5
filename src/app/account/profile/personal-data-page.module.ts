/*
 * Serves PersonalDataPage at the empty child path of whichever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PersonalDataPage } from './personal-data.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PersonalDataPage }])] })
export class PersonalDataPageModule {}
