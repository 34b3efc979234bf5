import { passengerTypeName } from '../../../booking/codes/traveller-codes';
import {
  computed,
  effect,
  inject,
  Injectable,
  signal,
  type Signal,
  untracked,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormArray } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, merge, switchMap } from 'rxjs';
import { DocumentTypeCode } from '../../../booking/codes/document-codes';
import { DiscountOptionCode, MunicipalityCode } from '../../../booking/codes/residence-codes';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { Countries } from '../../../core/reference/countries';
import {
  countryOfNationality,
  MasterDimensionService,
} from '../../../core/reference/master-dimension.service';
import {
  MunicipalitiesService,
  type Municipality,
} from '../../../core/reference/municipalities.service';
import { optional, requiredList } from '../../../core/utilities/streams';
import { revalidateWith } from '../../../core/validators/document-validators';
import { checkoutList } from '../checkout-list';
import { residenceTypeOf } from '../residence/resident-box';
import { checkoutPassenger } from './checkout-passenger';
import { asksForResidence, followPassengerTrip, type PassengerTrip } from './passenger-trip';
import { passengerTypes } from './passenger-types';
import {
  memberPassenger,
  newPassenger,
  type PassengerValues,
  storedPassenger,
} from './passenger-values';
import { Traveller } from './traveller';

/**
 * The forms of all who travel, and what ties them to each other and to the trip. They start with
 * what the booking or the member's record knows, and go back into the booking when they are left.
 */
@Injectable()
export class PassengerForms {
  private readonly translate = inject(TranslateService);
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly saved = checkoutList('passengers');

  readonly trip = followPassengerTrip();
  /** Everybody, with what the booking knows of them: each takes somebody of their own kind. */
  private readonly party = this.recognise();
  private readonly form = new FormArray<Traveller['form']>([]);
  private readonly made = signal<readonly Traveller[]>([]);
  /** Those whose forms are made by now, see `make`. */
  readonly travellers = this.made.asReadonly();
  readonly count = this.party.length;

  /** As the booking has them. */
  readonly passengers = this.saved.items;
  /** Where residents live; empty until somebody is one. */
  readonly allMunicipalities = followMunicipalities(this.trip);
  /** Whoever lives in Ceuta or Melilla has nothing to choose. */
  readonly municipalities = computed(() => {
    const { residence } = this.trip();
    const city =
      residence === DiscountOptionCode.ceuta
        ? MunicipalityCode.ceuta
        : residence === DiscountOptionCode.melilla && MunicipalityCode.melilla;
    return this.allMunicipalities().filter(({ codigo }) => !city || codigo === city);
  });

  /** Boarding passes and news of the booking come by WhatsApp. */
  readonly toggleWhatsapp = signal(this.saved.items()[0]?.notifications ?? false);

  /** The first one's nationality is everybody's. */
  readonly isOneNationality = signal(false);

  constructor() {
    this.make(1);
    this.holder.form.controls.nationality.valueChanges.subscribe((nationality) => {
      if (this.isOneNationality()) this.setOtherNationalities(nationality);
    });
    this.fillInNationality();
    this.saved.keepDraft(() =>
      this.form.dirty && this.form.length === this.count ? this.described() : undefined,
    );
  }

  /** The first one holds the booking. */
  get holder(): Traveller {
    return this.made()[0];
  }

  /** Forms for so many travellers: a slow phone makes them one after the other, as they are drawn. */
  make(count: number): void {
    while (this.form.length < Math.min(count, this.count)) {
      const traveller = this.createTraveller(this.form.length);
      this.tellRepeatedDocuments(traveller);
      this.form.push(traveller.form, { emitEvent: false });
      this.made.update((others) => [...others, traveller]);
      if (this.isOneNationality()) this.setOtherNationalities(this.holder.form.value.nationality);
    }
  }

  /** Everybody is in the booking already, with all that it asks for now. */
  isComplete(): boolean {
    const residence = residenceTypeOf(this.trip());
    const isKnown =
      this.passengers().length === this.count &&
      // Another search may ask them to live somewhere else.
      this.passengers().every(({ residenceType = null }) => residenceType === residence);
    if (!isKnown) return false;
    this.make(this.count);
    this.keepInOrder();
    return this.form.valid;
  }

