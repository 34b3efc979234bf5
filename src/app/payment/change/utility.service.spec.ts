/*
 * Plays changes and debts of a stored booking through `UtilityService`, from the press of the
 * button to what the sandbox has booked and charged. A test hands over its change as a callback,
 * which `updateBooking` runs on the stores, and queues what the traveller will do on the payment
 * page. The result is checked on several sides: the returned boolean, the texts told, the number
 * of saves, the pages opened and the booking itself. Several tests alter the sandbox in the middle
 * of a payment, so there the order of the steps is what is tested.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { pendingOf, type BookedTrip, type Booking } from '../../../../sandbox/bookings/booking.ts';
import { addBooking, payBooking } from '../../../../sandbox/bookings/bookings.ts';
import { charge } from '../../../../sandbox/payment/payments.ts';
import type { World } from '../../../../sandbox/world.ts';
import { anOffer, aSailing } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { dialogButton } from '../../../testing/dialog-button';
import { PlayedBrowser } from '../../../testing/played-browser';
import { startSandbox } from '../../../testing/sandbox';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { AdditionalServicesService } from '../../booking/extras/additional-services.service';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { extrasRequest } from '../../booking/extras/extras-offer';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { InAppBrowser } from '../../core/device/in-app-browser';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { UtilityService } from './utility.service';

let world: World;
let booking: Booking;
let browser: PlayedBrowser;
let updates: UtilityService;
let reservations: ReservationPersService;
let meal: AdditionalService;
/**
 * Stands in for the messages on the screen. The fake service below pushes each text here, in the
 * order in which they were told.
 */
let told: string[];

beforeEach(async () => {
  localStorage.clear();
  world = startSandbox().world;
  booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9 });
  browser = new PlayedBrowser();
  told = [];
  await startCore(
    provideIonicAngular({ animated: false }),
    provideTranslateService(),
    { provide: InAppBrowser, useValue: browser },
    { provide: PopMessageService, useValue: { open: (text: string) => told.push(text) } },
  );
  updates = TestBed.inject(UtilityService);
  reservations = TestBed.inject(ReservationPersService);
  // The booking has to be open first: the request for the extras is built from the trip that the
  // stores hold by then.
  await firstValueFrom(TestBed.inject(ChangeSessionService).open(booking.locator));
  const offer = await firstValueFrom(
    TestBed.inject(AdditionalServicesService).getAdditionalServices(
      extrasRequest(reservations.reservationTripActual.ida),
    ),
  );
  meal = offer.find(({ categoria }) => categoria === 'Servicio Menu')!;
});

const startAgain = vi.fn();
// One mock serves the whole run, so its calls are forgotten before each test.
beforeEach(() => void startAgain.mockClear());
/**
 * Handed over, not called here: it would otherwise alter the stores before `updateBooking` has
 * begun.
 */
const addMeal = () => reservations.setAddAdditionalServiceChange(meal, 'ida');
const pressPay = (amount = meal.precio) => updates.updateBooking({ amount }, startAgain, addMeal);
/**
 * Read from the booking in the sandbox, not from the stores. A meal that is merely chosen or waits
 * for its payment doesn't count.
 */
const bookedMeals = () => booking.trip.legs[0].extras.reduce((sum, { units }) => sum + units, 0);
/**
 * Counts requests, so a save that was refused or had no effect would show as well.
 */
const saves = () => world.requests.filter(({ path }) => path.endsWith('crearReserva')).length;

