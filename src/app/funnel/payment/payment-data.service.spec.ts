import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { pendingOf } from '../../../../sandbox/bookings/booking.ts';
import { addBooking, payBooking } from '../../../../sandbox/bookings/bookings.ts';
import { charge, refuse } from '../../../../sandbox/payment/payments.ts';
import type { Interruption } from '../../../../sandbox/traffic.ts';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { dialogButton } from '../../../testing/dialog-button';
import { signIn } from '../../../testing/members';
import { type Choice, PlayedBrowser } from '../../../testing/played-browser';
import { startSandbox } from '../../../testing/sandbox';
import { FunnelDataService } from '../../booking/analytics/funnel-data.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { PlanningService } from '../../booking/planning/planning.service';
import type { CheckoutPassenger } from '../../booking/reservation/reservation';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { InAppBrowser } from '../../core/device/in-app-browser';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { PaymentDataService, type Purchase } from './payment-data.service';

let world: World;
let browser: PlayedBrowser;
let purchases: PaymentDataService;

beforeEach(async () => {
  localStorage.clear();
  world = startSandbox().world;
  world.stoppedAt = new Date('2027-03-01T09:00:00Z');
  browser = new PlayedBrowser();
  await startCore(
    provideIonicAngular({ animated: false }),
    provideTranslateService({ lang: 'en' }),
    { provide: InAppBrowser, useValue: browser },
  );
  purchases = TestBed.inject(PaymentDataService);
  world.bookings.length = 0;
});

/** Somebody has chosen the first seat of a day, and told who they are. */
async function chooseTrip(fechaIda = '10/03/2027'): Promise<void> {
  const searches = TestBed.inject(NextTripPersService);
  const reservations = TestBed.inject(ReservationPersService);
  searches.updateNextTripPlanning({
    ...{ codigoOrigen: 'DEN', codigoDestino: 'NIB', tipoViaje: 'ida', fechaIda },
    ...{ adultos: '1', residencia: 'P', bonus: 'N' },
  });
  searches.setTripActualSelection('ida');
  const plan = TestBed.inject(PlanningService).getPlanning(searches.nextTripPlanningActual, false);
  const [sailing] = (await firstValueFrom(plan))[0].travel.trayectos;
  reservations.setDataRateSelected(sailing.acomodaciones[0], 'ida', sailing);
  const ana: Partial<CheckoutPassenger> = {
    ...{ name: 'Ana', lastName: 'Serra', secondLastName: '', sex: 'M', tipology: 'A' },
    ...{ birthday: '01/02/1990', documentType: 'D', documentId: '12345678Z', nationality: 'ES' },
    ...{ email: 'ana@example.com', prefixPhone: '34', phone: '600100200', documentExpiration: '' },
  };
  reservations.setAddPassenger([ana as CheckoutPassenger], 'ida');
  reservations.setPassengersToSave([{ ...ana, name: 'Marc' } as CheckoutPassenger]);
}

/** Somebody has corrected the e-mail address of a stored booking that owes something. */
async function changeBooking(): Promise<void> {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', pending: 20 });
  await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));
  const reservations = TestBed.inject(ReservationPersService);
  const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
  reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
}

function press(...choices: Choice[]): Promise<Purchase> {
  browser.choices.push(...choices);
  return purchases.buy(PaymentMethodCode.creditCard);
}

const tap = (name: string) => vi.waitFor(() => dialogButton(name)!.click());
const asked = (path: string) => world.requests.filter((one) => one.path === `/api/${path}`);
const message = () => TestBed.inject(PopMessageService).messageActual;
const page = () => TestBed.inject(Router).url;

