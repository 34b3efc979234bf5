/*
 * Shows ChallengesPage at the root of whichever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChallengesPage } from './challenges.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChallengesPage }])] })
export class ChallengesPageModule {}
