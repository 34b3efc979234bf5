/*
 * Plays somebody paying what is open on a stored booking, while others change its phone number or
 * add a menu. Each try reads the open amount again from the sandbox, so a payment that arrived
 * without an answer isn't made twice, and a debt that changed is paid at its new amount. The check
 * reads it once more.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { pendingOf } from '../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import { ChangeSessionService } from '../../app/booking/session/change-session.service';
import { UtilityService } from '../../app/payment/change/utility.service';
import { PaymentService } from '../../app/payment/payment.service';
import { changeElsewhere, checkMoney } from './booked';
import { leaveToChance } from './chance';
import { choices, methods } from './payment-page';
import { MINUTE } from './phone';

// What is still to be paid for a stored booking.
leaveToChance({
  name: 'debts',
  ways: [Object.keys(methods), ['V3', 'V2']],
  others: ['changes the phone number', 'adds a menu'],
  requests: 9,
  pays: choices,

  begin(phone, way, payMode) {
    const { world } = phone;
    Object.assign(world.switches, { payMode });
    world.bookings.length = 0;
    const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, pending: 25.4 });
    // Kept from the beginning: adding a menu twice sets the same list again, with one menu and not
    // two.
    const { contact, legs } = booking.trip;
    return {
      others: {
        'changes the phone number': () =>
          changeElsewhere(booking, { contact: { ...contact, phone: '699' } }),
        'adds a menu': () =>
          changeElsewhere(booking, {
            legs: [{ ...legs[0], extras: [{ clase: 'COMDE', units: 1 }] }],
          }),
      },
      async start() {
        await phone.start();
        void TestBed.inject(PaymentService).settleKept();
        await phone.wait(MINUTE);
      },
      async tries() {
        const changes = TestBed.inject(ChangeSessionService);
        const { locator: localizador } = booking;
        // The result isn't used. The default keeps an empty opening from rejecting, and the
        // payment is tried in any case.
        await phone.until(firstValueFrom(changes.open(localizador), { defaultValue: null }));
        // As the booking's page shows it.
        const importe = pendingOf(booking);
        // Nothing left to pay is what they wanted, even if no try was ever told so.
        if (importe <= 0) return true;
        const method = methods[way];
        const payments = TestBed.inject(UtilityService);
        return (await phone.until(payments.payNow({ localizador, importe, method }))) === true;
      },
      check(isDone) {
        if (isDone) checkMoney(booking, phone);
        // Sums of euros in floating point may miss zero by a fraction, so up to a cent is let
        // pass.
        if (isDone && pendingOf(booking) > 0.01) throw new Error('told done: still to be paid');
      },
    };
  },
});
