/*
 * Puts one question with two answers and no way to close it otherwise, and hands the answer to
 * whoever opened it. CrossingChoiceService asks it once for each crossing and goes on with either
 * answer; a yes only turns the request from seats to cabins.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { countPassengers } from '../../../booking/rules/party';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Suggests a cabin to a group that asks for seats. Gives true when they want to see the cabins. */
@Component({
  selector: 'app-offer-cabin',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-passenger-modal"
      [heading]="
        ('COMMON.MODALS.MODAL_OFFER_CABIN.TITLE_SUB1' | translate) +
        ' ' +
        totalPassengers +
        ' ' +
        ('COMMON.MODALS.MODAL_OFFER_CABIN.TITLE_SUB2' | translate)
      "
      [closable]="false"
    >
      <p class="quiet">{{ 'COMMON.MODALS.MODAL_OFFER_CABIN.CONTENT' | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="close(true)">
          {{ 'COMMON.MODALS.MODAL_OFFER_CABIN.CAMAROTE' | translate }}
        </button>
        <button type="button" class="button second" (click)="close(false)">
          {{ 'COMMON.MODALS.MODAL_OFFER_CABIN.BUTACA' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class OfferCabinComponent extends ModalBase<boolean> {
  /**
   * Counted once, in the initialiser, where inject() is allowed. The number in the heading doesn't
   * follow later changes of the search.
   */
  protected readonly totalPassengers = countPassengers(
    inject(NextTripPersService).nextTripPlanningActual,
  );
}
