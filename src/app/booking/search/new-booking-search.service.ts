import { computed, inject, Service } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import type { CustomerDataItem, SavedVehicle } from '../../core/club/customer-data';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { BenefitCode } from '../codes/benefit-codes';
import { type TripLeg, TripType } from '../codes/trip-codes';
import { VehicleHeightCode, VehicleKind, VehicleLength } from '../codes/vehicle-codes';
import { vehicleKindOfCode, VehicleKinds } from '../codes/vehicle-kinds';
import type { RouteEntry } from '../planning/route-entry';
import {
  benefitsOffered,
  countPets,
  isVehicleOffered,
  maxPassengers,
  maxVehicles,
} from '../rules/party';
import { getPortDescription } from '../rules/port-names';
import { getNodeByCode } from '../rules/port-nodes';
import { residenceOnRoute } from '../rules/residence';
import { allowsOpenReturn, isPartnerTrip } from '../rules/routes';
import { travelDatesText } from '../rules/travel-dates';
import { NextTripPersService } from './next-trip-pers.service';
import type { NextTripSummary } from './next-trip-summary';

/** A route of the catalogue, or as much of one as a link tells. */
type ChosenRoute = Omit<RouteEntry, 'entity' | 'veldrun'>;

/** The young and the old are told apart by the partner operator only. */
export interface PassengerCounts {
  readonly nAdults: number;
  readonly nChildren: number;
  readonly nBabies: number;
  readonly nYoung: number;
  readonly nOldsen: number;
}

/** A vehicle of the search, with as much about it as the traveller was asked. */
export interface SearchVehicle {
  readonly kind: VehicleKind;
  /** The type it is priced by, where the kind doesn't say it: a car's depends on model, box and rack. */
  readonly code?: string;
  readonly amount?: number;
  readonly mark?: string;
  readonly model?: string;
  readonly height?: string;
  /** In centimetres. */
  readonly length?: string;
  /** Class of the trailer; on partner trips the length of car and trailer in centimetres. */
  readonly trailer?: string;
  readonly bikeRack?: string;
  /** The member's saved vehicle, when it is one. */
  readonly saved?: CustomerDataItem<SavedVehicle>;
}

/**
 * The choices that make up a search. Each writes the criteria, the texts that tell them and what
 * follows for the rest, so the search can be sent as it stands at any moment.
 */
@Service()
export class NewBookingSearchService {
  private readonly searches = inject(NextTripPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly translate = inject(TranslateService);

  private readonly planning = this.searches.planning;
  private readonly isPartnerTrip = toSignal(this.bookings.isVeldrun$, { requireSync: true });

  /** Whether the date of the way back may be left open on the chosen route. */
  readonly allowsOpenReturn = computed(() => {
    const { codigoOrigen, codigoDestino } = this.planning();
    return !this.isPartnerTrip() && allowsOpenReturn(codigoOrigen, codigoDestino);
  });

  constructor() {
    this.translate.onLangChange
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.searches.updateNextTrip(this.describe()));
  }

  /** The route between two ports, for whoever hasn't got it from the catalogue. */
  choosePorts(from: string, to: string): void {
    const nameOf = (port: string) => getPortDescription(port, (key) => this.translate.instant(key));
    this.chooseRoute(
      {
        origen: nameOf(from),
        destino: nameOf(to),
        codigoOrigen: getNodeByCode(from),
        codigoDestino: getNodeByCode(to),
        puertoOrigen: from,
        puertoDestino: to,
      },
      isPartnerTrip(from, to),
    );
  }

