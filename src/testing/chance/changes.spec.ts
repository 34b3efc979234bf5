/*
 * Plays one of six changes to a stored booking, with each way to pay, while others change the same
 * booking. A try opens the booking unless the app still holds it, prepares the change, and hands
 * it to the payment service to be saved. Whether it worked is read from the trip in the sandbox,
 * not from the app. Two flags last between tries: whether the booking is held, and whether the
 * wish had come true before somebody else changed the trip.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import type { AdditionalService } from '../../app/booking/extras/additional-service';
import { AdditionalServicesService } from '../../app/booking/extras/additional-services.service';
import { extrasRequest } from '../../app/booking/extras/extras-offer';
import { PlanningService } from '../../app/booking/planning/planning.service';
import { ReservationPersService } from '../../app/booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../app/booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../app/booking/session/booking-session.service';
import { ChangeSessionService } from '../../app/booking/session/change-session.service';
import { VehicleChangesService } from '../../app/changes/vehicles/vehicle-changes.service';
import { UtilityService } from '../../app/payment/change/utility.service';
import { PaymentService } from '../../app/payment/payment.service';
import { changeElsewhere, checkMoney } from './booked';
import { leaveToChance } from './chance';
import { choices, methods } from './payment-page';
import { MINUTE } from './phone';

/** Euros that they are told, and zero for what is free. The company may ask for more or less. */
const prices = { menu: 14, trailer: 40, van: 30, crossing: 20, plate: 0, email: 0 } as const;
type Wish = keyof typeof prices;

