import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TripResumePage } from './trip-resume.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: TripResumePage },
      { path: ':tripType', component: TripResumePage },
    ]),
  ],
})
export class TripResumeModule {}
