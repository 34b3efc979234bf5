import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { benefitsOffered, maxPassengers } from '../../../booking/rules/party';
import {
  NewBookingSearchService,
  partySize,
  type PassengerCounts,
} from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { backToHub } from '../back-to-hub';
import { ageGroups } from './age-groups';
import { DiscountsBenefitsComponent } from './discounts-benefits.component';

/** How many people travel, by their ages, and with which discount. */
@Component({
  selector: 'app-howmany-go',
  imports: [CounterComponent, HeaderComponent, IconComponent, IonContent, TranslatePipe],
  templateUrl: './howmany-go.page.html',
  styleUrl: './howmany-go.page.scss',
})
export class HowmanyGoPage {
  private readonly searches = inject(NextTripPersService);
  private readonly search = inject(NewBookingSearchService);
  private readonly session = inject(BookingSessionService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);

  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  protected readonly groups = ageGroups(this.isPartnerTrip);
  private readonly maximum = maxPassengers(this.isPartnerTrip);

  protected readonly counts = signal(this.search.passengers);
  private readonly total = computed(() => partySize(this.counts()));
  protected readonly isFull = computed(() => this.total() >= this.maximum);
  protected readonly canConfirm = computed(() => this.total() > 0 && this.total() <= this.maximum);
  /** Minors don't travel alone. */
  private readonly isAccompanied = computed(() => {
    const { nAdults, nYoung, nOldsen } = this.counts();
    return nAdults + nYoung + nOldsen > 0;
  });

  protected readonly benefits = this.offeredBenefits();
  private readonly summary = this.searches.nextTrip;
  protected readonly discount = computed(() => this.summary().bonus);

  protected canAdd(group: keyof PassengerCounts): boolean {
    const isMinor = group === 'nChildren' || group === 'nBabies';
    return !this.isFull() && (!isMinor || this.isAccompanied());
  }

  protected change(group: keyof PassengerCounts, by: 1 | -1): void {
    this.counts.update((counts) => ({ ...counts, [group]: counts[group] + by }));
    if (this.isPartnerTrip || this.isAccompanied()) return;
    this.counts.update((counts) => ({ ...counts, nChildren: 0, nBabies: 0 }));
  }

  protected chooseDiscount(): void {
    const { bonus, bonusCode } = this.searches.nextTripActual;
    const withCode = this.benefits.filter(({ value }) => value === bonusCode);
    // Two discounts share a code: only the text tells which of them was chosen.
    const chosen =
      withCode.find(({ text }) => this.translate.instant(text) === bonus) ?? withCode[0];
    this.modals
      .show('white', {
        childComponent: DiscountsBenefitsComponent,
        parameters: { benefits: this.benefits, selected: chosen },
        cssClass: 'modal-100',
      })
      .subscribe((benefit) => {
        if (!benefit) return;
        this.session.changeSearch();
        this.searches.setBenefit(benefit.value, this.translate.instant(benefit.text));
      });
  }

  protected confirm(): Promise<void> {
    this.session.changeSearch();
    this.search.choosePassengers(this.counts());
    return backToHub(this.navigation);
  }

  private offeredBenefits() {
    const { codigoOrigen, codigoDestino } = this.searches.nextTripPlanningActual;
    return benefitsOffered(codigoOrigen, codigoDestino, this.isPartnerTrip);
  }
}
