/*
 * Puts the page about the club's levels at the empty path below this module's route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CorvennaLevelsPage } from './corvenna-levels.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: CorvennaLevelsPage }])] })
export class CorvennaLevelsPageModule {}
