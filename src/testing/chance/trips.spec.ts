/*
 * Pays Maria's refused trips through the app while more may fail, and holds the charges taken
 * against those that failed. A try ends well only when the app finds no unpaid trip and the sums
 * agree, so a payment is confirmed by a later try.
 */
import { TestBed } from '@angular/core/testing';
import { customers } from '../../../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../../../sandbox/quayline/quayline.ts';
import { paymentOfTrips } from '../../app/payment/payment';
import { PaymentService } from '../../app/payment/payment.service';
import { signIn } from '../members';
import { leaveToChance } from './chance';
import { choices, methods } from './payment-page';
import { MINUTE } from './phone';

const maria = customers.mariaDelMar;

// Trips with cards that a bank has refused to pay: until they are paid no card boards anybody.
leaveToChance({
  name: 'trips',
  ways: [Object.keys(methods), ['V3', 'V2']],
  others: ['lets another trip fail'],
  requests: 10,
  pays: choices,

  begin(phone, way, payMode) {
    const { quayline, payments, switches } = phone.world;
    Object.assign(switches, { payMode });
    const fail = (amount: number) => addFailedCharge(phone.world, maria, amount);
    fail(1250);
    fail(830);
    const sum = (all: readonly { readonly amount: number }[]) =>
      all.reduce((cents, { amount }) => cents + amount, 0);
    // In cents, while charges are in whole units: 1250 + 830 = 2080 failed less a charge of 20.80
    // leaves 0, and a second such charge leaves -2080. Rounding keeps fractions of a cent out of
    // the comparison with 0.
    const left = () => sum(quayline.failedCharges) - Math.round(sum(payments.charges) * 100);
    return {
      others: { 'lets another trip fail': () => fail(500) },
      async start() {
        await phone.start();
        await phone.until(signIn('41520964F'));
        void TestBed.inject(PaymentService).settleKept();
        await phone.wait(MINUTE);
      },
      async tries() {
        const service = TestBed.inject(PaymentService);
        const unpaid = await phone.until(service.unpaidTrips());
        // Another trip may have failed meanwhile.
        if (!unpaid?.length) return unpaid !== undefined && left() === 0;
        const payment = paymentOfTrips(unpaid, String(maria), methods[way]);
        const end = await phone.until(service.pay(payment));
        phone.log.push(`    told: ${end?.state}`);
        // The end is only logged; the next try asks again for what is unpaid.
        return false;
      },
      check() {
        if (left() < 0) throw new Error('paid twice');
      },
    };
  },
});
