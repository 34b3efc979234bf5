import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { LoadingService } from '../../core/messages/loading.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** A change of a stored booking is saved and paid: the last step of every change. */
@Component({
  selector: 'app-modal-confirm-changes',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-sun"
      [heading]="'MODAL_CONFIRM_CHANGES.TEXTS.TEXT_1' | translate"
      [closable]="false"
    >
      @if (email(); as email) {
        <p class="quiet">
          {{ 'MODAL_CONFIRM_CHANGES.TEXTS.TEXT_2' | translate }} <strong>{{ email }}</strong>
        </p>
      }
      <button actions type="button" class="button" (click)="abandon()">
        {{
          (email() ? 'MODAL_CONFIRM_CHANGES.TEXTS.TEXT_3' : 'COMMON.BUTTONS.UNDERSTAND') | translate
        }}
      </button>
    </corvenna-dialog>
  `,
})
export class ConfirmChangesComponent extends ModalBase<true | object> {
  private readonly bookingDetail = inject(NavigateReserDataService);

  /** Where the company has sent the changed booking. Without it there is no way back to the booking. */
  readonly email = input('');

  constructor() {
    super();
    // The save ran under it.
    inject(LoadingService).closeLoading();
  }

  override onBackKey(): boolean {
    this.abandon();
    return true;
  }

  protected abandon(): void {
    if (!this.email()) {
      this.close({});
      return;
    }
    // First the opener: wherever it leads, the traveller ends at the booking.
    this.close(true);
    this.bookingDetail.returnToBooking();
  }
}
