import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { first, from } from 'rxjs';
import { PointsSpendingService } from '../../core/club/points-spending.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { SpendingEndService } from './spending-end.service';
import { spendingName } from './spending-name';

/**
 * Stands on each page where points are spent. It looks up what became of the last ones, and says why no more can
 * be spent as long as nobody knows.
 */
@Component({
  selector: 'app-unclear-points',
  imports: [LoadFailureComponent, TranslatePipe],
  template: `
    @if (what(); as what) {
      <app-load-failure
        [heading]="'MY_ACCOUNT.POINTS_UNCLEAR' | translate: { what }"
        [isSmall]="true"
        (retried)="findOut()"
      />
    }
  `,
})
export class UnclearPointsComponent {
  private readonly spending = inject(PointsSpendingService);
  private readonly ends = inject(SpendingEndService);
  private readonly loading = inject(LoadingService);
  private readonly nameOf = spendingName();

  protected readonly what = computed(() => {
    const spending = this.spending.unclear();
    return spending && this.nameOf(spending);
  });

  constructor() {
    // When the app starts a page may come before its member does.
    inject(UserDataPersService)
      .userData$.pipe(
        first(({ customerId }) => customerId !== ''),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.ends.tell(this.spending.findOut()));
  }

  protected findOut(): void {
    const end = this.spending.findOut();
    this.loading.during(from(end)).subscribe();
    void this.ends.tell(end);
  }
}
