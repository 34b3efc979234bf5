import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { InitialIntroPage } from './initial-intro.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: InitialIntroPage }])] })
export class InitialIntroPageModule {}
