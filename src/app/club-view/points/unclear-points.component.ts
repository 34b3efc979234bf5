import { Component, inject } from '@angular/core';
import { PointsSpendingService } from '../../core/club/points-spending.service';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

/** Says on a page where points are spent why no more can be spent for the moment, and asks again. */
@Component({
  selector: 'app-unclear-points',
  imports: [LoadFailureComponent],
  template: `
    @if (spending.isUnclear()) {
      <app-load-failure
        heading="MY_ACCOUNT.POINTS_UNCLEAR"
        [isSmall]="true"
        (retried)="spending.findOut()"
      />
    }
  `,
})
export class UnclearPointsComponent {
  protected readonly spending = inject(PointsSpendingService);
}
