import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BoardingCardPage } from './boarding-card.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: BoardingCardPage }])] })
export class BoardingCardPageModule {}
