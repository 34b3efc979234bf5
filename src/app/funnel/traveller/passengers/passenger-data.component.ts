import {
  afterRenderEffect,
  Component,
  computed,
  effect,
  type ElementRef,
  inject,
  linkedSignal,
  type OnInit,
  output,
  signal,
  untracked,
  viewChildren,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormArray } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { merge } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { EngagementService } from '../../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../../booking/analytics/funnel-event';
import { DiscountOptionCode, MunicipalityCode } from '../../../booking/codes/residence-codes';
import { SharedCabinByGender } from '../../../booking/codes/traveller-codes';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { currentLanguage } from '../../../core/language/current-language';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { PushNotificationService } from '../../../core/outside/push-notification.service';
import { Countries, nationalityOptions } from '../../../core/reference/countries';
import {
  countryOfNationality,
  MasterDimensionService,
} from '../../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../../core/reference/municipalities.service';
import { revalidateWith } from '../../../core/validators/document-validators';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { StepCardComponent } from '../../../ui-kit/step-card/step-card.component';
import { checkoutList } from '../checkout-list';
import { sharedCabin } from '../notices';
import { ResidentBoxesComponent } from '../residence/resident-boxes.component';
import { checkoutPassenger } from './checkout-passenger';
import { PassengerFormComponent } from './passenger-form.component';
import { passengerTypeName } from './passenger-names';
import { PassengerSummaryComponent } from './passenger-summary.component';
import { followPassengerTrip } from './passenger-trip';
import { memberPassenger, newPassenger, storedPassenger } from './passenger-values';
import { passengerTypes } from './passenger-types';
import { Traveller } from './traveller';

export interface PassengersReport {
  /** The travellers are saved. */
  readonly status: boolean;
  /** The club's answer to whoever joined it while booking: "OK", or why not. */
  readonly aux?: string;
}

/** Everybody who travels: a form for each, and once they are saved a list of them. */
@Component({
  selector: 'app-passenger-data',
  imports: [
    PassengerFormComponent,
    PassengerSummaryComponent,
    ResidentBoxesComponent,
    StepCardComponent,
    TranslatePipe,
  ],
  templateUrl: './passenger-data.component.html',
  styleUrl: './passenger-data.component.scss',
})
export class PassengerDataComponent implements OnInit {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly translate = inject(TranslateService);
  private readonly modals = inject(ModalService);
  private readonly push = inject(PushNotificationService);

  readonly isPassangersReady = output<PassengersReport>();
  /** The first form with a mistake in it. */
  readonly scrollToTop = output<HTMLElement | null>();

  protected readonly trip = followPassengerTrip();
  protected readonly passengers = checkoutList('passengers');
  protected readonly travellers = this.createTravellers();
  private readonly form = new FormArray(this.travellers.map(({ form }) => form));
  private readonly sections = viewChildren<ElementRef<HTMLElement>>('section');

  protected readonly isSaved = signal(false);
  /** A slow phone shows the first form at once, and the others one after the other. */
  protected readonly drawn = linkedSignal<number>(() => (this.isSaved() ? 0 : 1));
  /** The first one's nationality is everybody's. */
  protected readonly isOneNationality = signal(false);
  protected readonly countries = nationalityOptions(currentLanguage(this.translate));
  protected readonly allMunicipalities = toSignal(
    inject(MunicipalitiesService).getMunicipalities(),
    { initialValue: [] },
  );
  /** Whoever lives in Ceuta or Melilla has nothing to choose. */
  protected readonly municipalities = computed(() => {
    const { residence } = this.trip();
    const city =
      residence === DiscountOptionCode.ceuta
        ? MunicipalityCode.ceuta
        : residence === DiscountOptionCode.melilla && MunicipalityCode.melilla;
    return this.allMunicipalities()
      .filter(({ codigo }) => !city || codigo === city)
      .map(({ codigo, descripcion }) => ({ value: codigo, text: descripcion }));
  });

  constructor() {
    afterRenderEffect(() => {
      const drawn = this.drawn();
      if (this.isSaved() || drawn >= this.travellers.length) return;
      requestAnimationFrame(() => setTimeout(() => this.drawn.set(drawn + 1)));
    });
    this.keepInOrder();
    this.fillInNationality();
    this.passengers.keepDraft(() =>
      this.form.dirty && !this.isSaved() ? this.described() : undefined,
    );
    this.reservations.setBonusCode(this.trip().benefit);
    inject(AnalyticsService).logEvent(FunnelEvent.initiatecheckout);
    inject(EngagementService).logCustomEvent(FunnelEvent.initiatecheckout);
  }

