/*
 * Tries to buy one trip through the app's own services, with restarts, failing requests and
 * different payment pages in between. The company's bookings are the measure: at most one may
 * carry money, and a purchase told as done needs one with nothing left to pay. The chosen trip
 * lives in the stores of the running app, so isChosen tells when it has to be put together again.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { paidFor, pendingOf } from '../../../sandbox/bookings/booking.ts';
import { PlanningService } from '../../app/booking/planning/planning.service';
import type { CheckoutPassenger } from '../../app/booking/reservation/reservation';
import { ReservationPersService } from '../../app/booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../app/booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../app/booking/session/booking-session.service';
import { PaymentDataService } from '../../app/funnel/payment/payment-data.service';
import { PaymentService } from '../../app/payment/payment.service';
import { checkMoney } from './booked';
import { leaveToChance } from './chance';
import { choices, methods } from './payment-page';
import { MINUTE } from './phone';

const ana = {
  ...{ name: 'Ana', lastName: 'Serra', secondLastName: '', sex: 'M', tipology: 'A' },
  ...{ birthday: '01/02/1990', documentType: 'D', documentId: '12345678Z', nationality: 'ES' },
  ...{ email: 'ana@example.com', prefixPhone: '34', phone: '600100200', documentExpiration: '' },
} as Partial<CheckoutPassenger> as CheckoutPassenger;

// Somebody wants one trip.
leaveToChance({
  name: 'purchases',
  ways: [Object.keys(methods), ['V3', 'V2']],
  others: ['searches again'],
  requests: 14,
  pays: choices,

  begin(phone, way, payMode) {
    const { world } = phone;
    Object.assign(world.switches, { payMode });
    // Emptied in place, since check counts every paid booking and one from before would look like
    // a second purchase.
    world.bookings.length = 0;
    let isChosen = false;
    // Sets isChosen only at its end, so a choice that broke off halfway is made again from a new
    // search on the next try.
    const choose = async () => {
      TestBed.inject(BookingSessionService).startNewSearch();
      const searches = TestBed.inject(NextTripPersService);
      searches.updateNextTripPlanning({
        ...{ codigoOrigen: 'DEN', codigoDestino: 'NIB', tipoViaje: 'ida', fechaIda: '20/03/2027' },
        ...{ adultos: '1', residencia: 'P', bonus: 'N', promoCode: '' },
      });
      searches.setTripActualSelection('ida');
      const plan$ = TestBed.inject(PlanningService).getPlanning(
        searches.nextTripPlanningActual,
        false,
      );
      // Takes the first sailing that has accommodation. With none at all the rate below can't be
      // read, and until notes that as a failure.
      const sailing = (await firstValueFrom(plan$))
        .flatMap(({ travel }) => travel.trayectos)
        .find(({ acomodaciones }) => acomodaciones.length)!;
      const reservations = TestBed.inject(ReservationPersService);
      reservations.setDataRateSelected(sailing.acomodaciones[0], 'ida', sailing);
      reservations.setAddPassenger([ana], 'ida');
      isChosen = true;
    };
    return {
      others: {
        'searches again': () => (isChosen = false),
      },
      async start() {
        isChosen = false;
        await phone.start();
        // Not awaited here: the phone's clock moves only within wait and until, so wait gives this
        // a minute to finish.
        void TestBed.inject(PaymentService).settleKept();
        await phone.wait(MINUTE);
      },
      async tries() {
        const hasArrived = () => phone.told.at(-1)?.includes('ARRIVED_TITLE') === true;
        if (hasArrived()) return true;
        if (!isChosen) await phone.until(choose());
        // until gives undefined after success and failure alike, so the flag tells them apart.
        if (!isChosen) return false;
        await phone.until(TestBed.inject(PaymentDataService).buy(methods[way]));
        return hasArrived() || TestBed.inject(ReservationPersService).isConfirmed;
      },
      check(isDone) {
        const paid = world.bookings.filter((one) => paidFor(one) > 0);
        if (isDone) for (const one of paid) checkMoney(one, phone);
        if (paid.length > 1) throw new Error('bought twice');
        // A part payment counts as paid above, but only a booking with nothing pending counts as
        // booked.
        const isBooked = paid.some((one) => !one.isCancelled && pendingOf(one) <= 0);
        if (isDone && !isBooked) throw new Error('told done: no booking');
      },
    };
  },
});
