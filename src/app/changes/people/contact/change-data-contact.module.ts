import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeDataContactPage } from './change-data-contact.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeDataContactPage }])] })
export class ChangeDataContactModule {}
