/*
 * Checks what a link leaves behind in the search. Each test starts from a fresh set of services,
 * turns the text of a link into keys and values, applies them and compares the criteria stored
 * afterwards. One link is taken over whole, others each hold a value that must be left out, and
 * the last one meets a booking that is being changed.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { startCore } from '../../../../testing/core';
import { startSandbox } from '../../../../testing/sandbox';
import { DateUtils } from '../../../core/utilities/date-utils';
import { SearchLinkService } from './search-link.service';

/**
 * Counts from today, because a link with fixed days would be refused once they are over.
 */
const inDays = (days: number, format: string) =>
  DateUtils.toFormat(DateUtils.sumDays(new Date(), days), format) ?? '';

describe('a search link', () => {
  let searches: NextTripPersService;

  beforeEach(async () => {
    startSandbox();
    await startCore(provideTranslateService({ lang: 'en' }));
    TestBed.inject(TranslateService).setTranslation('en', {
      DESTINATIONS: { NAME_7: 'FORMENTERA', NAME_8: 'IBIZA' },
      NEXT_TRIP: { PASSENGER: 'Passenger(s)' },
    });
    searches = TestBed.inject(NextTripPersService);
  });

  /** As its text: keys and values in turn. */
  function open(link: string) {
    const parts = link.split('/');
    // Even places hold keys, and the odd ones give an empty list that flatMap drops:
    // trayecto/IBZ-FOR/adultos/2 becomes trayecto with IBZ-FOR and adultos with 2.
    const pairs = parts.flatMap((key, index) => (index % 2 ? [] : [[key, parts[index + 1]]]));
    TestBed.inject(SearchLinkService).apply(Object.fromEntries(pairs));
    return searches.nextTripPlanningActual;
  }

  it('describes a whole search', () => {
    const [ida, vuelta] = [5, 12].map((days) => inDays(days, 'DDMMYYYY'));
    const criteria = open(
      `trayecto/IBZ-FOR/ida/${ida}/vuelta/${vuelta}/adultos/2/menores/1/bonus/J/vehicle/M0/numVeh/2/mascotasGrandes/1`,
    );
    // The link names ports, while the search keeps their nodes too: IBZ is stored as puertoOrigen
    // and gives NIB as codigoOrigen. Days arrive without slashes and are stored with them.
    expect(criteria).toMatchObject({
      tipoViaje: 'ida-vuelta',
      codigoOrigen: 'NIB',
      codigoDestino: 'NFO',
      puertoOrigen: 'IBZ',
      puertoDestino: 'FOR',
      fechaIda: inDays(5, 'DD/MM/YYYY'),
      fechaVuelta: inDays(12, 'DD/MM/YYYY'),
      adultos: '2',
      menores: '1',
      bonusCode: 'J',
      vehiculo: 'M0',
      numVehiculos: 2,
      mascotasGrandes: '1',
    });
    expect(searches.nextTripActual).toMatchObject({
      from: 'Ibiza',
      to: 'Formentera',
      passenger: '3 Passenger(s)',
    });
  });

  // A refused value leaves what the search held before, so 99 adults still give 1. The 31st of
  // February 2030 is read as 3 March, which no longer matches the text of the link. Five bicycles
  // exceed what one adult may take, so no amount is passed on and 1 remains.
  it.each([
    ['an unknown port', 'trayecto/XXX-FOR', { codigoOrigen: '', codigoDestino: '' }],
    ['too many travellers', 'trayecto/IBZ-FOR/adultos/99', { adultos: '1' }],
    ['a day that no month has', 'trayecto/IBZ-FOR/ida/31022030', { fechaIda: '' }],
    ['a day that is over', 'trayecto/IBZ-FOR/ida/05082024', { fechaIda: '' }],
    ['an electric car where none travels', 'trayecto/BAR-PAL/vehicle/T0', { vehiculo: '' }],
    ['more bicycles than riders', 'trayecto/BAR-PAL/vehicle/B1/numVeh/5', { numVehiculos: 1 }],
    [
      'a type of trailer that the partner only measures',
      'trayecto/HUV-TCI/vehicle/T7/remolque/R3',
      { vehiculo: 'T7', remolque: '' },
    ],
    [
      'a length of the car alone, which the partner measures with its trailer',
      'trayecto/HUV-TCI/vehicle/T1/longVeh/430/remolque/650',
      { longitudVehiculo: '0', remolque: '650' },
    ],
    ['a discount on the way abroad', 'trayecto/ALM-NAD/bonus/1', { bonus: '' }],
  ])('with %s leaves it out', (_name, link, expected) => {
    expect(open(link)).toMatchObject(expected);
  });

  it('ends the change of a stored booking', () => {
    const reservations = TestBed.inject(ReservationPersService);
    // The change has to be running before the link is applied. If isModification stayed true,
    // WhenGoPage would skip changeSearch for the new trip.
    reservations.setModifyingReservation(true, 'ABC123', 100);
    open('trayecto/IBZ-FOR');
    expect(reservations.getModifyinbReservation().isModification).toBe(false);
  });
});