it('a new booking is made and paid once, whatever happens on the way', async () => {
  await signIn();
  await chooseTrip();
  // Without the club it is a purchase all the same.
  world.interruptions.push({ path: 'dataall', status: 500 });
  expect(await Promise.all([press('close'), press()])).toEqual([{}, {}]);
  expect(asked('crearReserva')).toHaveLength(1);
  expect(page()).toBe('/');

  expect(await press('refuse')).toEqual({ isRefused: true });
  expect(await press('pay')).toEqual({});
  await vi.waitFor(() => expect(page()).toBe('/confirmation'));
  const held = world.bookings.filter(({ isCancelled }) => !isCancelled);
  expect(held.map(pendingOf)).toEqual([0]);
  expect(world.payments.charges).toHaveLength(1);

  const companions = () =>
    asked('loyalty/user/member/dataall').map(({ body }) => JSON.stringify(body));
  await vi.waitFor(() => expect(companions()).toEqual([expect.stringContaining('"Marc"')]));

  // The traveller comes back by the browser's own button.
  await press('pay');
  expect(world.payments.charges).toHaveLength(1);
});

describe('a new search after a payment that nobody has told the end of', () => {
  const held = () => world.bookings.filter(({ isCancelled }) => !isCancelled);

  const transaction = () => [...world.payments.transactions.values()][0];
  const payLate = () => charge(world, transaction());
  const searchAgain = (day?: string) => {
    TestBed.inject(BookingSessionService).startNewSearch();
    return chooseTrip(day);
  };

  beforeEach(async () => {
    await chooseTrip();
    expect(await press('close')).toEqual({});
    await searchAgain();
  });

  it('tells of the money that has arrived before it takes any more', async () => {
    await searchAgain('11/03/2027');
    payLate();
    expect(await press()).toEqual({});
    expect(message()).toContain('ARRIVED_DESC');
    expect([asked('crearReserva').length, held().map(pendingOf)]).toEqual([1, [0]]);
    await press('pay');
    expect(held().map(pendingOf)).toEqual([0, 0]);
  });

  it('leads to what was bought instead of buying the same trip again', async () => {
    payLate();
    world.interruptions.push({ path: 'consultarReservas', status: 500, times: 1 });
    for (const reached of ['/', '/confirmation']) {
      const purchase = press();
      await vi.waitFor(() => expect(message()).toContain('ARRIVED_DESC'));
      TestBed.inject(PopMessageService).close();
      expect(await purchase).toEqual({});
      expect(page()).toBe(reached);
    }
    expect(asked('crearReserva')).toHaveLength(1);
    const { isModification, locator } =
      TestBed.inject(ReservationPersService).getModifyinbReservation();
    expect([isModification, locator]).toEqual([true, held()[0].locator]);
    const funnel = TestBed.inject(FunnelDataService);
    expect(funnel.getDataByEventType('funnel_purchase', locator)).toMatchObject({
      total: world.payments.charges[0].amount,
      fecha_ida: '10/03/2027',
    });
  });

  it('gives a booking back whose payment was refused, and pays the new one', async () => {
    refuse(transaction());
    await press('pay');
    expect([held().map(pendingOf), world.payments.charges.length]).toEqual([[0], 1]);
  });

  it('pays nothing as long as it cannot ask', async () => {
    world.interruptions.push({ path: 'transactionresult', connection: 'lost' });
    expect(await press()).toEqual({});
    expect(message()).toContain('UNCONFIRMED_DESC');
    expect(asked('crearReserva')).toHaveLength(1);
  });
});

it.each<[string, Choice, object]>([
  ['its payment seems to be refused', 'pay', { errorCode: '2' }],
  ['its page was left, and it was paid elsewhere', 'close', {}],
])(
  'a booking that the company calls paid is never cancelled, though %s',
  async (_, choice, body) => {
    await chooseTrip();
    world.interruptions.push({ path: 'transactionresult', body });
    await press(choice);
    const [booking] = world.bookings;
    payBooking(booking, { reference: 'by the web', amount: pendingOf(booking), card: '' });
    await press();
    await vi.waitFor(() => expect(page()).toBe('/confirmation'));
    expect([world.bookings.length, booking.isCancelled]).toEqual([1, false]);
  },
);

it('a payment page that was closed is opened again, unless the trip has changed', async () => {
  await chooseTrip();
  world.interruptions.push({ path: 'transactionresult', body: {}, times: 4 });
  await press('close');
  await press('close');
  expect(world.payments.transactions.size).toBe(1);
  TestBed.inject(ReservationPersService).updateInvoice({ cifNif: 'B12345674', code: 'ABC' });
  await Promise.all([press('pay'), tap('PAY_AGAIN.PAY')]);
  expect(world.payments.transactions.size).toBe(2);
  expect(world.payments.charges).toHaveLength(1);
});

