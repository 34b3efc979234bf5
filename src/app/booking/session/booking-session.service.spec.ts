import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { aStoredBooking } from '../../../testing/stored-booking';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { createEmptyUserData } from '../../core/member/user-data';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { CloseTripResumePersService } from '../search/close-trip-resume-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { BookingSessionService } from './booking-session.service';

describe('a booking and its search', () => {
  let session: BookingSessionService;
  let searches: NextTripPersService;
  let reservations: ReservationPersService;
  let bookings: NewReservationPersService;

  beforeEach(async () => {
    startSandbox();
    await startCore();
    session = TestBed.inject(BookingSessionService);
    searches = TestBed.inject(NextTripPersService);
    reservations = TestBed.inject(ReservationPersService);
    bookings = TestBed.inject(NewReservationPersService);
  });

  it('leave nothing to the next search', () => {
    searches.updateNextTripPlanning({ residencia: 'R', adultos: '3', isStarted: true });
    searches.setBenefit('J', 'Young persons card');
    searches.setNameResidentDiscount('Resident in the Balearic Islands');
    searches.setOptionSelectedToChange('change-my-trip-dates');
    bookings.setFlowChangeReservation('CAMBIO-FECHA');
    reservations.setModifyingReservation(true, 'ABC123', 100);

    session.startNewSearch();

    expect(searches.nextTripPlanningActual).toMatchObject({
      adultos: '1',
      residencia: '',
      bonus: '',
      isStarted: false,
    });
    expect(searches.nextTripPlanningActual.bonusCode).toBeUndefined();
    expect(searches.nextTripActual).toEqual({});
    expect(searches.getNameResidentDiscount()).toBeNull();
    expect(searches.optionSelectedToChangeActual).toBeNull();
    expect(bookings.getFlowChangeReservation()).toBe('');
    expect(reservations.getModifyinbReservation()).toEqual({
      isModification: false,
      locator: '',
      addingReturnTrip: false,
      notRestInitialPrice: false,
      isAssuranceRequested: false,
    });
  });

  it('leave nothing to the next member, and outlast a sign-in', async () => {
    const members = TestBed.inject(UserDataPersService);
    session.forgetOnSignOut(members.memberLeft$).subscribe();
    bookings.setDataReservationPersistence(aStoredBooking());
    reservations.setTim('12345');
    members.setUserData({ ...createEmptyUserData(), customerId: '7' });
    expect(reservations.getTim()).toBe('12345');

    members.clearData();
    expect(await firstValueFrom(bookings.dataReservationPers$)).toEqual([]);
    expect(reservations.getTim()).toBe('');
  });

  it('survive an edit of the search that is given up', () => {
    const editing = TestBed.inject(CloseTripResumePersService);
    searches.updateNextTripPlanning({ codigoOrigen: 'NIB' });
    editing.setDataClosePersistence(true);
    searches.updateNextTripPlanning({ codigoOrigen: 'LPA' });
    bookings.setIsVeldrun(true);

    editing.cancelEditing();

    expect(searches.nextTripPlanningActual.codigoOrigen).toBe('NIB');
    expect(bookings.isVeldrun).toBe(false);
    expect(editing.dataCloseActual).toBe(false);
  });
});
