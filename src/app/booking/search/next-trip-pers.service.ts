import { computed, inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, distinctUntilChanged, map, type Observable } from 'rxjs';
import { DeviceService } from '../../core/device/device.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { type ChangeOption, TripType } from '../codes/trip-codes';
import type { NextTripSummary } from './next-trip-summary';
import type { PlanningRequest } from './planning-request';
import type { VehicleSelection } from './vehicle-selection';

/** Everything that was searched for, as it stood at one moment. */
export interface TripSearch {
  readonly nextTrip: NextTripSummary;
  readonly vehicle: VehicleSelection;
  readonly tripType: TripType | null;
  readonly planning: PlanningRequest;
}

/** What one choice changes: the fields of each record, or the record in whole. */
interface TripSearchChange {
  readonly nextTrip?: Partial<NextTripSummary>;
  readonly vehicle?: VehicleSelection;
  readonly tripType?: TripType | null;
  readonly planning?: Partial<PlanningRequest>;
}

export interface SubsidizedRoute {
  /** A public-interest line. */
  readonly isSubsidized: boolean;
  /** A subsidised crossing was chosen on it. */
  readonly selected: boolean;
}

const notSubsidized: SubsidizedRoute = { isSubsidized: false, selected: false };

/** What the traveller searches for, and a few choices that later pages need. */
@Service()
export class NextTripPersService {
  private readonly device = inject(DeviceService);

  /** Kind of trip of a new search. */
  readonly typeTrip = TripType.idaVuelta;

  private readonly state = new BehaviorSubject<TripSearch>(this.createSearch());

  readonly search$ = this.state.asObservable();
  readonly nextTrip$ = this.follow((search) => search.nextTrip);
  readonly nextTripVehicle$ = this.follow((search) => search.vehicle);
  readonly tripActualSelection$ = this.follow((search) => search.tripType);
  readonly nextTripPlanning$ = this.follow((search) => search.planning);

  // Asked for at any moment, by templates too: as signals they never show an old answer.
  private readonly changeOption = signal<ChangeOption | null>(null);
  private readonly backPassGuard = signal(false);
  private readonly residentDiscount = signal<string | null>(null);
  private readonly subsidizedRoute = signal(notSubsidized);
  readonly search = toSignal(this.search$, { requireSync: true });
  readonly nextTrip = computed(() => this.search().nextTrip);
  readonly planning = computed(() => this.search().planning);
  readonly vehicle = computed(() => this.search().vehicle);
  /** The searched day has passed since it was chosen. */
  readonly isDayOver = computed(() => DateUtils.isOver(this.planning().fechaIda));
  /** Name of the resident discount, as shown. */
  readonly getNameResidentDiscount = this.residentDiscount.asReadonly();
  readonly getSubsidizedRoute = this.subsidizedRoute.asReadonly();
  /** The saved vehicle that the search was made with: the checkout fills it in. */
  readonly getAutocompleteVehicle = computed(() => this.vehicle().saved ?? null);

  get nextTripActual(): NextTripSummary {
    return this.state.value.nextTrip;
  }

  get nextTripActualVehicle(): VehicleSelection {
    return this.state.value.vehicle;
  }

  get tripActualSelectionActual(): TripType | null {
    return this.state.value.tripType;
  }

  /** There and back, each on a day that is chosen. */
  get isTwoWay(): boolean {
    return this.state.value.tripType === TripType.idaVuelta;
  }

  get nextTripPlanningActual(): PlanningRequest {
    return this.state.value.planning;
  }

  /** The criteria of a new search. */
  get nextTripDataPlanning(): PlanningRequest {
    return createDefaultPlanning();
  }

  get optionSelectedToChangeActual(): ChangeOption | null {
    return this.changeOption();
  }

  get confirmBackPassGuardActual(): boolean {
    return this.backPassGuard();
  }

  /** To put the search back later as it is now. */
  get searchActual(): TripSearch {
    return this.state.value;
  }

