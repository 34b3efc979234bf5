import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { startCore } from '../../../testing/core';
import { dialogButton } from '../../../testing/dialog-button';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { AccommodationNotAvailableComponent } from './accommodation-not-available.component';
import { ConfirmChangesComponent } from './confirm-changes.component';

const text = () => document.querySelector('[role=dialog]')?.textContent ?? '';

describe('after a change', () => {
  const events: unknown[] = [];
  beforeEach(async () => {
    events.length = 0;
    const navigateForward = (...to: unknown[]) => events.push(to);
    await startCore(provideTranslateService(), {
      provide: NavController,
      useValue: { navigateForward },
    });
    TestBed.inject(ReservationPersService).setModifyingReservation(true, 'ABC1234');
    TestBed.inject(NavigateReserDataService).setIsHomePersistence(true);
  });
  afterEach(() => TestBed.inject(ModalService).removeModal());

  function show(email?: string) {
    const options = { childComponent: ConfirmChangesComponent, parameters: { email } };
    TestBed.inject(ModalService)
      .show('white', options)
      .subscribe((answer) => events.push(answer));
  }

  it('the traveller learns where the confirmation went, and gets back to the booking', () => {
    show('ana@example.com');
    expect(text()).toContain('ana@example.com');
    dialogButton('TEXT_3')?.click();
    const state = { localizador: 'ABC1234', confirmacion: false, home: true };
    expect(events).toEqual([true, ['/reservation-data', { state }]]);
  });

  it('without an address the traveller stays', () => {
    show('');
    dialogButton('UNDERSTAND')?.click();
    expect(events).toEqual([{}]);
  });

  it.each([
    ['the booking team can help', {}, 'LINK2'],
    ['nothing fits', { notPlaning: true }, 'MAIN_2'],
    ['the hold is full', { isCar: true, notPlaning: true }, 'MAIN_3'],
  ])('that can not be made, the traveller learns that %s', (_what, parameters, expected) => {
    const childComponent = AccommodationNotAvailableComponent;
    TestBed.inject(ModalService).show('white', { childComponent, parameters });
    expect(text()).toContain(expected);
  });
});
