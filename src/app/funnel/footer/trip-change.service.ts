/*
 * Decides whether a change of crossings can be saved at once or has to be paid first, and then
 * saves it. confirm makes sure that the price is known, has the passport terms and the change
 * itself agreed to, and either calls save or turns on isPaying, which leaves save to a later call.
 * Both work on the reservation, search and summary services, so the amount follows what is chosen
 * there.
 */
import { computed, inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { passportTerms } from '../../booking/rules/passports';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { ChangesMadeService } from '../../booking-view/change-notices/changes-made.service';
import { LoadingService } from '../../core/messages/loading.service';
import { stillHere } from '../../core/utilities/page-left';
import { UtilityService } from '../../payment/change/utility.service';

/** The end of a change of a stored booking that was made by choosing crossings anew. */
@Service()
export class TripChangeService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly updates = inject(UtilityService);
  private readonly changesMade = inject(ChangesMadeService);
  private readonly bookingDetail = inject(NavigateReserDataService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** The page of extras shows how to pay in their place. */
  readonly isPaying = signal(false);
  readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);

  /**
   * Never negative: a change that comes out 10 cheaper gives 0 here, and confirm treats it as
   * nothing to pay.
   */
  readonly amount = computed(() => Math.max(0, this.summary.getTotalToPay()));

  get isChange(): boolean {
    return this.reservations.getModifyinbReservation().isModification;
  }

  /** What costs something is paid first. */
  async confirm(): Promise<void> {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    // The way back counts only when a crossing is chosen for it.
    const crossings = vuelta.enableJourney ? [ida, vuelta] : [ida];
    // Has to come before amount() is looked at, which says nothing reliable without the bill.
    if (!(await this.isPriced())) return;
    if (!(await this.changesMade.isGoodFor(passportTerms(crossings)))) return;
    if (this.amount() === 0) {
      // Gets the total as it is, so a negative one isn't hidden by the 0 of amount().
      if (await this.changesMade.isWanted(this.summary.getTotalToPay())) await this.save();
      return;
    }
    this.isPaying.set(true);
    // On the page of extras the signal alone is enough.
    if (!this.router.url.startsWith('/improve-experience')) {
      await this.navigation.navigateForward('/improve-experience');
    }
  }

  async save(): Promise<void> {
    const update = {
      amount: this.amount(),
      method: this.method(),
      retarificar: !this.summary.keepsPaidFares(),
    };
    // Taken before the update starts, so that a late call to start again does nothing once the
    // traveller has left this page.
    const isHere = stillHere(this.router);
    const startAgain = () => isHere() && this.startAgain();
    // Prepared before the booking is updated, but called only after a successful save.
    const tellSaved = this.changesMade.onceSaved();
    const isSaved = await this.updates.updateBooking(update, startAgain);
    if (!isSaved) return;
    this.isPaying.set(false);
    tellSaved().subscribe((isBackAtBooking) => {
      // Nothing here is to be sent twice.
      if (isBackAtBooking !== true) this.bookingDetail.returnToBooking();
    });
  }

  /** From the first page of this kind of change, which is named after it. */
  private startAgain(): void {
    this.isPaying.set(false);
    void this.navigation.navigateRoot(`/${this.searches.optionSelectedToChangeActual}`, {
      animationDirection: 'back',
    });
  }

  /** Without the bill of the stored booking nobody knows what the change costs: it isn't saved then. */
  private async isPriced(): Promise<boolean> {
    if (this.summary.breakdownInfo()) return true;
    // A failed request rejects and ends confirm with its error. One that completes without a value
    // gives undefined, and the check below then decides.
    await firstValueFrom(this.loading.during(this.summary.getInfo()), { defaultValue: undefined });
    return this.summary.breakdownInfo() !== undefined;
  }
}
