import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddBaggagePage } from './add-baggage.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AddBaggagePage }])] })
export class AddBaggagePageModule {}
