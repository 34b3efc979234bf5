/*
 * Routes the wallet: `CardQrPage` comes along with this module, while the edit page of a card and
 * the `dispo` page are loaded only when opened.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { CardQrPage } from './card-qr.page';

const routes: Routes = [
  { path: '', component: CardQrPage, pathMatch: 'full' },
  {
    path: 'edit/:id',
    loadComponent: () => import('../cards/edit/edit-card.page').then((m) => m.EditCardPage),
  },
  {
    path: 'dispo',
    loadComponent: () => import('./space/dispo-vehicle.page').then((m) => m.DispoVehiclePage),
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CardQrModule {}
