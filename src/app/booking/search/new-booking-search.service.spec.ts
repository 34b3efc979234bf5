import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { NewBookingSearchService, type SearchVehicle } from './new-booking-search.service';
import { NextTripPersService } from './next-trip-pers.service';

describe('a search', () => {
  let search: NewBookingSearchService;
  let searches: NextTripPersService;

  beforeEach(async () => {
    startSandbox();
    await startCore(provideTranslateService({ lang: 'es' }));
    const translate = TestBed.inject(TranslateService);
    translate.setTranslation('es', {
      NEXT_TRIP: { PASSENGER: 'Pasajero(s)' },
      VEHICLE: { CARS: 'Coche(s)' },
    });
    translate.setTranslation('en', {
      NEXT_TRIP: { PASSENGER: 'Passenger(s)' },
      VEHICLE: { CARS: 'Car(s)' },
    });
    search = TestBed.inject(NewBookingSearchService);
    searches = TestBed.inject(NextTripPersService);
  });

  it('reads right in another language', () => {
    const texts = () => {
      const { date, passenger, vehicle } = searches.nextTripActual;
      return [date, passenger, vehicle];
    };
    // A Tuesday in March: Spanish shortens both to "mar".
    search.chooseDates('2027-03-02', '2027-03-08');
    search.choosePassengers({ nAdults: 2, nChildren: 1, nBabies: 0, nYoung: 0, nOldsen: 0 });
    search.chooseVehicle({ kind: 'car' });
    expect(texts()).toEqual(['mar. 02 mar - lun. 08 mar', '3 Pasajero(s)', '1 Coche(s)']);

    TestBed.inject(TranslateService).use('en');
    expect(texts()).toEqual(['Tue 02 Mar - Mon 08 Mar', '3 Passenger(s)', '1 Car(s)']);
    TestBed.inject(TranslateService).use('ca');
    expect(texts()[0]).toBe('dt. 02 març - dl. 08 març');
  });

  describe('for another route', () => {
    const chooseRoute = (codigoOrigen: string, codigoDestino: string, isPartnerTrip = false) => {
      const ends = { origen: 'Here', destino: 'There', puertoOrigen: '', puertoDestino: '' };
      search.chooseRoute({ ...ends, codigoOrigen, codigoDestino }, isPartnerTrip);
      return searches.nextTripPlanningActual;
    };

    it('keeps the travellers, but neither days nor pets', () => {
      search.choosePassengers({ nAdults: 2, nChildren: 1, nBabies: 0, nYoung: 0, nOldsen: 0 });
      search.chooseDates('2027-03-02', '2027-03-08');
      search.choosePets(1, 1);
      expect(chooseRoute('NIB', 'NFO')).toMatchObject({
        adultos: '2',
        menores: '1',
        fechaIda: '',
        fechaVuelta: '',
        mascotasPequenas: '0',
        mascotasGrandes: '0',
      });
      expect(searches.nextTripActual).toMatchObject({
        from: 'Here',
        to: 'There',
        date: '',
        pet: '',
      });
    });

    it.each([
      ['an electric car', 'ecar', 'NIB', 'NFO', 'T0'],
      ['an electric car', 'ecar', 'NBA', 'NMA', ''],
      ['an electric scooter', 'e_bike', 'NBA', 'NMA', 'PE'],
    ] as const)('takes %s only where it travels (%s, %s-%s)', (_name, kind, from, to, left) => {
      search.chooseVehicle({ kind });
      const { vehiculo, numVehiculos } = chooseRoute(from, to);
      expect([vehiculo, numVehiculos]).toEqual([left, left ? 1 : 0]);
      expect(searches.nextTripActualVehicle.counter).toBe(left ? 1 : 0);
    });

    it.each([
      ['within Spain', 'NBA', 'NMA', '1'],
      ['abroad', 'ALM', 'NAD', 'N'],
    ])('keeps the discount %s: %s-%s', (_where, from, to, left) => {
      searches.setBenefit('1', 'Large family');
      expect(chooseRoute(from, to)).toMatchObject({ bonus: left, bonusCode: left });
      expect(searches.nextTripActual.bonus).toBe(left === 'N' ? '' : 'Large family');
    });

    it('has a fixed return where it may not be left open', () => {
      search.chooseTripType('vuelta-abierta');
      expect(chooseRoute('DEN', 'NFO').tipoViaje).toBe('vuelta-abierta');
      expect(chooseRoute('NBA', 'NFO').tipoViaje).toBe('ida-vuelta');
    });

    it('counts and measures as its operator does', () => {
      chooseRoute('HUV', 'LPA', true);
      search.choosePassengers({ nAdults: 0, nChildren: 1, nBabies: 0, nYoung: 2, nOldsen: 1 });
      search.chooseVehicle({ kind: 'car', trailer: '600' });
      expect(chooseRoute('NIB', 'NFO')).toMatchObject({
        adultos: '3',
        jovenes: '0',
        mayores: '0',
        menores: '1',
        vehiculo: '',
        remolque: '',
      });
    });
  });

  it.each<SearchVehicle>([
    { kind: 'car', code: 'T1', mark: 'SEAT', model: 'IBIZA' },
    { kind: 'car', code: 'T2', mark: 'SEAT', model: 'IBIZA', bikeRack: '0', trailer: 'R3' },
    { kind: 'caravan', length: '800', height: 'Y' },
    { kind: 'bike', amount: 3 },
    { kind: 'no_vehicle', amount: 0 },
  ])('gives a vehicle back as it was chosen: %o', (vehicle) => {
    search.chooseVehicle(vehicle);
    const asked = searches.nextTripPlanningActual;
    expect(search.vehicle.bikeRack).toBe(vehicle.bikeRack);
    search.chooseVehicle(search.vehicle);
    expect(searches.nextTripPlanningActual).toEqual(asked);
  });

  it('takes no more bicycles than people who ride them', () => {
    const choosePassengers = (nAdults: number, nChildren: number) =>
      search.choosePassengers({ nAdults, nChildren, nBabies: 1, nYoung: 0, nOldsen: 0 });
    choosePassengers(2, 1);
    search.chooseVehicle({ kind: 'bike', amount: 3 });
    choosePassengers(1, 1);
    expect(searches.nextTripPlanningActual.numVehiculos).toBe(2);
    choosePassengers(2, 1);
    expect(searches.nextTripPlanningActual.numVehiculos).toBe(2);
  });

  it('forgets all about a vehicle with the next one', () => {
    const { planning } = searches.searchActual;
    search.chooseVehicle({
      kind: 'car',
      code: 'T2',
      mark: 'SEAT',
      model: 'IBIZA',
      height: 'S',
      trailer: 'R3',
      bikeRack: '1',
    });
    expect(searches.nextTripPlanningActual).toMatchObject({
      vehiculo: 'T2',
      longitudVehiculo: '1',
      remolque: 'R3',
    });
    search.removeVehicle();
    expect(JSON.parse(JSON.stringify(searches.nextTripPlanningActual))).toEqual({
      ...planning,
      sistema: 'XMLA2',
    });
  });
});
