import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddBusTicketPage } from './add-bus-ticket.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AddBusTicketPage }])] })
export class AddBusTicketPageModule {}
