/*
 * Plays a check-in for two with seats that cost something, until the confirmation page shows.
 * Choosing goes from the booking's status over the seats to the extras page, and a later try goes
 * on from there if the app still has it open. The chosen numbers are kept for the check, which
 * compares them with the seats in the sandbox. That comparison is dropped once the check-in is
 * over or somebody else has checked in or moved the trip.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import { lobbySeats, seatPlan } from '../../../sandbox/bookings/check-in.ts';
import { CheckinStoreService } from '../../app/booking/check-in/checkin-store.service';
import { ReservationPersService } from '../../app/booking/reservation/reservation-pers.service';
import { ChangeSessionService } from '../../app/booking/session/change-session.service';
import { CheckinService } from '../../app/booking-view/check-in/checkin.service';
import { CheckinEndService } from '../../app/funnel/footer/checkin-end.service';
import { PaymentService } from '../../app/payment/payment.service';
import { changeElsewhere, checkMoney } from './booked';
import { leaveToChance } from './chance';
import { choices, methods } from './payment-page';
import { MINUTE } from './phone';

// Two people take seats that cost something.
leaveToChance({
  name: 'check-in',
  ways: [Object.keys(methods), ['V3', 'V2']],
  others: ['changes the phone number', 'takes a seat', 'checks in', 'moves the trip'],
  requests: 20,
  pays: choices,

  begin(phone, way, payMode) {
    const { world } = phone;
    Object.assign(world.switches, { payMode });
    world.bookings.length = 0;
    const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 2, vehicles: 'T1' });
    const [leg] = booking.trip.legs;
    // Replaced at each new choice, so the check asks for the seats chosen last. Also what somebody
    // else goes for when they take a seat.
    let wanted: readonly string[] = [];
    let isElsewhere = false;

    // Starts from the leg as it is now, and lets changeElsewhere account for the difference in
    // price.
    const putLeg = (change: Partial<typeof leg>) =>
      changeElsewhere(booking, { legs: [{ ...booking.trip.legs[0], ...change }] });
    /** From the booking to the seats, and on to the extras. */
    const choose = async () => {
      const locator = booking.locator;
      const store = TestBed.inject(CheckinStoreService);
      const status = await firstValueFrom(TestBed.inject(CheckinService).getCheckinStatus(locator));
      // Already checked in, or not possible now: either way there is nothing left to try for.
      if (status.checkinCompletedIda || !status.checkinTripAvailableIda) return 'over';
      store.setPreviousUrl('/tabs/bookings');
      store.setCheckinStatus(status);
      await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));
      const plan = seatPlan(world, booking, booking.trip.legs[0]);
      // A price of 0 is left out too, so that there is always something to pay.
      const seats = plan.filter(({ isTaken, price }) => !isTaken && price);
      wanted = seats.slice(0, 2).map(({ number }) => number);
      // Gives each traveller the seat at their own index, while `wanted` holds two numbers. The
      // two agree only for a booking of two travellers.
      const passengers = booking.trip.travellers.map(({ name, surname1, surname2 }, index) => ({
        name: [name, surname1, surname2].join(' '),
        selectedSeat: seats[index].number,
        type: seats[index].place,
        amount: seats[index].price,
      }));
      store.setDataWeb([{ passengers }]);
      await TestBed.inject(Router).navigateByUrl('/checkin/extras');
      const ends = TestBed.inject(CheckinEndService);
      ends.method.set(methods[way]);
      await ends.start();
      return 'open';
    };

    return {
      others: {
        'changes the phone number': () =>
          changeElsewhere(booking, { contact: { ...booking.trip.contact, phone: '699' } }),
        'takes a seat': () => {
          // Takes the first wanted seat, to collide with a choice under way. This booking stays in
          // the world, unlike the one made to move the trip.
          const other = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 2 });
          const seats = [wanted[0] ?? '', 'LOBBY'].map((number) => ({ lounge: '', number }));
          other.trip = { ...other.trip, legs: [{ ...leg, seats }] };
        },
        'checks in': () => {
          // Seats that are there already stay, and the check still compares them.
          if (booking.trip.legs[0].seats) return;
          isElsewhere = true;
          putLeg({ seats: lobbySeats(booking, leg) });
        },
        'moves the trip': () => {
          isElsewhere = true;
          const other = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 3 });
          world.bookings.pop();
          // The seats go with the old ticket, so the check-in has to be done again for the new
          // one.
          putLeg({ seats: undefined, ticket: other.trip.legs[0].ticket });
        },
      },
      async start() {
        await phone.start();
        void TestBed.inject(PaymentService).settleKept();
        await phone.wait(MINUTE);
      },
      async tries() {
        const { url } = TestBed.inject(Router);
        const held = TestBed.inject(ReservationPersService).getModifyinbReservation().locator;
        // Both are needed: the page alone doesn't tell whose booking it is, and the booking may be
        // held on another page. If either is missing, the seats are chosen anew.
        const isChosen = held === booking.locator && url === '/checkin/extras';
        const state = isChosen ? 'open' : await phone.until(choose());
        isElsewhere ||= state === 'over';
        // "Over" counts as done. No answer at all is neither "over" nor "open", so it is a failed
        // try.
        if (state !== 'open') return state === 'over';
        // What save returns is not looked at. Only the page reached a minute later tells whether
        // they have been told that it is done.
        await phone.until(TestBed.inject(CheckinEndService).save());
        await phone.wait(MINUTE);
        return TestBed.inject(Router).url === '/checkin/confirmation';
      },
      check(isDone) {
        const seats = booking.trip.legs[0].seats?.map(({ number }) => number).join();
        const { extras } = booking.trip.legs[0];
        const sold = extras.filter(({ clase }) => clase.startsWith('CK'));
        // One unit for each of the two travellers. A third fails even where they weren't told that
        // it is done.
        if (sold.reduce((sum, { units }) => sum + units, 0) > 2) throw new Error('bought twice');
        if (isDone) checkMoney(booking, phone);
        // Compared as joined text, so the order of the seats counts as well.
        if (isDone && !isElsewhere && seats !== wanted.join()) {
          throw new Error(`told done: ${seats} in place of ${wanted.join()}`);
        }
      },
    };
  },
});
