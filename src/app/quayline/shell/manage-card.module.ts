import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { unbuilt } from '../../ui-kit/unbuilt/unbuilt.route';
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
      unbuilt('info'),
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ManageCardModule {}