describe('a change of a stored booking', () => {
  it('is booked when it is paid, by one save however often the button is pressed', async () => {
    browser.choices.push('pay');
    // Both presses begin before either has an answer. The second ends with false and neither saves
    // nor opens a page.
    expect(await Promise.all([pressPay(), pressPay()])).toEqual([true, false]);
    expect([saves(), browser.opened.length, bookedMeals()]).toEqual([1, 1, 1]);
    expect(pendingOf(booking)).toBe(0);
  });

  it('is not when the card is declined, and can be paid then', async () => {
    // One choice for each press: the declined card leaves no meal and a single text, and the
    // second press pays for the same change.
    browser.choices.push('refuse', 'pay');
    expect([await pressPay(), bookedMeals()]).toEqual([false, 0]);
    expect(told).toEqual(['CHECKOUT.PAYMENT.ERROR_MESSAGE.GENERAL_DESC_REJECTED']);
    expect([await pressPay(), bookedMeals()]).toEqual([true, 1]);
  });

  // A refusal is told in the company's own words. An answer without a price is a failure too, even
  // though it reports no error, since nobody could say what to pay.
  it.each([
    ['a refusal', 200, { existeError: true, descripcionError: 'No' }, 'No'],
    ['an answer without a price', 200, { existeError: false }, 'COMMON.MESSAGE_ERRORS.ERROR_2'],
    ['a failing server', 500, {}, 'COMMON.MESSAGE_ERRORS.ERROR_2'],
  ])('is told of after %s, and nothing is paid', async (_what, status, answer, text) => {
    const body = { localizador: booking.locator, ...answer };
    world.interruptions.push({ path: 'crearReserva', times: 1, status, body });
    expect([await pressPay(), told, browser.opened]).toEqual([false, [text], []]);
    // A busy state left behind by a failure would block the payment form for good.
    expect(updates.isBusy()).toBe(false);
  });

  it.each([
    ['the booking is read', 'consultarReservas', {}],
    ['it is saved', 'crearReserva', {}],
    ['it is refused', 'crearReserva', { body: { existeError: true, descripcionError: 'No' } }],
  ])(
    'is neither paid nor told of when a link leads to another trip while %s',
    async (_state, path, answer) => {
      // The delay keeps the answer away long enough for the new search to begin before it arrives.
      world.interruptions.push({ path, delay: 100, ...answer });
      const asked = () => world.requests.filter((one) => one.path.endsWith(path)).length;
      // Opening the booking may already have asked the same path, so what counts is one request
      // more than before.
      const before = asked();
      const end = pressPay();
      await vi.waitUntil(() => asked() > before);
      // Has to come after the request has gone out and before its answer. The change then belongs
      // to a trip that is no longer shown, so even a refusal isn't told.
      TestBed.inject(BookingSessionService).startNewSearch();
      expect([await end, told, browser.opened]).toEqual([false, [], []]);
    },
  );

  it('is confirmed without a payment when it costs nothing', async () => {
    const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
    const change = () => reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
    // No amount is given. The change is saved and confirmed, and no payment page opens.
    expect(await updates.updateBooking({}, startAgain, change)).toBe(true);
    expect([booking.trip.contact.email, browser.opened]).toEqual(['new@example.com', []]);
  });

  it('takes no crossing that has left, nor a meal on it, and other changes after the way out', async () => {
    // Midnight of today lies in the past, so this ship has left.
    const missed = aSailing({ fechaSalida: DateUtils.today(), horaSalida: '00:00' });
    const take = () => reservations.setDataRateSelected(anOffer(), 'ida', missed);
    expect([await updates.updateBooking({}, startAgain, take), saves()]).toEqual([false, 0]);

    // Twenty days on, the crossing in nine days is over. Only `Date` is faked, because the timers
    // are still needed for waiting.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 20 * 86_400_000 });
    onTestFinished(() => void vi.useRealTimers());
    expect([await updates.updateBooking({}, startAgain, addMeal), saves()]).toEqual([false, 0]);
    const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
    // An email address is among the contact fields, which `SendableChangeService` lets through
    // even when a booking allows no other changes.
    const change = () => reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
    expect([await updates.updateBooking({}, startAgain, change), saves()]).toEqual([true, 1]);
  });

  it('is never called made when it is none', async () => {
    // Alters nothing. The amount of 9 doesn't make it a change: the fields are compared, and
    // nothing is sent.
    const leaveIt = () => undefined;
    const end = updates.updateBooking({ amount: 9 }, startAgain, leaveIt);
    // `startAgain` is called once the notice is answered, so without this click its count would
    // stay at 0.
    await vi.waitFor(() => dialogButton('COMMON.BUTTONS.UNDERSTAND')!.click());
    expect([await end, saves(), startAgain.mock.calls.length]).toEqual([false, 0, 1]);
  });

  it('is told to come too late on the day of departure, unless it is for a check-in', async () => {
    const { day } = booking.trip.legs[0].ticket.crossing;
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${day}T00:00:00+01:00`) });
    onTestFinished(() => void vi.useRealTimers());
    // The refused press opens no page and leaves this choice in the queue, where the check-in then
    // finds it.
    browser.choices.push('pay');
    expect([await pressPay(), saves()]).toEqual([false, 0]);
    // For a check-in, `SendableChangeService` doesn't ask whether the booking still allows
    // changes.
    const update = { amount: meal.precio, isCheckin: true };
    expect(await updates.updateBooking(update, startAgain, addMeal)).toBe(true);
    expect(bookedMeals()).toBe(1);
  });

  it.each([1, 2])(
    'that is free is no payment to wait for or to tell of (%d lost answers)',
    async (times) => {
      // The holder is read within the callback, at the time of each save, and only the given field
      // is replaced.
      const save = (more: object) =>
        updates.updateBooking({}, startAgain, () => {
          const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
          reservations.editPassenger({ ...holder, ...more }, 0);
        });
      // With two failures the second save meets one as well. It must still end well and add no
      // second text.
      world.interruptions.push({ path: 'confirmarreserva', status: 500, times });
      expect(await save({ email: 'new@example.com' })).toBe(false);
      expect(await save({ phone: '699123123' })).toBe(true);
      // Both fields are expected: the first change was saved without a confirmation, and the
      // second must not push it out.
      expect(booking.trip.contact).toMatchObject({ email: 'new@example.com', phone: '699123123' });
      expect(told).toEqual(['COMMON.MESSAGE_ERRORS.ERROR_2']);
    },
  );

  it('is saved without asking for what the booking owes anyway', async () => {
    const owing = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, pending: 25.4 });
    // Opens another booking in place of the prepared one, so `reservations` now holds the trip
    // with the debt.
    await firstValueFrom(TestBed.inject(ChangeSessionService).open(owing.locator));
    const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
    const change = () => reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
    expect(await updates.updateBooking({}, startAgain, change)).toBe(true);
    // The 25.4 are still owed afterwards: the debt is neither asked for nor lost with the change.
    expect([owing.trip.contact.email, pendingOf(owing)]).toEqual(['new@example.com', 25.4]);
  });

  it('is not paid twice when its payment is known only later', async () => {
    browser.choices.push('close');
    expect(await pressPay()).toBe(false);
    // The money comes after the app has given up waiting. The next press queues no choice and has
    // to find the payment by itself: one save in all, and one meal.
    payLater();
    expect([await pressPay(), saves(), bookedMeals()]).toEqual([true, 1, 1]);
  });

  describe('while which somebody else saves another one', () => {
    const payMeanwhile = (elsewhere: Partial<BookedTrip>) => {
      browser.choices.push('pay');
      // The real method is kept before the spy takes its place, as the spy still has to open the
      // page.
      const open = browser.open.bind(browser);
      vi.spyOn(browser, 'open').mockImplementation((url) => {
        // Happens when the page opens, which is after the change was saved and before it is paid.
        booking.trip = { ...booking.trip, ...elsewhere };
        // The other save displaces the one that waits for its payment. `PaidChangeService`
        // therefore finds it missing and sends it again on top.
        booking.unpaidChange = null;
        return open(url);
      });
      return pressPay();
    };

    it('is booked all the same', async () => {
      const contact = { ...booking.trip.contact, phone: '699' };
      expect(await payMeanwhile({ contact })).toBe(true);
      // The phone number saved elsewhere and the paid meal both stand, and nothing is owed: what
      // was paid counts for the second save.
      expect([booking.trip.contact, bookedMeals(), pendingOf(booking)]).toEqual([contact, 1, 0]);
      expect(world.payments.charges).toHaveLength(1);
    });

    it('is not called made when the trip has moved', async () => {
      // Borrows the legs of a booking two days later. The meal was paid for a crossing that the
      // trip no longer has, so the change ends as not made, and the traveller is told so.
      const { legs } = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 11 }).trip;
      expect([await payMeanwhile({ legs }), told]).toEqual([
        false,
        ['CHECKOUT.PAYMENT.ARRIVED_IN_VAIN'],
      ]);
    });
  });

  it('is neither called lost nor paid twice while the company has yet to hear of its payment', async () => {
    const open = browser.open.bind(browser);
    let unheard = {};
    vi.spyOn(browser, 'open').mockImplementation((url) => {
      // The booking as it is before the payment. Its payments are copied apart, since a shallow
      // copy would share the list with the booking.
      unheard = { ...booking, payments: [...booking.payments] };
      return open(url);
    });
    browser.choices.push('pay');
    // Holds the result back long enough to swap the booking below before the app reads it.
    world.interruptions.push({ path: 'transactionresult', delay: 300, times: 2 });
    const end = pressPay();
    await vi.waitUntil(() => world.payments.charges.length > 0);
    const heard = { ...booking };
    // Puts the state from before the payment back: the card is charged, but the company doesn't
    // know it yet. The change is then neither booked nor displaced, which `book` answers with
    // undefined.
    Object.assign(booking, unheard);
    expect([await end, told]).toEqual([
      false,
      ['CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_BOOKING_DESC'],
    ]);
    // Now the company has heard. The same press finds the change booked, without a second charge.
    Object.assign(booking, heard);
    expect([await pressPay(), bookedMeals(), world.payments.charges.length]).toEqual([true, 1, 1]);
  });

  it('undoes nothing that the office has changed while nobody could say whether it is paid', async () => {
    browser.choices.push('close', 'pay');
    // Both answers about the payment fail, so it can be called neither paid nor unpaid.
    world.interruptions.push({ path: 'transactionresult', status: 500, times: 2 });
    expect(await pressPay()).toBe(false);
    // The office's change comes while the payment is in doubt. Sending the old save again as it
    // was would bring the former phone number back.
    booking.trip = { ...booking.trip, contact: { ...booking.trip.contact, phone: '699' } };
    expect(await pressPay()).toBe(false);
    const saving = pressPay();
    // The press goes on only after this answer, so it is awaited afterwards.
    await vi.waitFor(() => dialogButton('CHECKOUT.PAYMENT.PAY_AGAIN.PAY')!.click());
    expect(await saving).toBe(true);
    expect([booking.trip.contact.phone, bookedMeals()]).toEqual(['699', 1]);
    expect(world.payments.charges).toHaveLength(1);
  });

  it('begins again once another one is found to be paid, which stays with what the office has changed', async () => {
    browser.choices.push('close');
    expect(await pressPay()).toBe(false);
    payLater();
    booking.trip = { ...booking.trip, contact: { ...booking.trip.contact, phone: '699' } };
    // Run once for each attempt. A holder read outside could bring the old phone number into the
    // second one.
    const change = () => {
      const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
      reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
    };
    // The paid meal is booked first, and the new email isn't sent with it. The trip has changed
    // under the traveller's hands, so the attempt ends with false and `startAgain`.
    expect(await updates.updateBooking({}, startAgain, change)).toBe(false);
    expect([told.at(-1), startAgain.mock.calls.length]).toEqual([
      'CHECKOUT.PAYMENT.ARRIVED_CHANGE',
      1,
    ]);
    expect(await updates.updateBooking({}, startAgain, change)).toBe(true);
    expect(booking.trip.contact).toMatchObject({ email: 'new@example.com', phone: '699' });
    expect(bookedMeals()).toBe(1);
  });
});

/** On the page that was closed too early, or by a bank that took its time. */
function payLater(): void {
  // Takes the earliest transaction, so a test has to have begun its payment before it calls this.
  // The app isn't informed and has to ask.
  const [transaction] = world.payments.transactions.values();
  charge(world, transaction);
}

it('pays what a stored booking owes, and leaves it as it is', async () => {
  const owing = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, pending: 'all' });
  browser.choices.push('pay');
  const payment = {
    localizador: owing.locator,
    importe: pendingOf(owing),
    method: PaymentMethodCode.creditCard,
  };
  // No save is sent: paying a debt changes nothing in the trip.
  expect([await updates.payNow(payment), pendingOf(owing), saves()]).toEqual([true, 0, 0]);
});

it.each([0, 10])('takes only the %d € of a debt that nobody has paid elsewhere', async (left) => {
  const owing = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, pending: 'all' });
  // Read before the payment elsewhere, so the app is told the full debt although only `left` of it
  // remains.
  const importe = pendingOf(owing);
  payBooking(owing, { reference: 'by the web', amount: importe - left, card: '' });
  browser.choices.push('pay');
  const method = PaymentMethodCode.creditCard;
  const end = updates.payNow({ localizador: owing.locator, importe, method });
  // A smaller amount has to be agreed to first. With 0 left there is no question, no page and no
  // charge, and the answer is still true.
  if (left) await vi.waitFor(() => dialogButton('MODAL_CHANGE_PRICE.BUY')!.click());
  expect(await end).toBe(true);
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual(left ? [left] : []);
});

it('asks what a booking still owes before the debt is paid again', async () => {
  const owing = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, pending: 'all' });
  const payment = {
    localizador: owing.locator,
    importe: pendingOf(owing),
    method: PaymentMethodCode.amazonPay,
  };
  // The second choice must stay unused: the debt was paid in between, so the next call opens no
  // page, and one charge remains.
  browser.choices.push('close', 'pay');
  expect(await updates.payNow(payment)).toBe(false);
  payLater();
  expect([await updates.payNow(payment), browser.opened.length]).toEqual([true, 1]);
  expect(world.payments.charges).toHaveLength(1);
});
