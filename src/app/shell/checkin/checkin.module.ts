import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { checkinData } from './checkin-data.resolver';

/** An online check-in, from the choice of places to its confirmation. */
@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        resolve: { checkinData },
        children: [
          {
            path: 'summary',
            loadChildren: () =>
              import('../../trips/boarding/checkin/checkin-summary.module').then(
                (m) => m.CheckinSummaryModule,
              ),
          },
          {
            path: 'extras',
            loadChildren: () =>
              import('../../funnel/extras/improve-experience.module').then(
                (m) => m.ImproveExperienceModule,
              ),
          },
          {
            path: 'confirmation',
            loadChildren: () =>
              import('../../funnel/confirmation/confirmation-page.module').then(
                (m) => m.ConfirmationPageModule,
              ),
          },
        ],
      },
    ]),
  ],
})
export class CheckinModule {}
