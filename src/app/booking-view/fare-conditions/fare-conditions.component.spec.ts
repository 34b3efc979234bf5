import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { anOffer, aRate } from '../../../testing/booking-samples';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import type { TripType } from '../../booking/codes/trip-codes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { provideDevice } from '../../core/device/provide-device';
import { FareConditionsComponent } from './fare-conditions.component';

describe('the conditions of a fare', () => {
  async function shown(tipoViaje: TripType, inputs: Record<string, unknown>, isPartner = false) {
    TestBed.configureTestingModule({ providers: [provideDevice(), provideTranslateService()] });
    TestBed.inject(NextTripPersService).updateNextTripPlanning({ tipoViaje });
    TestBed.inject(NewReservationPersService).setIsVeldrun(isPartner);
    const fixture = TestBed.createComponent(FareConditionsComponent);
    for (const [name, value] of Object.entries({ dataModalConditions: anOffer(), ...inputs })) {
      fixture.componentRef.setInput(name, value);
    }
    await fixture.whenStable();
    return (fixture.nativeElement as HTMLElement).innerText.replace(/COMMON\.MODALS\.\w+\./g, '');
  }

  it('name an open way back as the full fare, whatever can be done with it', async () => {
    const text = await shown('vuelta-abierta', { rate: aRate({ codFlexibilidad: 'F2' }) });
    expect(text).toMatch(/OPEN_BACK - tarifas.completa/i);
    expect(text).toContain('ANNULMENT_TEXT_NO');
  });

  it('tell the terms of an offer', async () => {
    const offer = { codTarifa: 'JIV', descTarifa: 'Only <b>on Mondays</b>' };
    const rate = aRate({ codFlexibilidad: 'F0', ...offer });
    const text = await shown('ida', { rate });
    expect(text).toMatch(/GO - tarifas.completa/i);
    expect(text).toContain('Only <b>on Mondays</b>');
  });

  it('are those of the accommodation on trips of the partner operator', async () => {
    const dataModalConditions = anOffer({ codAcomodacion: 'C4E' });
    const rate = aRate({ codFlexibilidad: 'F2' });
    const text = await shown('ida', { dataModalConditions, rate }, true);
    expect(text).toContain('COMFORT');
    expect(text).toContain('VELDRUN.CONDITIONS.C4E');
    expect(text).not.toContain('ANNULMENT');
  });
});
