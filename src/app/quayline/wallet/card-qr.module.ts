import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { unbuilt } from '../../ui-kit/unbuilt/unbuilt.route';
import { CardQrPage } from './card-qr.page';

const routes: Routes = [
  { path: '', component: CardQrPage, pathMatch: 'full' },
  {
    path: 'edit/:id',
    loadComponent: () => import('../cards/edit/edit-card.page').then((m) => m.EditCardPage),
  },
  unbuilt('dispo'),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CardQrModule {}
