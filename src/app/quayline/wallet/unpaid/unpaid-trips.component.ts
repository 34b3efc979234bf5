/*
 * Loads the unpaid trips, shows their sum and takes one payment for all of them. The list lives in
 * one resource from which the sum is computed, so replacing the list changes the amount on the
 * screen. Before money is taken the list is fetched again, and the payment goes ahead only if the
 * sum is still the one the member saw. The dialog ends with one of the three values of
 * `UnpaidEnd`, on which `UnpaidCheckService.run` decides whether to confirm and settle.
 */
import { Component, computed, inject, resource, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { defer, firstValueFrom } from 'rxjs';
import { PaymentMethodCode } from '../../../booking/codes/booking-codes';
import { LoadingService } from '../../../core/messages/loading.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import type { UnpaidTrip } from '../../../core/quayline/unpaid-trip';
import { PaymentFormComponent } from '../../../payment/form/payment-form.component';
import { owedFor, paymentOfTrips } from '../../../payment/payment';
import { failureMessage, PaymentMessagesService } from '../../../payment/payment-messages';
import { PaymentService } from '../../../payment/payment.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';

/** None when the member doesn't want to pay. */
export type UnpaidEnd = 'paid' | 'nothing due' | undefined;

/** Takes what could not be charged for boardings, all at once. */
@Component({
  selector: 'corvenna-unpaid-modal',
  imports: [
    DialogComponent,
    InPlaceDirective,
    LoadFailureComponent,
    PaymentFormComponent,
    PlaceholderComponent,
    RenderPricePipe,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog
      icon="corvenna-warning"
      [heading]="'RESERVATION_DATA.TEXTS.TEXT_16' | translate"
      (closed)="close(undefined)"
    >
      @if (owed()) {
        <p class="figure">{{ owed() | renderPrice }}</p>
        @if (isPaying()) {
          <corvenna-payment-form
            appInPlace
            [action]="payNow"
            [(method)]="method"
            [excluded]="excluded"
            [isBlocked]="isBusy()"
            (continuePaying)="pay($event)"
          />
        }
      } @else if (trips.isLoading()) {
        <app-placeholder shape="rows" [count]="1" />
      } @else {
        <app-load-failure
          heading="COMMON.MESSAGE_ERRORS.ERROR_2"
          [isSmall]="true"
          (retried)="trips.reload()"
        />
      }
      @if (owed() && !isPaying()) {
        <button actions type="button" class="button" (click)="isPaying.set(true)">
          {{ payNow | translate }}
        </button>
      }
    </corvenna-dialog>
  `,
})
export class UnpaidTripsComponent extends ModalBase<UnpaidEnd> {
  private readonly payments = inject(PaymentService);
  private readonly messages = inject(PaymentMessagesService);
  private readonly loading = inject(LoadingService);
  private readonly members = inject(UserDataPersService);

  protected readonly trips = resource({ loader: () => this.load() });
  /**
   * 0 while the list loads, when it failed and when it is empty. The template takes 0 as nothing
   * to show yet, and falls back to the placeholder or the offer to try again.
   */
  protected readonly owed = computed(() =>
    this.trips.hasValue() ? owedFor(this.trips.value()) : 0,
  );

  protected readonly payNow = 'RESERVATION_DATA.BUTTONS.BUTTON_4';
  protected readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);
  protected readonly excluded = [PaymentMethodCode.googlePay];
  /**
   * Nothing sets it back: once opened, the form stays through a failed payment or a changed
   * amount.
   */
  protected readonly isPaying = signal(false);
  protected readonly isBusy = signal(false);

  /**
   * Leaves with the same answer as closing the dialog by hand: not willing to pay.
   */
  override onBackKey(): boolean {
    this.close(undefined);
    return true;
  }

  /** It opens without the list of what is due, too, which may turn out to be empty. */
  private async load(): Promise<readonly UnpaidTrip[]> {
    const unpaid = await this.payments.unpaidTrips();
    // Nothing has been paid here, so the end differs from 'paid', after which
    // `UnpaidCheckService.run` would show a confirmation.
    if (!unpaid.length) this.close('nothing due');
    return unpaid;
  }

  protected async pay(method: PaymentMethodCode): Promise<void> {
    // Blocks the form until the attempt is over, so that a second one can't start beside it.
    this.isBusy.set(true);
    try {
      await this.payWhatIsSeen(method);
    } catch (error) {
      this.messages.tell(failureMessage(error));
    }
    // Reached after a failure too, since the catch above doesn't throw on; the member can then try
    // again.
    this.isBusy.set(false);
  }

  private async payWhatIsSeen(method: PaymentMethodCode): Promise<void> {
    // Must be read before `trips.set` below, which changes what `owed()` gives.
    const seen = this.owed();
    // Members with two phones may have paid on the other one meanwhile.
    const asked$ = this.loading.during(defer(() => this.payments.unpaidTrips()));
    // A stream that ends without a list gives null instead of an error, and the attempt stops
    // quietly.
    const unpaid = await firstValueFrom(asked$, { defaultValue: null });
    if (!unpaid) return;
    // The member set out to pay and all of it turns out to be settled, hence 'paid'.
    if (!unpaid.length) return this.close('paid');
    this.trips.set(unpaid);
    // With 30 seen and 45 owed by now, the dialog shows 45 and nothing is charged until the member
    // pays again.
    if (this.owed() !== seen) return;
    const { customerId } = this.members.userData;
    const end = await this.payments.pay(paymentOfTrips(unpaid, customerId, method));
    // Any other state keeps the dialog open beneath its message.
    if (end.state === 'paid') this.close('paid');
    else this.messages.tell(end.message);
  }
}
