/*
 * Checks fares and totals by running the app's booking services against the sandbox. Each test
 * starts with a new app, a stopped clock and the shared search, which plan sends with the changes
 * of one call. The first test compares single fares; the second fills the app's stores step by
 * step, turns them into a booking request and compares the sandbox's answer with the app's own
 * total.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../sandbox/sandbox.ts';
import { MapperService } from '../app/booking/bookings/mapper.service';
import { ReservationService } from '../app/booking/bookings/reservation.service';
import { ImproveExperienceService } from '../app/booking/extras/improve-experience.service';
import type { PlanningDay } from '../app/booking/planning/planning-day';
import { PlanningService } from '../app/booking/planning/planning.service';
import type { Rate } from '../app/booking/reservation/rate';
import type { CheckoutPassenger } from '../app/booking/reservation/reservation';
import { ReservationPersService } from '../app/booking/reservation/reservation-pers.service';
import { insurancePrice } from '../app/booking/reservation/reservation-totals';
import { NextTripPersService } from '../app/booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../app/booking/search/planning-request';
import { startCore } from './core';
import { startSandbox } from './sandbox';

let sandbox: Sandbox;
let search: PlanningRequest;

beforeEach(async () => {
  sandbox = startSandbox();
  // Stopped before the app starts, nine days ahead of the trip out, so that the dates below stay
  // in the future on whatever day the test runs.
  sandbox.world.stoppedAt = new Date('2027-03-01T09:00:00Z');
  await startCore(provideTranslateService({ lang: 'es' }));
  search = {
    ...TestBed.inject(NextTripPersService).nextTripDataPlanning,
    codigoOrigen: 'DEN',
    codigoDestino: 'NIB',
    fechaIda: '10/03/2027',
    fechaVuelta: '13/03/2027',
    adultos: '2',
    residencia: 'P',
    bonus: 'N',
  };
});

/**
 * Reads search when called, so a test that replaces it gets its own. The change holds for this
 * call only.
 */
const plan = (change: Partial<PlanningRequest> = {}): Promise<readonly PlanningDay[]> =>
  firstValueFrom(TestBed.inject(PlanningService).getPlanning({ ...search, ...change }, false));

const firstRate = ([day]: readonly PlanningDay[]): Rate =>
  day.travel.trayectos[0].acomodaciones[0].tarifas[0];

it('a fare follows who and what travels', async () => {
  // Asked twice: the comparisons below mean something only if the same search gives the same fare.
  const visitors = firstRate(await plan());
  expect(firstRate(await plan())).toEqual(visitors);

  const price = async (change: Partial<PlanningRequest>) =>
    firstRate(await plan(change)).importeTarifa;
  // The trailer and the promotion are measured against the fare with the car, so that the car's
  // own surcharge doesn't hide their effect.
  const car = { vehiculo: 'T1', numVehiculos: 1 };
  const withCar = await price(car);
  expect(withCar).toBeGreaterThan(visitors.importeTarifa);
  expect(await price({ ...car, remolque: 'R1' })).toBeGreaterThan(withCar);
  expect(await price({ ...car, promoCode: '#TEA' })).toBeLessThan(withCar);
  expect(await price({ mascotasPequenas: '1' })).toBeGreaterThan(visitors.importeTarifa);
  // A stored booking has its pets among the extras.
  expect(await price({ mascotasPequenas: '1', codFlexibilidad: 'F2' })).toBe(
    visitors.importeTarifa,
  );
  expect(await price({ residencia: 'R' })).toBeLessThan(visitors.importeTarifa);
  expect(await price({ bonus: '1' })).toBeLessThan(visitors.importeTarifa);
});

it('the total of the app is what the company asks for, to the cent, whatever was added', async () => {
  search = {
    ...search,
    menores: '1',
    residencia: 'R',
    vehiculo: 'T3',
    numVehiculos: 1,
    remolque: 'R2',
    mascotasPequenas: '1',
  };
  const store = TestBed.inject(ReservationPersService);
  const trips = TestBed.inject(NextTripPersService);
  trips.updateNextTripPlanning(search);

  const days = await plan();
  // The first day is the way out, the second the way back.
  const chosen = { ida: days[0].travel.trayectos[2], vuelta: days[1].travel.trayectos[1] };
  store.setDataRateSelected(chosen.ida.acomodaciones[1], 'ida', chosen.ida);
  store.setDataRateSelected(chosen.vuelta.acomodaciones[0], 'vuelta', chosen.vuelta);

  const offer = await firstValueFrom(
    TestBed.inject(ImproveExperienceService).getAdditionalServices(),
  );
  // Each extra is stored with its own leg, so the two offers are gone through apart.
  for (const [leg, offered] of [
    ['ida', offer.goServices],
    ['vuelta', offer.returnServices],
  ] as const) {
    // One of each. What goes to cleaner fuel is for the traveller to say.
    for (const additionalService of offered.filter(({ clase }) => clase !== 'CVGNL')) {
      store.setAddAdditionalService({ additionalService }, leg);
    }
  }
  // Worked out from the reservation as it stands here, with rates and extras already in.
  store.setTravelInsurance(insurancePrice(store.reservationTripActual));

  const traveller = {
    ...{ name: 'Eva', lastName: 'Roca', secondLastName: '', sex: 'M', nationality: 'ES' },
    ...{ documentType: 'D', documentId: '45678901G', documentExpiration: '' },
    ...{ birthday: '07/03/1988', prefixPhone: '34', phone: '600200300', email: '' },
  };
  // Two A and one M match the two adults and one minor of the search.
  store.setAddPassenger(
    ['A', 'A', 'M'].map((tipology) => ({ ...traveller, tipology }) as CheckoutPassenger),
    'ida',
  );
  const vehicle = {
    typeVehicle: { nameVehicle: 'SEAT IBIZA', codeVehicle: 'T3' },
    ...{
      vehicleRegistration: '1234BCD',
      trailerRegistration: 'R5678BCD',
      trailerBrand: 'COMANCHE',
    },
  };
  store.setAddVehicles([vehicle], 'ida');
  trips.setTripActualSelection('ida-vuelta');
  // Takes no arguments: the request is made from what the stores hold, so the choices above have
  // to be set before.
  const request = await TestBed.inject(MapperService).getBookingRequest();
  const answer = await firstValueFrom(TestBed.inject(ReservationService).reservation(request));
  // Checked first, so that a refused booking fails with its error text and not as a wrong sum. The
  // toBe below then allows no difference, not even a cent.
  expect(answer).toMatchObject({ descripcionError: null });
  expect(answer.importePendiente).toBe(store.reservationTotalActual);
});