  /** Days and pets belonged to the route before; the rest stays as far as this one takes it. */
  chooseRoute(route: ChosenRoute, isPartnerTrip: boolean): void {
    const isOtherOperator = isPartnerTrip !== this.bookings.isVeldrun;
    this.bookings.setIsVeldrun(isPartnerTrip);
    const { codigoOrigen, codigoDestino, puertoOrigen, puertoDestino } = route;
    const before = this.searches.nextTripPlanningActual;
    const residencia = isOtherOperator
      ? ''
      : residenceOnRoute(
          before.residencia,
          [before.codigoOrigen, before.codigoDestino],
          [codigoOrigen, codigoDestino],
          isPartnerTrip,
        );
    if (!residencia) this.searches.setNameResidentDiscount(null);
    this.searches.updateSearch({
      nextTrip: { from: route.origen, to: route.destino },
      planning: {
        codigoOrigen,
        codigoDestino,
        puertoOrigen,
        puertoDestino,
        residencia,
        isStarted: true,
      },
    });

    const { planning, tripType } = this.searches.searchActual;
    const wanted = tripType ?? planning.tipoViaje;
    const isRefused = wanted === TripType.vueltaAbierta && !this.allowsOpenReturn();
    this.chooseTripType(isRefused ? TripType.idaVuelta : wanted);
    this.choosePets(0, 0);
    if (isOtherOperator) this.forgetOtherOperator();

    const { kind } = vehicleKindOfCode(planning.vehiculo);
    if (!isVehicleOffered(kind, codigoOrigen, codigoDestino, isPartnerTrip)) this.removeVehicle();
    const benefits = benefitsOffered(codigoOrigen, codigoDestino, isPartnerTrip);
    if (planning.bonusCode && !benefits.some(({ value }) => value === planning.bonusCode)) {
      this.searches.setBenefit(BenefitCode.noBenefits, '');
    }
  }

  /** Each kind of trip has days of its own, to be chosen anew. */
  chooseTripType(tripType: TripType): void {
    this.searches.updateSearch({
      tripType,
      nextTrip: { date: '', dates: [] },
      planning: { tipoViaje: tripType, fechaIda: '', fechaVuelta: '' },
    });
  }

  /** Each day `YYYY-MM-DD`. */
  chooseDates(going: string, back?: string): void {
    const dates = back ? [going, back] : [going];
    const [fechaIda, fechaVuelta = ''] = dates.map(
      (day) => DateUtils.toFormat(day, 'DD/MM/YYYY') ?? '',
    );
    this.searches.updateSearch({
      nextTrip: { dates, date: this.datesText(dates), calendar3DaysCheck: false },
      planning: { fechaIda, fechaVuelta },
    });
  }

  /** Another day for one leg: `DD/MM/YYYY`. */
  chooseDay(leg: TripLeg, day: string): void {
    const { fechaIda, fechaVuelta } = this.searches.nextTripPlanningActual;
    const days = { ida: fechaIda, vuelta: fechaVuelta, [leg]: day };
    const [going, back] = [days.ida, days.vuelta].map(
      (one) => DateUtils.parseDateAltaFormat(one) ?? '',
    );
    this.chooseDates(going, back);
  }

  /** One adult before anything else was said. */
  get passengers(): PassengerCounts {
    const { adultos, menores, bebes, jovenes, mayores } = this.searches.nextTripPlanningActual;
    return {
      nAdults: Number(adultos),
      nChildren: Number(menores),
      nBabies: Number(bebes),
      nYoung: Number(jovenes ?? 0),
      nOldsen: Number(mayores ?? 0),
    };
  }

  choosePassengers(passengers: PassengerCounts): void {
    this.searches.updateSearch({
      nextTrip: { passenger: this.passengersText(passengers) },
      planning: {
        adultos: String(passengers.nAdults),
        menores: String(passengers.nChildren),
        bebes: String(passengers.nBabies),
        jovenes: String(passengers.nYoung),
        mayores: String(passengers.nOldsen),
        mayores60: this.searches.nextTripPlanningActual.mayores60 ?? '0',
      },
    });

    // More bicycles than people to ride them can't be chosen: the others stay at home.
    const { vehicle } = this;
    const most = maxVehicles(vehicle.kind, passengers.nAdults, passengers.nChildren);
    if (Number(vehicle.amount) > most) this.chooseVehicle({ ...vehicle, amount: most });
  }

