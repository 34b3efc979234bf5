/*
 * Gathers the card service under one frame, with three areas that are loaded on demand. The
 * resolver on the parent route ends before any page below is made, so the mock setting is already
 * settled for them.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { mockMode } from './mock-mode.resolver';
import { QuayLineComponent } from './quay-line.component';

/**
 * The redirect needs `pathMatch: 'full'`: an empty path is a prefix of every address and would
 * otherwise match `qr-card` as well.
 */
const routes: Routes = [
  {
    path: '',
    component: QuayLineComponent,
    resolve: { mock: mockMode },
    children: [
      { path: '', redirectTo: 'manage-card/list', pathMatch: 'full' },
      {
        path: 'qr-card',
        loadChildren: () => import('../wallet/card-qr.module').then((m) => m.CardQrModule),
      },
      {
        path: 'manage-card',
        loadChildren: () => import('./manage-card.module').then((m) => m.ManageCardModule),
      },
      {
        path: 'payment-methods',
        loadChildren: () =>
          import('../payment-methods/payment-methods.module').then((m) => m.PaymentMethodsModule),
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class QuaylineModule {}
