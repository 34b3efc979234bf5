import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import type { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { residentOptionsOf } from '../../../booking/rules/residence';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { RadioListComponent } from '../../../ui-kit/radio-list/radio-list.component';

/** Travellers who live at one end of the route pay less. */
@Component({
  selector: 'app-discount-modal',
  imports: [DialogComponent, RadioListComponent, TranslatePipe],
  template: `
    @let heading = 'COMMON.MODALS.DISCOUNT_BONUS' | translate;
    <corvenna-dialog [heading]="heading" (closed)="selectDiscount()">
      <corvenna-radio-list
        [label]="heading"
        [options]="options"
        (valueChange)="selectDiscount($event)"
      />
    </corvenna-dialog>
  `,
})
export class ResidentDiscountComponent extends ModalBase<{
  /** Empty when the traveller closes the list. */
  readonly selected: DiscountOptionCode | '';
}> {
  private readonly search = inject(NextTripPersService).nextTripPlanningActual;
  private readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;

  protected readonly options = residentOptionsOf(
    this.search.codigoOrigen,
    this.search.codigoDestino,
    this.isPartnerTrip,
  ).map(({ passenger, bonus }) => ({ value: bonus, text: passenger }));

  protected selectDiscount(selected: DiscountOptionCode | '' = ''): void {
    this.close({ selected });
  }
}
