import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { ConfirmationPage } from './confirmation.page';

const routes: Routes = [
  {
    path: '',
    component: ConfirmationPage,
    canDeactivate: [(page: ConfirmationPage) => page.onPopState()],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ConfirmationPageModule {}