it('a refused card leaves the stored booking alone that was to be extended', async () => {
  await changeBooking();
  const purchase = press('refuse');
  await tap('MODAL_CHANGE_PRICE.BUY');
  expect(await purchase).toEqual({ isRefused: true });
  expect(asked('cancelarReserva')).toEqual([]);
  expect(message()).toContain('GENERAL_DESC_REJECTED');
  expect(page()).toBe('/');
});

it('another price is shown before it is paid, also when it comes as text', async () => {
  await chooseTrip();
  const body = { localizador: 'ABC123', existeError: false, importePendiente: '1234.5' };
  world.interruptions.push({ path: 'crearReserva', body });
  const purchase = press('pay');
  await vi.waitFor(() => expect(document.body.textContent).toContain('1234,50'));
  await tap('COMMON.BUTTONS.CLOSE');
  expect(await purchase).toEqual({});
  expect([message(), browser.opened]).toEqual([null, []]);
});

it.each<[Choice, string]>([
  ['pay', 'ARRIVED_CHANGE'],
  ['refuse', 'GENERAL_DESC_REJECTED'],
])('a session that ends while a change is paid (%s) cancels nothing', async (choice, told) => {
  await changeBooking();
  const purchase = press(choice);
  await tap('MODAL_CHANGE_PRICE.BUY');
  await vi.waitFor(() => expect(browser.opened).toHaveLength(1));
  TestBed.inject(BookingSessionService).startNewSearch();
  await purchase;
  expect(message()).toContain(told);
  expect(asked('cancelarReserva')).toEqual([]);
});

it('whoever turns to another trip while one is booked does not pay for it', async () => {
  const starts = [chooseTrip, changeBooking];
  world.interruptions.push({ path: 'crearReserva', delay: 100 });
  for (const [index, choose] of starts.entries()) {
    await choose();
    const purchase = press('refuse');
    await vi.waitFor(() => expect(asked('crearReserva')).toHaveLength(index + 1));
    TestBed.inject(BookingSessionService).startNewSearch();
    expect(await purchase).toEqual({});
  }
  expect(browser.opened).toEqual([]);
  expect(world.bookings.map(({ isCancelled }) => isCancelled)).toEqual([true, false]);
});

describe('an answer to a new booking', () => {
  const answer = { localizador: 'ABC123', existeError: false, importePendiente: 0 };

  it.each<[string, Partial<Interruption>, Purchase, string | null]>([
    ['no price', { body: { ...answer, importePendiente: null } }, {}, 'ERROR_2'],
    ['nothing', { body: '' }, { error: 'COMMON.MESSAGE_ERRORS.ERROR_2' }, null],
    [
      'a refusal',
      { body: { ...answer, existeError: true, descripcionError: 'Sin plazas' } },
      {},
      'Sin plazas',
    ],
    [
      'a foreign promotion',
      { body: { existeError: true, descripcionError: 'E-1000' } },
      {},
      'ERROR_1000',
    ],
    ['a failure in words', { status: 500, body: 'Sin plazas' }, { error: 'Sin plazas' }, null],
    [
      'a failure as a record',
      { status: 500, body: { code: 1 } },
      { error: 'COMMON.MESSAGE_ERRORS.ERROR_2' },
      null,
    ],
    [
      'a gateway page',
      { status: 502, body: '<html>' },
      { error: 'COMMON.MESSAGE_ERRORS.ERROR_2' },
      null,
    ],
  ])(
    'that holds %s is told, and never bought for nothing',
    async (_case, interruption, purchase, told) => {
      await chooseTrip();
      world.interruptions.push({ path: 'crearReserva', ...interruption });
      expect(await press('close')).toEqual(purchase);
      if (told) expect(message()).toContain(told);
      else expect(message()).toBeNull();
      expect(asked('confirmarreserva')).toEqual([]);
    },
  );
});
