/*
 * Routes the payment method pages inside their common frame and loads each page's code when it is
 * first opened.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { PaymentMethodsComponent } from './payment-methods.component';

/**
 * The redirect needs `pathMatch: 'full'`, since an empty path is the beginning of every address.
 */
const routes: Routes = [
  {
    path: '',
    component: PaymentMethodsComponent,
    children: [
      { path: '', redirectTo: 'list', pathMatch: 'full' },
      {
        path: 'list',
        loadComponent: () => import('./payments-list.page').then((m) => m.PaymentsListPage),
      },
      {
        path: 'select',
        loadComponent: () =>
          import('./select-payment-method.page').then((m) => m.SelectPaymentMethodPage),
      },
      {
        path: 'add/card',
        // The kind comes as a query, as in `add/card?kind=PAYPAL`.
        loadComponent: () => import('./add-card.page').then((m) => m.AddCardPage),
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class PaymentMethodsModule {}
