/*
 * Plays the payment of failed card charges from the press of a button to their settlement, against
 * a sandbox that stands in for the servers. Each test begins with two unpaid charges and a member
 * signed in. A press asks what is unpaid and pays it as one payment, and the outcome is read from
 * the sandbox's own records rather than from the app. Starting the app again in mid-test leaves
 * the sandbox and localStorage alone, so what was kept about a payment has to carry it over.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { customers } from '../../../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../../../sandbox/quayline/quayline.ts';
import type { World } from '../../../sandbox/world.ts';
import { startCore } from '../../testing/core';
import { dialogButton } from '../../testing/dialog-button';
import { signIn } from '../../testing/members';
import { type Choice, PlayedBrowser } from '../../testing/played-browser';
import { startSandbox } from '../../testing/sandbox';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { InAppBrowser } from '../core/device/in-app-browser';
import { PopMessageService } from '../core/messages/pop-message.service';
import { type PaymentEnd, paymentOfTrips } from './payment';
import { PaymentService } from './payment.service';

/**
 * The same text is expected below as the `nif` in the request that creates a payment.
 */
const maria = '41520964F';
const { creditCard, paypal, amazonPay } = PaymentMethodCode;

let world: World;
/**
 * Replaced at each start of the app, so its choices and opened pages count from the last start.
 */
let browser: PlayedBrowser;
let payments: PaymentService;

beforeEach(async () => {
  localStorage.clear();
  // Emptied storage comes first, as a payment kept by an earlier test would be taken up by the app
  // when it starts.
  world = startSandbox().world;
  // Charges are in cents and payments in euros: 1250 + 830 = 2080 is charged as 20.8.
  addFailedCharge(world, customers.mariaDelMar, 1250);
  addFailedCharge(world, customers.mariaDelMar, 830);
  await startApp();
  await signIn(maria);
});

/**
 * Called again within a test, this is a restart. It clears neither localStorage nor the world, and
 * nobody is signed in by it.
 */
async function startApp(): Promise<void> {
  browser = new PlayedBrowser();
  await startCore(provideIonicAngular({ animated: false }), provideTranslateService(), {
    provide: InAppBrowser,
    useValue: browser,
  });
  // The service is fetched anew, since the one from before the restart belongs to the former
  // injector.
  payments = TestBed.inject(PaymentService);
}

/** One press in the dialog, of whoever sees what is unpaid. */
async function press(
  method: PaymentMethodCode,
  ...choices: Choice[]
): Promise<PaymentEnd['state']> {
  // Queued before the payment, because the page that uses them opens while `pay` is still running.
  browser.choices.push(...choices);
  const unpaid = await payments.unpaidTrips();
  // So 'paid' can also mean that nothing was left to pay: no payment is started then, and the
  // choices stay in the queue.
  if (!unpaid.length) return 'paid';
  const payer = String(customers.mariaDelMar);
  return (await payments.pay(paymentOfTrips(unpaid, payer, method))).state;
}

/**
 * Both are functions, so that each expectation reads the sandbox as it is at that moment.
 */
const unsettled = () => world.quayline.failedCharges.filter(({ isSettled }) => !isSettled).length;
const charged = () => world.payments.charges.map(({ amount }) => amount);

describe.each([
  ['by card', creditCard, 'V3'],
  ['by card in the older protocol', creditCard, 'V2'],
  ['by Amazon Pay', amazonPay, 'V3'],
] as const)('card trips paid %s', (_name, method, payMode) => {
  // Runs after the outer preparation, which has just made the world. The switch therefore needs no
  // reset.
  beforeEach(() => (world.switches.payMode = payMode));

  it('are settled together, as soon as the payment has arrived', async () => {
    expect(await press(method, 'refuse')).toBe('refused');
    // A refusal leaves both charges open and takes no money. The next press settles both by one
    // payment of 20.8, not by 12.5 and 8.3.
    expect([unsettled(), charged()]).toEqual([2, []]);
    expect(await press(method, 'pay')).toBe('paid');
    expect([unsettled(), charged()]).toEqual([0, [20.8]]);
  });

  it('are settled at the next start when their payment was lost sight of, and nothing is told', async () => {
    // Neither entry has a count, so the answers stay lost over both presses until the list is
    // emptied.
    world.interruptions.push(
      { path: 'transactionresult', connection: 'lost' },
      { path: 'amazonpay/checkout', connection: 'lost' },
    );
    expect(await press(method, 'pay')).toBe('unknown');
    expect(await press(method)).toBe('unknown');
    // Emptied in place, as the sandbox holds this very array.
    world.interruptions.length = 0;

    await startApp();
    // Before anybody has signed in, a kept payment settles nothing. This is awaited so that the
    // count of 2 is no matter of timing.
    await payments.settleKept();
    expect(unsettled()).toBe(2);
    await signIn(maria);
    // The sign-in doesn't wait for the settlement that it sets off, hence the polling.
    await vi.waitUntil(() => unsettled() === 0);
    expect(charged()).toEqual([20.8]);
    expect(TestBed.inject(PopMessageService).messageActual).toBeNull();
  });
});