  ngOnInit(): void {
    // Whoever isn't a resident any more has to look at the forms again.
    const isComplete = this.passengers.items().length >= this.travellers.length && this.form.valid;
    if (!isComplete || this.trip().residence === DiscountOptionCode.none) return;
    this.isSaved.set(true);
    this.isPassangersReady.emit({ status: true });
  }

  protected typeNameOf({ tipology }: Traveller): string {
    return this.translate.instant(passengerTypeName(tipology, this.trip().isPartnerTrip));
  }

  protected updatePassengers(): void {
    this.isSaved.set(false);
    this.isPassangersReady.emit({ status: false });
  }

  protected onSubmit(): void {
    for (const traveller of this.travellers) traveller.keepInOrder();
    if (this.form.invalid) {
      this.form.markAllAsTouched();
      const first = this.travellers.findIndex(({ form }) => form.invalid);
      this.scrollToTop.emit(this.sections().at(first)?.nativeElement ?? null);
    } else if (this.mixesSharedCabin()) {
      this.modals.show('white', sharedCabin);
    } else {
      this.save();
    }
  }

  protected toggleOneNationality(): void {
    const isOne = !this.isOneNationality();
    this.isOneNationality.set(isOne);
    this.setOtherNationalities(isOne ? this.travellers[0].form.value.nationality : '');
  }

  private save(): void {
    this.passengers.save(this.described());
    const { email, phone, tim } = this.travellers[0].form.getRawValue();
    // A stored booking has its holder already, with the contact data that hold.
    if (!this.trip().isChange) this.push.setBookingData({ email, phone });
    if (this.trip().isMilitary && tim) this.reservations.setTim(tim);
    this.isSaved.set(true);
    this.isPassangersReady.emit({ status: true });
  }

  private described(): readonly CheckoutPassenger[] {
    return this.travellers.map((traveller) =>
      checkoutPassenger(
        traveller.form.getRawValue(),
        { tipology: traveller.tipology, typePerson: this.typeNameOf(traveller) },
        this.trip(),
      ),
    );
  }

  /** Takes those whom the booking knows already, each to a form of their own kind. */
  private createTravellers(): readonly Traveller[] {
    const stored = [...this.passengers.items()];
    return passengerTypes(this.searches.nextTripPlanningActual).map((tipology, index) => {
      const known = stored.findIndex((passenger) => passenger.tipology === tipology);
      const [passenger] = known < 0 ? [] : stored.splice(known, 1);
      const isMember = index === 0 && this.members.isLogged && !this.trip().isChange;
      const values = passenger
        ? storedPassenger(passenger)
        : isMember
          ? memberPassenger(this.members.userData.userData)
          : newPassenger;
      return new Traveller(index, tipology, this.trip, values);
    });
  }

  private keepInOrder(): void {
    for (const traveller of this.travellers) {
      effect(() => {
        // All that the form is checked against.
        traveller.fields();
        traveller.documentTypes();
        traveller.residenceProofs();
        traveller.birthDates();
        const [city, ...others] = this.municipalities();
        untracked(() => {
          if (city && !others.length) traveller.form.controls.location.setValue(city.value);
          traveller.keepInOrder();
        });
      });
    }
    const numbers = this.travellers.map(({ form }) => form.controls.documentId);
    const checks = numbers.map((number) =>
      revalidateWith(
        number,
        numbers.filter((other) => other !== number),
      ),
    );
    // These last as long as the forms.
    merge(...checks).subscribe();
    this.travellers[0]?.form.controls.nationality.valueChanges.subscribe((nationality) => {
      if (this.isOneNationality()) this.setOtherNationalities(nationality);
    });
  }

  private setOtherNationalities(nationality = ''): void {
    for (const { form } of this.travellers.slice(1)) {
      form.controls.nationality.setValue(nationality);
    }
  }

  /** Of a member who books for the first time on this trip. */
  private fillInNationality(): void {
    const { nacionalidad } = this.members.userData.userData;
    if (!nacionalidad || this.passengers.items().length || this.trip().isChange) return;
    const nationalities = toSignal(inject(MasterDimensionService).getNationalities());
    effect(() => {
      const list = nationalities();
      if (!list) return;
      // A code that the club doesn't list may still be that of a country, with a letter more.
      const country = countryOfNationality(nacionalidad, list) ?? nacionalidad.slice(0, 2);
      const isKnown = Countries.some(({ code }) => code === country);
      const { nationality } = this.travellers[0].form.controls;
      if (isKnown && nationality.pristine) untracked(() => nationality.setValue(country));
    });
  }

  /** On either of the ships. */
  private mixesSharedCabin(): boolean {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const isShared = [ida, vuelta].some(
      ({ enableJourney, accommodation }) =>
        enableJourney && Object.values(SharedCabinByGender).includes(accommodation),
    );
    return isShared && new Set(this.travellers.map(({ form }) => form.value.sex)).size > 1;
  }
}
