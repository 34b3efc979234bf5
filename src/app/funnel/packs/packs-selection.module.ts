import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PacksSelectionPage } from './packs-selection.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PacksSelectionPage }])] })
export class PacksSelectionModule {}
