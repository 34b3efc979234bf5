import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PrivacyPoliciesPage } from './privacy-policies.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PrivacyPoliciesPage }])] })
export class PrivacyPoliciesPageModule {}
