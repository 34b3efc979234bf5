import { Component, computed, inject, signal } from '@angular/core';
import { type GuardResult, Router } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { ReservationService } from '../../booking/bookings/reservation.service';
import { StoreService } from '../../booking/bookings/store.service';
import { cancelledLegs, isSailing, outlineOf } from '../../booking/bookings/trip-outline';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { isPartnerBooking } from '../../booking/rules/booking-kinds';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { ContactDataComponent } from '../../booking-view/contact-data/contact-data.component';
import { QuestionsComponent } from '../../booking-view/help/questions.component';
import { ReservationOptionCardComponent } from '../../booking-view/partner/reservation-option-card.component';
import { ServicesResumeComponent } from '../../booking-view/services-resume/services-resume.component';
import { TravelRoutesComponent } from '../../booking-view/travel-routes/travel-routes.component';
import { afterPause } from '../../core/device/pause.service';
import { loggable } from '../../core/errors/loggable';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { HeaderButton } from '../../ui-kit/header/header-options';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { ClubInvitationComponent } from './club-invitation.component';
import { ConfirmedCardComponent } from './confirmed-card.component';
import { ImportantInformationComponent } from './important-information.component';
import { NextStepsComponent } from './next-steps.component';
import { PortDirectionsComponent } from './port-directions.component';
import { PurchaseReportService } from './purchase-report.service';
import { WhatsappInvitationComponent } from './whatsapp-invitation.component';

/**
 * Where a purchase ends, and an online check-in too. That it is paid is told at once, from what the
 * stores know; the company is asked for the rest.
 */
@Component({
  selector: 'app-confirmation',
  imports: [
    ClubInvitationComponent,
    ConfirmedCardComponent,
    ContactDataComponent,
    HeaderComponent,
    ImportantInformationComponent,
    IonContent,
    LoadFailureComponent,
    NextStepsComponent,
    PortDirectionsComponent,
    QuestionsComponent,
    ReservationOptionCardComponent,
    ServicesResumeComponent,
    PlaceholderComponent,
    TranslatePipe,
    TravelRoutesComponent,
    WhatsappInvitationComponent,
  ],
  templateUrl: './confirmation.page.html',
})
export class ConfirmationPage implements ViewWillEnter, ViewWillLeave {
  private readonly consult = inject(ConsultReservationService);
  private readonly confirmed = inject(StoreService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly session = inject(BookingSessionService);
  private readonly origin = inject(NavigateReserDataService);
  private readonly reports = inject(PurchaseReportService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  private readonly checkin = inject(CheckinStoreService);
  protected readonly isCheckinPath = this.checkin.isCheckinView(this.router.url);
  protected readonly checkinStatus = this.checkin.checkinStatus;
  protected readonly checkedIn = this.isCheckinPath ? this.checkin.checkedInLegs : [];
  /** Neither a member, nor one since this booking. */
  protected readonly canJoinClub =
    !inject(UserDataPersService).isLogged && !inject(ReservationService).getHasRegistered();

  /** What was bought. Once the stores have let go of it, the page still shows it. */
  protected readonly reservation = signal(this.reservations.reservationTripActual);
  private readonly isStored = this.reservations.getModifyinbReservation().isModification;
  protected readonly localizador = this.reservations.bookedLocator;
  /** The stores know the names of those that were bought a place. All else is told as the company holds it. */
  protected readonly pets = computed(() =>
    this.isStored ? undefined : this.reservation().ida.checkout.pets,
  );

  protected readonly booking = signal<ConsultReservation | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly email = computed(() => {
    const [holder] = this.reservation().ida.checkout.passengers;
    return this.booking()?.titular.emailReserva ?? holder?.email ?? '';
  });
  /** Nobody has to be at the port any more when its crossings are cancelled or over. */
  protected readonly isSailing = computed(() => {
    const booking = this.booking();
    return booking !== undefined && isSailing(outlineOf(booking));
  });
  /** What was checked in is so, whatever became of the other way. */
  protected readonly isCancelled = computed(() => {
    const booking = this.booking();
    return !this.isCheckinPath && !!booking && cancelledLegs(outlineOf(booking)).length > 0;
  });
  protected readonly isPartner = computed(() => {
    const booking = this.booking();
    return booking !== undefined && isPartnerBooking(booking);
  });

  constructor() {
    inject(LoadingService).closeLoading();
    // Phones lie aside with this page open until the trip begins.
    afterPause().subscribe(() => this.load());
  }

  ionViewWillEnter(): void {
    if (!this.localizador) {
      void this.navigation.navigateRoot('/tabs', { animated: false });
      return;
    }
    this.origin.setIsConfirmPersistence(true);
    this.origin.setIsHomePersistence(false);
    this.summary.setIsAConfirmationBooking(true);
    this.reports.report(this.localizador);
    // The page of its contact details may have changed it.
    this.load();
  }

  ionViewWillLeave(): void {
    this.summary.setIsAConfirmationBooking(false);
  }

  /** The browser's way back would lead to what is over: it closes the page like its button. */
  onPopState(): GuardResult {
    if (this.router.currentNavigation()?.trigger !== 'popstate') return true;
    this.session.startNewSearch();
    this.navigation.setDirection('root', true, 'back');
    return this.router.parseUrl('/tabs');
  }

  protected load(): void {
    this.hasFailed.set(false);
    this.consult.getConsultReservation(this.localizador).subscribe({
      next: (booking) => this.show(booking),
      error: (error: unknown) => {
        console.warn('Without the details of the purchase:', loggable(error));
        this.hasFailed.set(true);
      },
    });
  }

  /** The confirmation has gone to another address, which is the holder's from now on. */
  protected changeEmail(email: string): void {
    const [holder] = this.reservation().ida.checkout.passengers;
    this.reservations.editPassenger({ ...holder, email }, 0);
    this.reservation.set(this.reservations.reservationTripActual);
    const booking = this.booking();
    if (!booking) return;
    this.show({ ...booking, titular: { ...booking.titular, emailReserva: email } });
  }

  protected onButtonPressed(button: HeaderButton): void {
    if (button === HeaderButton.close) this.leave();
  }

  private show(booking: ConsultReservation): void {
    this.confirmed.setConsultReservation(booking);
    this.booking.set(booking);
  }

  /** Nothing of this booking is left for the next search. */
  private leave(): void {
    this.session.startNewSearch();
    void this.navigation.navigateRoot('/tabs', { animationDirection: 'back' });
  }
}
