import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { aRate } from '../../../../testing/booking-samples';
import { dialogButton } from '../../../../testing/dialog-button';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { Rate } from '../../../booking/reservation/rate';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { provideDevice } from '../../../core/device/provide-device';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { AbandonReservationComponent } from './abandon-reservation.component';
import { NewPriceComponent } from './new-price.component';

const tap = (name: string) => dialogButton(name)?.click();

describe('the notices among the crossings', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideDevice(), provideTranslateService(), provideRouter([])],
    });
  });
  afterEach(() => TestBed.inject(ModalService).removeModal());

  it('offer a normal fare for the lost offer, if there is one', () => {
    const answered = vi.fn();
    const ask = (rate?: Rate) =>
      TestBed.inject(ModalService)
        .show('white', {
          childComponent: NewPriceComponent,
          parameters: { direction: TripLeg.ida, rate },
        })
        .subscribe(answered);

    ask(aRate({ importeTarifa: 84.5 }));
    expect(document.querySelector('[role=dialog]')?.textContent).toContain('84,50\u00a0€');
    tap('ACCEPT');
    expect(answered).toHaveBeenLastCalledWith({ isModified: false });

    ask();
    expect(document.querySelectorAll('[role=dialog] .button')).toHaveLength(1);
    tap('MODIFY_GO');
    expect(answered).toHaveBeenLastCalledWith({ isModified: true });
  });

  it('lead back to a stored booking instead of dropping it', () => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const answered = vi.fn();
    const ask = () =>
      TestBed.inject(ModalService)
        .show('white', { childComponent: AbandonReservationComponent })
        .subscribe(answered);

    ask();
    tap('BUTTON_1');
    expect(answered).toHaveBeenLastCalledWith(true);

    const reservations = TestBed.inject(ReservationPersService);
    reservations.setBookedReservation(reservations.reservationTripActual, {
      ...reservations.getModifyinbReservation(),
      isModification: true,
      locator: 'ABC123',
    });
    ask();
    tap('BUTTON_1');
    expect(answered).toHaveBeenLastCalledWith(false);
    expect(navigate.mock.lastCall?.[1]?.state).toMatchObject({ localizador: 'ABC123' });
  });
});
