import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { pendingOf, type Booking } from '../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import type { World } from '../../../sandbox/world.ts';
import { startCore } from '../../testing/core';
import { dialogButton } from '../../testing/dialog-button';
import { type Choice, PlayedBrowser } from '../../testing/played-browser';
import { startSandbox } from '../../testing/sandbox';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { GoogleWallet, type WalletAnswer } from '../core/device/google-wallet';
import { InAppBrowser } from '../core/device/in-app-browser';
import { PopMessageService } from '../core/messages/pop-message.service';
import type { Payment, PaymentEnd } from './payment';
import { PaymentService } from './payment.service';

const { creditCard, googlePay, amazonPay } = PaymentMethodCode;

let world: World;
let booking: Booking;
let browser: PlayedBrowser;
let payments: PaymentService;

beforeEach(async () => {
  localStorage.clear();
  world = startSandbox().world;
  booking = addBooking(world, { from: 'DEN', to: 'IBZ', pending: 'all' });
  await startApp();
});

async function startApp(): Promise<void> {
  browser = new PlayedBrowser();
  await startCore(
    provideIonicAngular({ animated: false }),
    provideTranslateService(),
    { provide: InAppBrowser, useValue: browser },
    { provide: GoogleWallet, useValue: { isReadyToPay, loadPaymentData } },
  );
  payments = TestBed.inject(PaymentService);
}

const isReadyToPay = async () => ({ result: true });
async function loadPaymentData(): Promise<WalletAnswer> {
  if (browser.choices.shift() !== 'pay') throw new Error('Closed');
  return { paymentMethodData: { description: 'Visa', tokenizationData: { token: 'x' } } };
}

/** One press of the button, and what the traveller then does. */
function pay(method: PaymentMethodCode, choice?: Choice): Promise<PaymentEnd> {
  if (choice) browser.choices.push(choice);
  const payment: Payment = {
    localizador: booking.locator,
    importe: pendingOf(booking),
    method,
    checkout: { isVeldrun: false },
  };
  return payments.pay(payment);
}
const press = async (...pressed: Parameters<typeof pay>) => (await pay(...pressed)).state;
const closeBooks = () =>
  void world.interruptions.push({ path: 'importe/pendiente', connection: 'lost' });

describe.each([
  ['a card', creditCard, 'V3'],
  ['a card in the older protocol', creditCard, 'V2'],
  ['Google Pay', googlePay, 'V3'],
  ['Amazon Pay', amazonPay, 'V3'],
] as const)('%s', (_name, method, payMode) => {
  beforeEach(() => (world.switches.payMode = payMode));

  it.each<[string, Choice[], PaymentEnd['state'][], number]>([
    ['is charged when the traveller pays', ['pay'], ['paid'], 1],
    ['is not when they refuse, and may be tried again', ['refuse', 'pay'], ['refused', 'paid'], 1],
  ])('%s', async (_case, choices, ends, charges) => {
    for (const [index, choice] of choices.entries()) {
      expect(await press(method, choice)).toBe(ends[index]);
    }
    expect(world.payments.charges).toHaveLength(charges);
    expect(pendingOf(booking)).toBe(0);
  });

  it('is charged once although its answer is lost', async () => {
    world.switches.paymentOutcome = 'lost';
    expect(await press(method, 'pay')).toBe('paid');
    expect(world.payments.charges).toHaveLength(1);
    expect(pendingOf(booking)).toBe(0);
  });
});

describe('a request for the result that fails, with a code', () => {
  const body = { errorCode: '500', error: 'Internal Server Error' };
  beforeEach(() => void world.interruptions.push({ path: 'transactionresult', status: 500, body }));

  it.each<[Choice, PaymentEnd['state']]>([
    ['pay', 'unknown'],
    ['close', 'unknown'],
    ['refuse', 'refused'],
  ])('refuses nothing by itself (%s: %s)', async (choice, end) => {
    closeBooks();
    expect(await press(creditCard, choice)).toBe(end);
  });

  it('leaves it to the books of the company', async () => {
    expect(await press(creditCard, 'pay')).toBe('paid');
  });
});

it.each([
  ['Amazon\'s "KO"', amazonPay, { path: 'amazonpay/checkout', body: 'KO' }, 'unknown'],
  [
    'a code without an error',
    creditCard,
    { path: 'transactionresult', body: { errorCode: '2' } },
    'refused',
  ],
] as const)('%s is no payment', async (_what, method, answer, end) => {
  world.interruptions.push(answer);
  expect(await press(method, 'pay')).toBe(end);
});

it('a wallet whose server has failed is not asked again before somebody knows what it did', async () => {
  world.interruptions.push({ path: 'googlepay/payment', isCarriedOut: true, status: 500 });
  closeBooks();
  expect(await press(googlePay, 'pay')).toBe('unknown');
  expect(await press(googlePay, 'pay')).toBe('unknown');
  expect(browser.choices).toEqual(['pay']);
});

it.each([
  ['005', true],
  ['051', false],
])('the refusal %s of the older protocol is final: %s', async (refusalCode, isFinal) => {
  Object.assign(world.switches, { payMode: 'V2', refusalCode });
  expect(await pay(creditCard, 'refuse')).toMatchObject({ state: 'refused', isFinal });
});

