import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { WhereWeTakeYouPage } from './where-we-take-you.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: WhereWeTakeYouPage }])] })
export class WhereWeTakeYouPageModule {}
