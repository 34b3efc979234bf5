import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { of } from 'rxjs';
import { aRate } from '../../../../testing/booking-samples';
import { createDefaultReservation } from '../../../booking/reservation/default-reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { provideDevice } from '../../../core/device/provide-device';
import { ChosenCrossingComponent } from './chosen-crossing.component';

const leg = {
  departureHour: '17:30',
  arrivalHour: '18:00',
  time: '30 min',
  originPlace: 'Ibiza',
  destinationPlace: 'Formentera',
  price: 12.5,
  seatTypeDescription: 'BUTACA CALMIRA',
  passenger: '2 Passenger(s)',
  date: '5 August',
  rate$: of(aRate()),
};

describe('the chosen crossing', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideDevice(), provideTranslateService()] });
    TestBed.inject(NextTripPersService).updateNextTripPlanning({
      codigoOrigen: 'NIB',
      codigoDestino: 'NFO',
    });
  });

  async function shown(
    inputs: Partial<typeof leg> & { open?: boolean; isGoing?: boolean; isKept?: boolean } = {},
  ) {
    const fixture = TestBed.createComponent(ChosenCrossingComponent);
    for (const [name, value] of Object.entries({ ...leg, ...inputs })) {
      fixture.componentRef.setInput(name, value);
    }
    await fixture.whenStable();
    return fixture.nativeElement.innerText.replace(/\s+/g, ' ');
  }

  it('tells no hour of a ticket that holds all day', async () => {
    expect(await shown()).toContain('17:30');
    expect(await shown({ open: true })).not.toContain('17:30');
    expect(await shown({ arrivalHour: '00:00' })).not.toContain('17:30');
  });

  it('marks an offer', async () => {
    const offer = 'ACCOMMODATION.HOUR_PRICE_SELECTED.TEXTS.TEXT_1';
    expect(await shown()).not.toContain(offer);
    expect(await shown({ rate$: of(aRate({ codTarifa: 'JIV' })) })).toContain(offer);
  });

  it('cannot be given up once it is paid for', async () => {
    const reservations = TestBed.inject(ReservationPersService);
    const { ida, ...rest } = createDefaultReservation();
    reservations.setNextTripPersistence({
      ...rest,
      ida: { ...ida, from: 'Denia', departureHour: '08:00', arrivalsDate: '04/08/2027' },
    });
    reservations.setAddingReturnTrip(true);

    const going = await shown({ isGoing: true, isKept: true });
    expect(going).toMatch(/08:00 Denia .*HOUR_PRICE_SELECTED.PAY 04\/08\/2027/);
    expect(going).not.toContain('MODIFY');
    // Without its offer it costs more.
    expect(await shown({ isGoing: true })).toMatch(/08:00 Denia .* 12,50 € 2 Passenger\(s\) 04/);
    expect(await shown()).toMatch(/17:30 Ibiza .* 12,50 € .*MODIFY/);
    // A booked ticket for the whole day has no hours either.
    expect(await shown({ isGoing: true, open: true })).not.toContain('08:00');
  });
});