  typeNameOf({ tipology }: Traveller): string {
    return this.translate.instant(passengerTypeName(tipology, this.trip().isPartnerTrip));
  }

  /** The first one whose form isn't right, and tells what is wrong in all of them. */
  findMistake(): Traveller | undefined {
    this.keepInOrder();
    if (this.form.invalid) this.form.markAllAsTouched();
    return this.travellers().find(({ form }) => form.invalid);
  }

  save(): void {
    this.saved.save(this.described());
    this.form.markAsPristine();
  }

  /** What the club knows of somebody. The number of an identity card is none of a passport. */
  asKnown<T extends Partial<PassengerValues>>(values: T): T {
    const isForPassport = values.document === DocumentTypeCode.pasaporte;
    if (isForPassport || !this.trip().isPassportOnly) return values;
    return { ...values, documentId: '', documentExpiration: '' };
  }

  toggleOneNationality(): void {
    const isOne = !this.isOneNationality();
    this.isOneNationality.set(isOne);
    this.setOtherNationalities(isOne ? this.holder.form.value.nationality : '');
  }

  private described(): readonly CheckoutPassenger[] {
    return this.travellers().map((traveller) =>
      checkoutPassenger(
        traveller.form.getRawValue(),
        { tipology: traveller.tipology, typePerson: this.typeNameOf(traveller) },
        this.trip(),
        this.toggleWhatsapp(),
      ),
    );
  }

  private recognise() {
    const stored = [...this.saved.items()];
    return passengerTypes(this.searches.nextTripPlanningActual).map((tipology) => {
      const known = stored.findIndex((passenger) => passenger.tipology === tipology);
      return { tipology, passenger: known < 0 ? undefined : stored.splice(known, 1)[0] };
    });
  }

  private createTraveller(index: number): Traveller {
    const { tipology, passenger } = this.party[index];
    const isMember = index === 0 && this.members.isLogged && !this.trip().isChange;
    const values = passenger
      ? storedPassenger(passenger)
      : isMember
        ? this.asKnown(memberPassenger(this.members.userData.userData))
        : newPassenger;
    return new Traveller(index, tipology, this.trip, values);
  }

  private keepInOrder(): void {
    for (const traveller of this.travellers()) traveller.keepInOrder();
  }

  /** Nobody knows whose number is the wrong one. The checks last as long as the forms. */
  private tellRepeatedDocuments({ form }: Traveller): void {
    const number = form.controls.documentId;
    const others = this.travellers().map((other) => other.form.controls.documentId);
    const { joined } = this.reservations.getModifyinbReservation();
    // Whoever holds the booking doesn't join it a second time.
    number.addValidators(({ value }) =>
      joined?.passengers.some(({ documentId }) => documentId && documentId === value)
        ? { dniRepe: true }
        : null,
    );
    merge(
      revalidateWith(number, others),
      ...others.map((other) => revalidateWith(other, [number])),
    ).subscribe();
  }

  private setOtherNationalities(nationality = ''): void {
    for (const { form } of this.travellers().slice(1)) {
      form.controls.nationality.setValue(nationality);
    }
  }

  /** Of a member who books for the first time on this trip. */
  private fillInNationality(): void {
    const { nacionalidad } = this.members.userData.userData;
    if (!nacionalidad || this.passengers().length || this.trip().isChange) return;
    const nationalities = toSignal(
      inject(MasterDimensionService).getNationalities().pipe(optional("the member's nationality")),
    );
    effect(() => {
      const list = nationalities();
      if (!list) return;
      // A code that the club doesn't list may still be that of a country, with a letter more.
      const country = countryOfNationality(nacionalidad, list) ?? nacionalidad.slice(0, 2);
      const isKnown = Countries.some(({ code }) => code === country);
      const { nationality } = this.holder.form.controls;
      if (isKnown && nationality.pristine) untracked(() => nationality.setValue(country));
    });
  }
}

/** Only residents tell where they live. */
function followMunicipalities(trip: Signal<PassengerTrip>): Signal<readonly Municipality[]> {
  const service = inject(MunicipalitiesService);
  return requiredList(
    toObservable(computed(() => asksForResidence(trip()))).pipe(
      switchMap((isAsked) => (isAsked ? service.getMunicipalities() : EMPTY)),
    ),
  );
}
