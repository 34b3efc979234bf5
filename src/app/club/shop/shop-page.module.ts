/*
 * Shows ShopPage at the path where this module is mounted and CodeValidatePage one step below, at
 * `code-validate`.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CodeValidatePage } from './code-validate.page';
import { ShopPage } from './shop.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ShopPage },
      { path: 'code-validate', component: CodeValidatePage },
    ]),
  ],
})
export class ShopPageModule {}
