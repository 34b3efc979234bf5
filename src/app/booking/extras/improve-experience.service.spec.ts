import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { anOffer, aRate, aSailing, aService } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { ImproveExperienceService } from './improve-experience.service';

let sandbox: Sandbox;
let search: NextTripPersService;
let reservations: ReservationPersService;
let extras: ImproveExperienceService;

beforeEach(async () => {
  sandbox = startSandbox();
  await startCore(provideTranslateService({ lang: 'en' }));
  search = TestBed.inject(NextTripPersService);
  reservations = TestBed.inject(ReservationPersService);
  extras = TestBed.inject(ImproveExperienceService);
  search.setTripActualSelection('ida');
});

const offer = () => firstValueFrom(extras.getAdditionalServices());
const out = aSailing({ fechaSalida: '10/03/2027', horaSalida: '21:00' });
const back = aSailing({
  fechaSalida: '12/03/2027',
  horaSalida: '16:00',
  puertoOrigen: 'IBZ',
  puertoDestino: 'DEN',
});
const toFormentera = aSailing({
  fechaSalida: '10/03/2027',
  horaSalida: '17:30',
  puertoOrigen: 'IBZ',
  puertoDestino: 'FOR',
});

describe('the extras on offer', () => {
  it('are those of both legs, but parking is for the way out', async () => {
    search.setTripActualSelection('ida-vuelta');
    reservations.setDataRateSelected(anOffer(), 'ida', back);
    reservations.setDataRateSelected(anOffer(), 'vuelta', out);

    const { goServices, returnServices, ...blocks } = await offer();
    expect(goServices.find(({ clase }) => clase === 'COMAM')?.precio).toBe(9);
    expect(returnServices.some(({ clase }) => clase === 'PARKD')).toBe(true);
    expect(blocks).toEqual({
      isVeldrun: false,
      hasFood: true,
      hasAccommodations: true,
      hasPets: true,
      hasParking: false,
      hasLateLanding: true,
      hasBulkyLuggage: false,
      hasPiramids: false,
    });
  });

  it('of a one-way trip take one question', async () => {
    reservations.setDataRateSelected(anOffer(), 'ida', out);
    expect((await offer()).returnServices).toEqual([]);
    expect(sandbox.world.requests).toHaveLength(1);
  });

  it.each([
    ['no baby in an outside cabin', 0, 'C4E', false],
    ['a baby in a seat', 1, 'CALMIRA', false],
    ['a baby in an outside cabin', 1, 'C4E', true],
  ])('hold a cot for %s: %s', async (_who, babies, codAcomodacion, expected) => {
    search.updateNextTripPlanning({ bebes: String(babies) });
    reservations.setDataRateSelected(anOffer({ codAcomodacion }), 'ida', out);
    const { goServices } = await offer();
    expect(goServices.some(({ clase }) => clase === 'SCUNA')).toBe(expected);
  });

  it('let travellers add to cleaner fuel once, for nothing until they say how much', async () => {
    search.setTripActualSelection('ida-vuelta');
    reservations.setDataRateSelected(anOffer(), 'ida', out);
    reservations.setDataRateSelected(anOffer(), 'vuelta', back);
    await offer();
    await offer();
    const { ida, vuelta } = reservations.reservationTripActual;
    expect(ida.extra.additionalService).toEqual([]);
    expect(vuelta.extra.additionalService).toMatchObject([{ clase: 'CVGNL' }]);
    expect(reservations.reservationTotalActual).toBe(0);
  });

  it('bring what was chosen before into step, at the agreed price', async () => {
    reservations.setDataRateSelected(anOffer(), 'ida', out);
    const meal = aService({ clase: 'COMAM', precio: 7, fecha: '01/01/2027' });
    reservations.setAddAdditionalService({ additionalService: meal }, 'ida');
    await offer();
    const [unit] = reservations.reservationTripActual.ida.extra.additionalService;
    expect(unit).toMatchObject({ fecha: '10/03/2027', hora: '21:00', precio: 7 });
  });
});

describe('the searched pets', () => {
  const pets = () => {
    const { mascotasPequenas, mascotasGrandes } = search.nextTripPlanningActual;
    return [mascotasPequenas, mascotasGrandes, search.nextTripActual.pet];
  };
  beforeEach(() => search.updateNextTripPlanning({ mascotasPequenas: '2', mascotasGrandes: '1' }));

  it('stay as far as the crossings have places for them', async () => {
    reservations.setDataRateSelected(anOffer(), 'ida', out);
    await offer();
    expect(pets()).toEqual(['2', '1', '3 NEXT_TRIP.PETS']);

    const bigOnly = [aService({ categoria: 'Servicio Mascotas', clase: 'G' })];
    sandbox.world.interruptions.push({ path: 'serviciosAdicionales', body: bigOnly });
    await offer();
    expect(pets()).toEqual(['0', '1', '1 NEXT_TRIP.PETS']);
  });

  it('are dropped where nothing is sold at all', async () => {
    const fullFare = anOffer({ tarifas: [aRate({ codFlexibilidad: 'F0' })] });
    reservations.setDataRateSelected(fullFare, 'ida', toFormentera);
    await offer();
    expect(pets()).toEqual(['0', '0', '']);
  });
});

it('a more flexible fare is sold for all chosen legs or none', () => {
  const fares = (...codes: string[]) =>
    anOffer({ tarifas: codes.map((codFlexibilidad) => aRate({ codFlexibilidad })) });
  reservations.setDataRateSelected(fares('F2', 'F1'), 'ida', out);
  expect(extras.existsImproveRate()).toBe(true);
  reservations.setDataRateSelected(fares('F0', 'F1', 'F2'), 'vuelta', back);
  expect(extras.existsImproveRate()).toBe(false);
  reservations.setDataRateSelected(fares('F1', 'F0'), 'vuelta', back);
  expect(extras.existsImproveRate()).toBe(true);
});

it('a resident discount that nobody has chosen has a name, but is still asked for', () => {
  search.updateNextTripPlanning({ residencia: 'R', codigoOrigen: 'ALG', codigoDestino: 'CEU' });
  expect(extras.getSelectedOptionResident()).toBe('PACK_SELECTION.SELECTION_DISCOUNT.CEUTA');
  expect(search.getNameResidentDiscount()).toBeNull();
  search.setNameResidentDiscount('Resident in Ceuta');
  expect(extras.getSelectedOptionResident()).toBe('Resident in Ceuta');
});