// A stored booking is to be changed.
leaveToChance({
  name: 'changes',
  ways: [Object.keys(prices), Object.keys(methods), ['V3', 'V2']],
  // Only the company can tell apart what somebody else buys just the same.
  others: [
    ...['changes the plate', 'changes the phone number', 'changes the e-mail', 'buys a menu'],
    ...['asks for a menu', 'moves the trip', 'turns to something else'],
  ],
  requests: 14,
  pays: choices,

  begin(phone, way, method, payMode) {
    const wish = way as Wish;
    const { world } = phone;
    Object.assign(world.switches, { payMode });
    // Empties the list in place, so that the booking added next is the only one.
    world.bookings.length = 0;
    const booking = addBooking(world, {
      ...{ from: 'DEN', to: 'IBZ', inDays: 15, vehicles: 'T1', extras: 'COMDE' },
    });
    // Set just before somebody else changes the trip, so that a wish which was fulfilled and then
    // overwritten isn't taken for a false "done".
    let wasThere = false;
    // True while the app has the booking open for a change. A restart and a turn to something else
    // both clear it, and the next try then opens the booking again.
    let isHeld = false;

    // Counts COMDE only. The menu that somebody else buys is COMCN, so it neither fulfils the wish
    // nor looks like a second purchase.
    const count = () =>
      booking.trip.legs[0].extras
        .filter(({ clase }) => clase === 'COMDE')
        .reduce((sum, { units }) => sum + units, 0);
    // Reads the trip afresh at each call, since changeElsewhere puts a new object in its place.
    // Only the function for the wish is run.
    const isThere = () => {
      const { vehicles, contact, legs } = booking.trip;
      return {
        menu: () => count() > 1,
        trailer: () => vehicles.some(({ registration }) => registration === 'R1111BBB'),
        van: () => vehicles[0]?.type === 'T4',
        // The same day that the planning is asked for in prepare; the two must go together. The
        // clock begins at 1 March 2027, and 15 days later is the 16th, so the wish isn't fulfilled
        // from the start.
        crossing: () => legs[0].ticket.crossing.day === '2027-03-18',
        plate: () => vehicles[0]?.registration === '1111MIN',
        email: () => contact.email === 'new@example.com',
      }[wish]();
    };

    /** What the change needs that is asked for before. */
    const prepare = async (): Promise<() => void> => {
      // Makes the requests now, but only returns the function that applies the change.
      // updateBooking gets that function, so nothing is changed in the app's reservation until the
      // saving has begun.
      const reservations = TestBed.inject(ReservationPersService);
      const vehicles = TestBed.inject(VehicleChangesService);
      const { ida } = reservations.reservationTripActual;
      const [car, ...others] = vehicles.booked;
      if (wish === 'menu') {
        const offer$ = TestBed.inject(AdditionalServicesService).getAdditionalServices(
          extrasRequest(ida),
        );
        const meal = (await firstValueFrom(offer$)).find(({ clase }) => clase === 'COMDE');
        return () => reservations.setAddAdditionalServiceChange(meal as AdditionalService, 'ida');
      }
      if (wish === 'crossing') {
        const search = TestBed.inject(NextTripPersService).nextTripPlanningActual;
        const plan$ = TestBed.inject(PlanningService).getPlanning(
          { ...search, fechaIda: '18/03/2027' },
          false,
        );
        // Takes the first sailing that has any accommodation, as the change needs one to select.
        const sailing = (await firstValueFrom(plan$))
          .flatMap(({ travel }) => travel.trayectos)
          .find(({ acomodaciones }) => acomodaciones.length)!;
        return () => reservations.setDataRateSelected(sailing.acomodaciones[0], 'ida', sailing);
      }
      const [holder] = ida.checkout.passengers;
      const van = { nameVehicle: '', codeVehicle: 'T4' };
      const trailer = { trailerBrand: 'KNAUS', trailerRegistration: 'R1111BBB' };
      return {
        // The whole list is replaced, so the other vehicles go along. The changed one stays first,
        // where isThere looks for the van and the plate.
        trailer: () => vehicles.replace([{ ...car, ...trailer }, ...others], { remolque: 'R1' }),
        van: () => vehicles.replace([{ ...car, typeVehicle: van }, ...others], { vehiculo: 'T4' }),
        plate: () => vehicles.replace([{ ...car, vehicleRegistration: '1111MIN' }, ...others]),
        email: () => reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0),
      }[wish];
    };

    // Takes a function and not a finished change, so that it is worked out from the trip of that
    // moment and doesn't undo what was saved since the story began.
    const elsewhere = (change: () => Parameters<typeof changeElsewhere>[1]) => () => {
      wasThere ||= isThere();
      changeElsewhere(booking, change());
    };
    const withMenu = (clase: string) => {
      const [leg] = booking.trip.legs;
      // The list of legs is replaced as a whole, so this suits a booking with a single leg.
      return { legs: [{ ...leg, extras: [...leg.extras, { clase, units: 1 }] }] };
    };
    const contactWith = (change: object) => ({ contact: { ...booking.trip.contact, ...change } });
    return {
      others: {
        'changes the plate': elsewhere(() => {
          const [car, ...others] = booking.trip.vehicles;
          return { vehicles: [{ ...car, registration: '9999OFF' }, ...others] };
        }),
        'changes the phone number': elsewhere(() => contactWith({ phone: '699' })),
        'changes the e-mail': elsewhere(() => contactWith({ email: 'office@example.com' })),
        'buys a menu': elsewhere(() => withMenu('COMCN')),
        'asks for a menu': () => {
          // Leaves the trip as it is, and so needs no note of whether the wish was there. The next
          // change made through changeElsewhere drops it again.
          booking.unpaidChange = { ...booking.trip, ...withMenu('COMCN') };
        },
        'moves the trip': elsewhere(() => {
          // Made only for its ticket, one day later than the booking's own, and taken off the list
          // at once so that no second booking stays.
          const { trip } = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 16 });
          world.bookings.pop();
          return { legs: [{ ...booking.trip.legs[0], ticket: trip.legs[0].ticket }] };
        }),
        'turns to something else': () => {
          isHeld = false;
          TestBed.inject(BookingSessionService).startNewSearch();
        },
      },
      async start() {
        isHeld = false;
        await phone.start();
        // Nobody waits for its end: the clock runs on for a minute, and the story continues
        // whether it has settled or not.
        void TestBed.inject(PaymentService).settleKept();
        await phone.wait(MINUTE);
      },
      async tries() {
        // While they did something else.
        if (phone.told.at(-1)?.includes('ARRIVED_TITLE')) return true;
        if (!isHeld) {
          const opening$ = TestBed.inject(ChangeSessionService).open(booking.locator);
          // Without the default, an opening that completes without a value would reject. Null or
          // no answer leaves the booking not held, and this try ends without saving.
          isHeld = !!(await phone.until(firstValueFrom(opening$, { defaultValue: null })));
          // Who comes back sees what is booked.
          if (isHeld && isThere()) return true;
        }
        const change = isHeld && (await phone.until(prepare()));
        if (!change) return false;
        // A price of 0 becomes undefined: a trailer is told as 40, a new plate or e-mail without
        // any amount.
        const update = { amount: prices[wish] || undefined, method: methods[method] };
        const saving = TestBed.inject(UtilityService).updateBooking(
          update,
          () => undefined,
          change,
        );
        const isSaved = await phone.until(saving);
        const isSame = phone.told.at(-1)?.includes('nothing-changed') === true;
        // "Nothing changed" is good news only if the wish is in the booking, as after an earlier
        // save whose answer was lost. Otherwise they try again.
        return isSaved === true || (isSame && isThere());
      },
      check(isDone) {
        if (isDone) checkMoney(booking, phone);
        // The booking is made with COMDE, and isThere expects more than one unit once the wish is
        // fulfilled. So 1 + 1 = 2 is right, and a repeated purchase makes 3, told or not.
        if (count() > 2) throw new Error('bought twice');
        if (isDone && !isThere() && !wasThere) throw new Error('told done: not booked');
      },
    };
  },
});
