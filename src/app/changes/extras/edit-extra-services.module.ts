import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditExtraServicesPage } from './edit-extra-services.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EditExtraServicesPage }])] })
export class EditExtraServicesPageModule {}