  setSearch(search: TripSearch): void {
    const planning = { ...search.planning, sistema: this.device.deviceType };
    this.state.next({ ...search, planning });
  }

  /** What belongs together changes at once. */
  updateSearch({ nextTrip, planning, ...change }: TripSearchChange): void {
    const search = this.state.value;
    this.change({
      ...change,
      nextTrip: { ...search.nextTrip, ...nextTrip },
      planning: { ...search.planning, ...planning, sistema: this.device.deviceType },
    });
  }

  setNextTripPersistence(nextTrip: NextTripSummary): void {
    this.change({ nextTrip });
  }

  updateNextTrip(change: Partial<NextTripSummary>): void {
    this.change({ nextTrip: { ...this.nextTripActual, ...change } });
  }

  setNextTripPersistenceVehicle(vehicle: VehicleSelection): void {
    this.change({ vehicle });
  }

  setTripActualSelection(tripType: TripType | null): void {
    this.change({ tripType });
  }

  setNextTripPlanningPersistence(planning: PlanningRequest): void {
    this.change({ planning: { ...planning, sistema: this.device.deviceType } });
  }

  updateNextTripPlanning(change: Partial<PlanningRequest>): void {
    this.setNextTripPlanningPersistence({ ...this.nextTripPlanningActual, ...change });
  }

  /** The travellers' benefit stands in the criteria and in the summary: here they stay one. */
  setBenefit(bonusCode: string, description: string): void {
    this.updateSearch({
      nextTrip: { bonus: description, bonusCode },
      planning: { bonus: bonusCode, bonusCode },
    });
  }

  resetPromoCodes(): void {
    this.updateNextTripPlanning({ promoCode: '', promoCodeValue: '' });
  }

  setOptionSelectedToChange(option: ChangeOption | null): void {
    this.changeOption.set(option);
  }

  /** Lets the traveller come back to the pages after the search, though none is under way. */
  setConfirmBackPassGuard(isOpen: boolean): void {
    this.backPassGuard.set(isOpen);
  }

  setNameResidentDiscount(name: string | null): void {
    this.residentDiscount.set(name);
  }

  setSubsidizedRoute(route: SubsidizedRoute): void {
    this.subsidizedRoute.set(route);
  }

  /** Forgets the search before a stored booking takes its place: no kind of trip, no vehicles. */
  clearData(): void {
    this.residentDiscount.set(null);
    this.state.next({ ...this.createSearch(), vehicle: {}, tripType: null });
  }

  /** As when the app starts. */
  reset(): void {
    this.changeOption.set(null);
    this.backPassGuard.set(false);
    this.residentDiscount.set(null);
    this.subsidizedRoute.set(notSubsidized);
    this.state.next(this.createSearch());
  }

  private createSearch(): TripSearch {
    return {
      nextTrip: {},
      vehicle: { counter: 0 },
      tripType: this.typeTrip,
      planning: createDefaultPlanning(),
    };
  }

  private change(change: Partial<TripSearch>): void {
    this.state.next({ ...this.state.value, ...change });
  }

  private follow<Part>(pick: (search: TripSearch) => Part): Observable<Part> {
    return this.state.pipe(map(pick), distinctUntilChanged());
  }
}

function createDefaultPlanning(): PlanningRequest {
  return {
    tipoViaje: TripType.idaVuelta,
    promoCode: '',
    promoCodeValue: '',
    codigoOrigen: '',
    codigoDestino: '',
    fechaIda: '',
    fechaVuelta: '',
    adultos: '1',
    menores: '0',
    bebes: '0',
    vehiculo: '',
    numVehiculos: 0,
    marca: '',
    modelo: '',
    alturaVehiculo: 'N',
    longitudVehiculo: '0',
    remolque: '',
    mascotasPequenas: '',
    mascotasGrandes: '',
    bonus: '',
    residencia: '',
    isStarted: false,
    nombreVehiculo: '',
  };
}
