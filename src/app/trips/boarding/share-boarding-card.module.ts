import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ShareBoardingCardPage } from './share-boarding-card.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ShareBoardingCardPage }])] })
export class ShareBoardingCardModule {}
