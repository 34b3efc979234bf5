import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { unbuilt } from '../../ui-kit/unbuilt/unbuilt.route';
import { CardQrPage } from './card-qr.page';

const routes: Routes = [
  { path: '', component: CardQrPage, pathMatch: 'full' },
  { path: 'edit', children: [unbuilt('**')] },
  unbuilt('dispo'),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CardQrModule {}
