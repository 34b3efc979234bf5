import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ImproveExperiencePage } from './improve-experience.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ImproveExperiencePage }])] })
export class ImproveExperienceModule {}