  /** As it was chosen; of the kind "no_vehicle" when there is none. */
  get vehicle(): SearchVehicle {
    const { planning, vehicle } = this.searches.searchActual;
    const { vehiculo, bikeRack } = planning;
    return {
      kind: vehiculo ? vehicleKindOfCode(vehiculo).kind : VehicleKind.noVehicle,
      code: vehiculo,
      amount: planning.numVehiculos,
      mark: planning.marca,
      model: planning.modelo,
      height: planning.alturaVehiculo,
      length: bikeRack ? undefined : planning.longitudVehiculo,
      trailer: planning.remolque,
      bikeRack,
      saved: vehicle.saved,
    };
  }

  /** Takes the place of the vehicle chosen before, with all that was said about that one. */
  chooseVehicle(vehicle: SearchVehicle): void {
    const { kind, amount = 1, mark = '', model = '', trailer = '', bikeRack, saved } = vehicle;
    const code = vehicle.code || VehicleKinds.find((entry) => entry.kind === kind)?.code || '';
    this.searches.updateSearch({
      vehicle: { counter: amount, typeVehicle: kind, saved },
      nextTrip: { vehicle: this.vehicleText(code, amount) },
      planning: {
        vehiculo: code,
        numVehiculos: amount,
        marca: mark,
        modelo: model,
        nombreVehiculo: model || mark,
        alturaVehiculo: vehicle.height || VehicleHeightCode.codeN,
        // The server is told of a rack in the place of the length.
        longitudVehiculo: bikeRack || vehicle.length || VehicleLength.zero,
        remolque: trailer,
        bikeRack,
        dataId: saved && String(saved.dataId),
      },
    });
  }

  removeVehicle(): void {
    this.chooseVehicle({ kind: VehicleKind.noVehicle, amount: 0 });
  }

  choosePets(small: number, big: number): void {
    this.searches.updateSearch({
      nextTrip: { pet: this.petsText(small + big) },
      planning: {
        mascotasPequenas: String(small),
        mascotasGrandes: String(big),
      },
    });
  }

  /** The partner operator asks for other ages and other measures, and takes fewer people. */
  private forgetOtherOperator(): void {
    const { nextTrip, planning } = this.searches.searchActual;
    const { kind } = vehicleKindOfCode(planning.vehiculo);
    if (kind === VehicleKind.car || kind === VehicleKind.caravan) this.removeVehicle();

    if (!nextTrip.passenger) return;
    const party = this.passengers;
    const isTooMany = partySize(party) > maxPassengers(this.bookings.isVeldrun);
    const nAdults = isTooMany ? 1 : party.nAdults + party.nYoung + party.nOldsen;
    const minors = isTooMany ? { nChildren: 0, nBabies: 0 } : party;
    this.choosePassengers({ ...minors, nAdults, nYoung: 0, nOldsen: 0 });
  }

  /** All texts anew, for another language. Discounts keep theirs: two of them share one code. */
  private describe(): Partial<NextTripSummary> {
    const { nextTrip, planning } = this.searches.searchActual;
    const { dates, passenger } = nextTrip;
    return {
      date: dates?.length ? this.datesText(dates) : nextTrip.date,
      passenger: passenger && this.passengersText(this.passengers),
      vehicle: this.vehicleText(planning.vehiculo, planning.numVehiculos),
      pet: this.petsText(countPets(planning)),
    };
  }

  private datesText(dates: readonly (string | null)[]): string {
    return travelDatesText(dates, currentLanguage(this.translate));
  }

  private passengersText(passengers: PassengerCounts): string {
    return this.countText(partySize(passengers), 'NEXT_TRIP.PASSENGER');
  }

  private vehicleText(code: string, amount: number): string {
    const { kind, text } = vehicleKindOfCode(code);
    const isLarge = kind === VehicleKind.caravan && this.bookings.isVeldrun;
    return this.countText(amount, isLarge ? 'VEHICLE.BIG_VEHICLE' : text);
  }

  private petsText(pets: number): string {
    return this.countText(pets, 'NEXT_TRIP.PETS');
  }

  private countText(count: number, key: string): string {
    return count ? `${count} ${this.translate.instant(key)}` : '';
  }
}

export const partySize = ({ nAdults, nChildren, nBabies, nYoung, nOldsen }: PassengerCounts) =>
  nAdults + nChildren + nBabies + nYoung + nOldsen;
