import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeDataPassengerPage } from './change-data-passenger.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeDataPassengerPage }])] })
export class ChangeDataPassengerModule {}
