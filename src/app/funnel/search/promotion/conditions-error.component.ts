import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../../../booking/search/planning-request';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { SafePipe } from '../../../ui-kit/rich-text/safe.pipe';
import { TripResumeService } from '../hub/trip-resume.service';

/** A promotion code doesn't hold for the search: tells for which it does. */
@Component({
  selector: 'corvenna-conditions-error',
  imports: [DialogComponent, SafePipe, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-info-primary-light"
      [heading]="texts + 'SORRY_TITLE' | translate"
      [closable]="false"
    >
      @if (textHtml()) {
        <h3>{{ texts + 'CONDITIONS' | translate }}</h3>
        <div class="quiet" [innerHTML]="textHtml() | safe: 'html'"></div>
      }
      <ng-container actions>
        <button type="button" class="button" (click)="retry()">
          {{ texts + 'RETRY' | translate }}
        </button>
        <button type="button" class="button text" (click)="continueWithoutCode()">
          {{ texts + 'CONTINUE_WITHOUT_CODE' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class ConditionsErrorComponent extends ModalBase<object> {
  private readonly searches = inject(NextTripPersService);
  private readonly tripResume = inject(TripResumeService);

  readonly code = input.required<Pick<PlanningRequest, 'promoCode' | 'promoCodeValue'>>();
  /** Written by the company's servers. */
  readonly textHtml = input.required<string>();

  protected readonly texts = 'COMMON.MODALS.ERROR_CODE.';

  /** The refused code stays with the search: another day or more travellers may make it hold. */
  protected retry(): void {
    this.searches.updateNextTripPlanning(this.code());
    this.close({});
  }

  protected continueWithoutCode(): void {
    this.searches.resetPromoCodes();
    this.close({});
    // The code may have been entered before the days.
    if (this.tripResume.isComplete()) this.tripResume.searchTrips();
  }
}
