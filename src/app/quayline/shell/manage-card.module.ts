/*
 * Places the list, the making of new cards and the info page under one frame, so moving between
 * them keeps `ManageCardComponent` and its header. The pages are loaded on demand, and `info` also
 * has a guard that decides before the page is made.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { isNoInvitedStart } from '../new-card/invitation/invited-start.guard';
import { ManageCardComponent } from './manage-card.component';

const routes: Routes = [
  {
    path: '',
    component: ManageCardComponent,
    children: [
      {
        path: 'list',
        loadComponent: () => import('../cards/list/card-list.page').then((m) => m.CardListPage),
      },
      {
        path: 'new-card',
        loadChildren: () => import('../new-card/new-card.module').then((m) => m.NewCardModule),
      },
      {
        path: 'info',
        canActivate: [isNoInvitedStart],
        loadComponent: () =>
          import('../new-card/landing/info-card.page').then((m) => m.InfoCardPage),
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ManageCardModule {}
