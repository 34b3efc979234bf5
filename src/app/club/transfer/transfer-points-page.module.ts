/*
 * Puts TransferPointsPage at the empty path, right where this module is mounted.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TransferPointsPage } from './transfer-points.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: TransferPointsPage }])] })
export class TransferPointsPageModule {}
