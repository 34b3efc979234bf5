import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { VehicleKind } from '../../booking/codes/vehicle-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { countPets } from '../../booking/rules/party';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { LegalLineComponent } from '../../booking-view/legal-line/legal-line.component';
import { wantsLessMotion } from '../../core/utilities/motion';
import { focusMistake } from '../../ui-kit/field/focus-mistake';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { StepCardComponent } from '../../ui-kit/step-card/step-card.component';
import { TotalNextComponent } from '../footer/total-next.component';
import { PaymentDataComponent } from '../payment/payment-data.component';
import { SubsidyNoticeComponent } from '../subsidy-notice/subsidy-notice.component';
import {
  PassengerDataComponent,
  type PassengersReport,
} from '../traveller/passengers/passenger-data.component';
import { PetDataComponent } from '../traveller/pets/pet-data.component';
import { VehicleDataComponent } from '../traveller/vehicles/vehicle-data.component';
import { TripHeaderComponent } from '../trip-header/trip-header.component';

/** The last page of a booking: who travels, with which pet and vehicles, and how it is paid. */
@Component({
  selector: 'app-reservations',
  imports: [
    HeaderComponent,
    IonContent,
    LegalLineComponent,
    PassengerDataComponent,
    PaymentDataComponent,
    PetDataComponent,
    StepCardComponent,
    SubsidyNoticeComponent,
    TotalNextComponent,
    TranslatePipe,
    TripHeaderComponent,
    VehicleDataComponent,
  ],
  templateUrl: './reservations.page.html',
})
export class ReservationsPage {
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly content = viewChild.required(IonContent);

  protected readonly change = this.reservations.getModifyinbReservation;
  protected readonly isPets = countPets(this.searches.nextTripPlanningActual) > 0;
  /** The booking has vehicles whose data are asked for before it is paid. */
  protected readonly isVehicles = this.needsVehicleData();
  protected readonly isSubsidized = this.searches.getSubsidizedRoute().isSubsidized;

  protected readonly passengers = signal<PassengersReport>({ status: false });
  protected readonly isPetBlockReady = signal(!this.isPets);
  protected readonly isVehicleBlockReady = signal(!this.isVehicles);
  /** Once the vehicles have had their turn, nothing announces them any more. */
  protected readonly openVehicles = signal(false);

  protected readonly isPaymentOpen = computed(() => {
    const { status, aux } = this.passengers();
    // Whoever wanted to join the club and couldn't has to decide about that first.
    const hasJoinFailed = aux !== undefined && aux !== 'OK';
    return status && !hasJoinFailed && this.isPetBlockReady() && this.isVehicleBlockReady();
  });

  protected isPassangersReady(report: PassengersReport): void {
    this.passengers.set(report);
    if (!this.isPets) this.openVehicles.set(true);
    if (report.status) return;
    // What comes after the travellers is made anew with them, and reports again.
    this.isPetBlockReady.set(!this.isPets);
    this.isVehicleBlockReady.set(!this.isVehicles);
  }

  protected isPetsReady(isReady: boolean): void {
    this.isPetBlockReady.set(isReady);
    this.openVehicles.set(true);
  }

  /** Leaves room above, so that the traveller sees where on the page this is. */
  protected async scrollTopInContent(element: HTMLElement | null): Promise<void> {
    if (!element) return;
    const scroll = await this.content().getScrollElement();
    const top = element.getBoundingClientRect().top - scroll.getBoundingClientRect().top;
    await this.content().scrollToPoint(0, scroll.scrollTop + top - 50, wantsLessMotion() ? 0 : 800);
    focusMistake(element);
  }

  private needsVehicleData(): boolean {
    const { counter = 0, typeVehicle } = this.searches.nextTripActualVehicle;
    const isBicycle = typeVehicle === VehicleKind.bike || typeVehicle === VehicleKind.eBike;
    return counter > 0 && !isBicycle && !this.change().isModification;
  }
}