it('tells the payment service who pays, and how much where amounts come as texts', async () => {
  // Set before the press, so that the unpaid trips are already read with it. Amounts added as
  // texts would give '1250830' or the like instead of '2080'.
  world.switches.isLeastKind = true;
  await press(paypal, 'pay');
  const created = world.requests.find(({ path }) => path.endsWith('paymenthub/v3/create'));
  // If no such request was sent, `created` is undefined and the match fails too.
  expect(created?.body).toMatchObject({
    merchantTransactionId: 'QUAYLINE-QL00001',
    transactionAmount: '2080',
    platform: 'AndroidE',
    nif: '41520964F',
  });
});

describe('a trip that was paid, but could not be settled', () => {
  beforeEach(async () => {
    // Without a count it fails until it is removed. The payment is 'paid' nevertheless: the money
    // has arrived, and the settlement is a step of its own.
    world.interruptions.push({ path: 'update-error-payment', status: 500 });
    expect(await press(creditCard, 'pay')).toBe('paid');
    expect(unsettled()).toBe(2);
  });

  it('is settled later by its own member', async () => {
    await startApp();
    world.interruptions.length = 0;
    // Signs in somebody else, for whom the kept payment must settle nothing, although the server
    // answers again by now.
    await signIn();
    await payments.settleTrips();
    expect(unsettled()).toBe(2);
    await signIn(maria);
    await payments.settleTrips();
    expect([unsettled(), charged()]).toEqual([0, [20.8]]);
  });

  it('is never asked for again, and stands in the way of no other one', async () => {
    await startApp();
    await signIn(maria);
    // Nothing in place of the list doesn't say that they are settled.
    world.interruptions.push({ path: 'error-payment-data', body: '' });
    expect(await payments.unpaidTrips()).toEqual([]);
    // Takes away the empty list alone. The failing settlement stays in place for the rest of the
    // test.
    world.interruptions.pop();
    expect(await payments.unpaidTrips()).toEqual([]);
    addFailedCharge(world, customers.mariaDelMar, 500);
    expect(await press(paypal, 'pay')).toBe('paid');
    // Only the new charge of 500 is paid, as 5 euros. All three stay unsettled, as the server
    // still refuses to settle.
    expect([unsettled(), charged()]).toEqual([3, [20.8, 5]]);
    expect(await payments.unpaidTrips()).toEqual([]);
  });

  it('is forgotten when the card service lists it no more', async () => {
    // Settled by other means than the app, whose own request would still fail here. The kept
    // payment has to go all the same.
    for (const charge of world.quayline.failedCharges) charge.isSettled = true;
    await payments.settleTrips();
    expect(localStorage.getItem('OPEN_PAYMENTS')).toBe('[]');
  });
});

it.each([
  ['Amazon', amazonPay, 'V3'],
  ['PayPal', paypal, 'V3'],
  ['PayPal in the older protocol', paypal, 'V2'],
] as const)(
  'a page of %s that was left is opened again, and nothing is paid in its place without a word',
  async (_name, method, payMode) => {
    world.switches.payMode = payMode;
    const pressAnother = async (answer: string) => {
      // Not awaited yet: the press waits for an answer in the dialog, which the next line gives.
      // Until the button is there the click throws, and `waitFor` tries again.
      const another = press(creditCard, 'pay');
      await vi.waitFor(() => dialogButton(`PAY_AGAIN.${answer}`)!.click());
      return another;
    };
    expect(await press(method, 'close')).toBe('unknown');
    expect(await pressAnother('WAIT')).toBe('unknown');
    expect(browser.opened).toHaveLength(1);
    // Waiting opened no page, so its 'pay' is still queued and would be taken before the 'close'
    // of the next press.
    browser.choices.length = 0;
    expect(await press(method, 'close')).toBe('unknown');
    // Two openings of one address: the page that was left is used again, and no second payment is
    // made for it.
    expect(new Set(browser.opened).size).toBe(1);
    // At the gate nobody can wait for half an hour.
    expect(await pressAnother('PAY')).toBe('paid');
    expect([unsettled(), charged()]).toEqual([0, [20.8]]);
  },
);

describe('a payment during which the phone ends the app', () => {
  const restart = async () => {
    await startApp();
    await signIn(maria);
    await payments.settleTrips();
  };
  const transactions = () => [...world.payments.transactions.values()];

  it.each([creditCard, paypal])('is found although it took its time (%s)', async (method) => {
    expect(await press(method, 'close')).toBe('unknown');
    await restart();
    // Changes the sandbox's own transaction, as the spread copies only the list. The restart
    // before it found the payment still open, and must not have dropped it.
    transactions()[0].state = 'paid';
    expect(await press(method, 'pay')).toBe('paid');
    expect([unsettled(), transactions().length]).toEqual([0, 1]);
  });

  it('is settled once its page has told that it was paid', async () => {
    // The page tells that it was paid, but the result can't be had, so the press can't end with
    // 'paid'.
    world.interruptions.push({ path: 'transactionresult', status: 404 });
    expect(await press(paypal, 'pay')).toBe('unknown');
    await restart();
    // An hour passes at once, and from here on the clock stands still. Even then the app has to
    // ask before another payment takes the place of this one.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 60 * 1000);
    onTestFinished(() => void vi.restoreAllMocks());
    const another = press(creditCard, 'pay');
    await vi.waitFor(() => dialogButton('PAY_AGAIN.WAIT')!.click());
    expect(await another).toBe('unknown');
    world.interruptions.length = 0;
    await restart();
    expect([unsettled(), transactions().length]).toEqual([0, 1]);
  });
});