it('a payment page that was closed is neither paid nor refused, and the next press asks first', async () => {
  expect(await press(creditCard, 'close')).toBe('unknown');
  const [first] = world.payments.transactions.values();
  // Paid in the other window, or by a bank that took its time.
  first.state = 'paid';
  expect(await press(creditCard)).toBe('paid');
  expect(browser.opened).toHaveLength(1);
});

it('as long as nobody tells the result, only the same transaction can be paid', async () => {
  world.switches.payMode = 'V2';
  world.interruptions.push({ path: 'transactionresult', connection: 'lost' });
  expect(await press(creditCard, 'pay')).toBe('unknown');
  expect(await press(creditCard, 'pay')).toBe('unknown');
  world.interruptions.length = 0;
  expect(await press(creditCard)).toBe('paid');
  expect(world.payments.transactions.size).toBe(1);
  expect(world.payments.charges).toHaveLength(1);
});

describe.each(['V2', 'V3'] as const)('a payment during which the app is closed (%s)', (payMode) => {
  const message = () => TestBed.inject(PopMessageService).messageActual;

  beforeEach(async () => {
    world.switches.payMode = payMode;
    // The money is taken, and nobody hears of it any more.
    world.interruptions.push({ path: 'transactionresult', connection: 'lost' });
    closeBooks();
    await press(creditCard, 'pay');
    world.interruptions.length = 0;
    await startApp();
  });

  it('is found and confirmed at the next start, and told once', async () => {
    await payments.settleKept();
    expect(message()).toBe('CHECKOUT.PAYMENT.ARRIVED_DESC');
    expect([pendingOf(booking), world.payments.charges.length]).toEqual([0, 1]);
    await startApp();
    await payments.settleKept();
    expect(message()).toBeNull();
  });

  it('is found by the next press when the start could not ask', async () => {
    world.interruptions.push({ path: 'api', connection: 'lost' });
    await payments.settleKept();
    expect(message()).toBeNull();
    world.interruptions.length = 0;
    expect(await press(creditCard)).toBe('paid');
    expect([pendingOf(booking), world.payments.charges.length]).toEqual([0, 1]);
  });
});

it.each([creditCard, googlePay])(
  'a purchase whose confirmation nobody has seen is told at the next start, once (%s)',
  async (method) => {
    browser.choices.push('pay');
    const { state } = await payments.pay({
      localizador: booking.locator,
      importe: pendingOf(booking),
      method,
      checkout: { isVeldrun: false },
      isPurchase: true,
    });
    expect(state).toBe('paid');
    const told: unknown[] = [];
    while (told.length < 2) {
      await startApp();
      await payments.settleKept();
      told.push(TestBed.inject(PopMessageService).messageActual);
    }
    expect(told).toEqual(['CHECKOUT.PAYMENT.ARRIVED_DESC', null]);
    expect(world.payments.charges).toHaveLength(1);
  },
);

describe('a payment of which nobody can tell, on whose page nobody can pay any more', () => {
  const later = () => {
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 60 * 1000);
    onTestFinished(() => void vi.restoreAllMocks());
  };

  it.each([
    ['WAIT', 'unknown', 0],
    ['PAY', 'paid', 1],
  ])('lets others be made once the traveller has read of it (%s)', async (answer, end, charges) => {
    world.interruptions.push({ path: 'transactionresult', status: 500 });
    await press(creditCard, 'close');
    await startApp();
    later();
    const another = press(amazonPay, 'pay');
    await vi.waitFor(() => dialogButton(`PAY_AGAIN.${answer}`)!.click());
    expect(await another).toBe(end);
    expect(world.payments.charges).toHaveLength(charges);
  });

  it('lets no other be made for what is surely charged', async () => {
    world.switches.payMode = 'V2';
    world.interruptions.push({ path: 'confirmarreserva', status: 404 });
    await press(creditCard, 'pay');
    await startApp();
    later();
    expect(await press(amazonPay, 'pay')).toBe('unknown');
    expect(world.payments.charges).toHaveLength(1);
  });
});

it('a page on which the money was taken is not opened again', async () => {
  world.switches.payMode = 'V2';
  world.interruptions.push({ path: 'confirmarreserva', status: 500, times: 2 });
  expect(await press(creditCard, 'pay')).toBe('unknown');
  expect(await press(creditCard)).toBe('unknown');
  expect(await press(creditCard)).toBe('paid');
  expect(browser.opened).toHaveLength(1);
});

it('a page that nobody used is opened again, but not for another sum or way to pay', async () => {
  const payAgain = () => vi.waitFor(() => dialogButton('PAY_AGAIN.PAY')!.click());
  world.interruptions.push({ path: 'transactionresult', body: {} });
  expect(await press(creditCard, 'close')).toBe('unknown');
  expect(await press(creditCard, 'close')).toBe('unknown');
  expect(world.payments.transactions.size).toBe(1);
  booking.trip = { ...booking.trip, supplement: 10 };
  expect((await Promise.all([press(creditCard, 'close'), payAgain()]))[0]).toBe('unknown');
  const [before, now] = [...world.payments.transactions.values()].map(({ amount }) => amount);
  expect(now - before).toBeCloseTo(10);
  expect((await Promise.all([press(amazonPay, 'pay'), payAgain()]))[0]).toBe('paid');
  expect(world.payments.charges).toMatchObject([{ method: 'Amazon Pay' }]);
});
