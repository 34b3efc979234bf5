import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from './dialog/dialog.component';
import { IconComponent } from './icon/icon.component';
import { RenderPricePipe } from './price/render-price.pipe';
import { HeaderComponent } from './header/header.component';

const common = [
  CommonModule,
  FormsModule,
  ReactiveFormsModule,
  RouterModule,
  TranslatePipe,
  DialogComponent,
  HeaderComponent,
  IconComponent,
  RenderPricePipe,
];

/** What nearly every page needs, in one import. Controls of the mobile kit are imported singly. */
@NgModule({ imports: common, exports: common })
export class SharedModule {}
