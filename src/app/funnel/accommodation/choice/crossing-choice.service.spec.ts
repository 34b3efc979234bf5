/*
 * Checks what a choice of crossings leaves behind: the fares in the reservation, the legs that
 * count as chosen and the amount to pay. The first group hands sample sailings straight to
 * CrossingChoiceService and answers its dialogs by pressing their buttons in the document. The
 * second opens a stored booking in the sandbox, states what is to change, searches and chooses
 * among the sailings found. There the order of steps follows the page: the change is stated first,
 * then the choice starts afresh, then the search runs.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../../../sandbox/bookings/sample-booking.ts';
import { aRate, aSailing, anOffer } from '../../../../testing/booking-samples';
import { startCore } from '../../../../testing/core';
import { dialogButton } from '../../../../testing/dialog-button';
import { startSandbox } from '../../../../testing/sandbox';
import { MapperService } from '../../../booking/bookings/mapper.service';
import { ReservationService } from '../../../booking/bookings/reservation.service';
import { TripLeg, TripType } from '../../../booking/codes/trip-codes';
import { daysOf } from '../../../booking/planning/planning-answer';
import type { Sailing } from '../../../booking/planning/planning-day';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { emissionCharge } from '../../../booking/reservation/reservation-totals';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { crossingOffer } from '../crossing-card/crossing-offer';
import { CrossingSearchService } from '../results/crossing-search.service';
import { CrossingChoiceService } from './crossing-choice.service';
import { PaidLegsService } from './paid-legs.service';

/**
 * Serves two rows of the table further down, one of which takes the move away again by setting
 * movedDaysAgo to undefined.
 */
const moved = { time: '21:00', fare: 'OFE', movedDaysAgo: 3 };
/**
 * The three prices differ, so that an expected amount tells which fare was taken.
 */
const offer = aRate({ codTarifa: 'WEB', importeTarifa: 40 });
const mini = aRate({ codTarifa: 'NOR', importeTarifa: 55 });
const full = aRate({ codTarifa: 'NOR', codFlexibilidad: 'F0', importeTarifa: 70 });

describe('the choice of a crossing', () => {
  let choice: CrossingChoiceService;
  let reservations: ReservationPersService;

  beforeEach(async () => {
    await startCore(provideRouter([]), provideTranslateService());
    choice = TestBed.inject(CrossingChoiceService);
    reservations = TestBed.inject(ReservationPersService);
  });
  // An open dialog would stay in the document, where the next test looks for buttons and dialogs.
  afterEach(() => TestBed.inject(ModalService).removeModal());

  // isOpen is false, so the order of times is checked. Both legs get the same sample sailing
  // unless planning sets another day or hour, which tests with two legs have to do.
  const choose = (directionTravel: TripLeg, tarifas = [mini], planning: Partial<Sailing> = {}) =>
    choice.choose({
      selected: anOffer({ tarifas }),
      planning: aSailing(planning),
      directionTravel,
      isOpen: false,
    });
  // The first rate of a leg is the one in force; null stands for a leg that isn't in the booking.
  const chosen = () => {
    const { ida, vuelta } = reservations.reservationTripActual;
    return [ida, vuelta].map((leg) => (leg.enableJourney ? leg.rates[0].importeTarifa : null));
  };
  // Does nothing where there is no such button, so a missing dialog shows only in the expectations
  // that follow.
  const answer = (name: string) => dialogButton(name)?.click();

  // Each row gives the legs in the order of choosing, the button pressed and the prices left for
  // 'ida' and 'vuelta'. In the first, the way out falls from 40 to 55 and not to 70, though the
  // dearer normal fare is listed earlier. [40, null] comes about in two ways: a way back chosen
  // second is never applied, while one chosen first is reopened.
  it.each<[string, [TripLeg, (typeof mini)[]][], string, (number | null)[]]>([
    [
      'the way out gives up its offer',
      [
        ['ida', [offer, full, mini]],
        ['vuelta', [mini]],
      ],
      'ACCEPT',
      [55, 55],
    ],
    [
      'the way out keeps its offer',
      [
        ['ida', [offer, mini]],
        ['vuelta', [mini]],
      ],
      'MODIFY_GO',
      [40, null],
    ],
    [
      'the new way out gives up its offer',
      [
        ['vuelta', [mini]],
        ['ida', [offer, mini]],
      ],
      'ACCEPT',
      [55, 55],
    ],
    [
      'the new way out keeps its offer',
      [
        ['vuelta', [mini]],
        ['ida', [offer, mini]],
      ],
      'MODIFY_GO',
      [40, null],
    ],
    [
      'the way back keeps its offer',
      [
        ['vuelta', [offer, mini]],
        ['ida', [mini]],
      ],
      'MODIFY_LAP',
      [null, 40],
    ],
  ])('mixes no offer with a normal fare: %s', (_what, legs, decision, expected) => {
    // A day of its own for the way back keeps the order of times out of the question, whichever
    // leg is chosen first.
    const back = { fechaSalida: '09/08/2027', fechaLlegada: '09/08/2027' };
    for (const [leg, fares] of legs) choose(leg, fares, leg === 'vuelta' ? back : {});
    answer(decision);
    expect(chosen()).toEqual(expected);
    // The signal has to agree with the reservation: a leg without a fare must not count as chosen.
    expect(choice.isChosen()).toEqual({ ida: chosen()[0] !== null, vuelta: chosen()[1] !== null });
  });

  it('lets the ship back leave in the minute in which the other arrives, not before', () => {
    choose('ida', [mini], { horaLlegada: '14:00' });
    // One minute too early: isInOrder shows its dialog and gives false, so the leg never gets as
    // far as the fares and stays null.
    choose('vuelta', [mini], { horaSalida: '13:59' });
    expect(chosen()).toEqual([55, null]);
    expect(document.querySelector('[role=dialog]')?.textContent).toContain('NO_VALID');
    choose('vuelta', [mini], { horaSalida: '14:00' });
    expect(chosen()).toEqual([55, 55]);
  });

  it('leaves the way out of a stored booking alone while a way back is added', () => {
    // Chosen before the booking counts as a change, this crossing stands for the stored way out.
    choose('ida', [mini]);
    reservations.setModifyingReservation(true, 'ABC1234');
    reservations.setAddingReturnTrip(true);
    choice.startAfresh();
    choose('vuelta', [offer, mini], { fechaSalida: '09/08/2027' });
    // To keep the offer on the way back, the way out would have to be reopened. settleFares
    // doesn't do that while a return is added, so the way back is left unchosen.
    answer('MODIFY_LAP');
    expect(choice.isChosen()).toEqual({ ida: true, vuelta: false });
    expect(chosen()).toEqual([55, null]);
  });

  it('begins anew with both legs when a change is searched for again', () => {
    choose('ida', [mini]);
    choose('vuelta', [mini], { horaSalida: '20:00' });
    reservations.setModifyingReservation(true, 'ABC1234');
    // With no way back being added and no change of hour, no leg may stay, so both are reopened.
    choice.startAfresh();
    expect(chosen()).toEqual([null, null]);
  });

  it('charges the emissions of the new route of a stored booking, not of the booked one', () => {
    reservations.setModifyingReservation(true, 'ABC1234');
    // The booked route's 9 must give way to 3 + 4 = 7; a result of 16 would mean that both were
    // charged.
    reservations.setEmissionCharge(9);
    choose('ida', [{ ...mini, importeCpe: 3 }]);
    choose('vuelta', [{ ...mini, importeCpe: 4 }], { horaSalida: '20:00' });
    expect(emissionCharge(reservations.reservationTripActual)).toBe(7);
  });

  it('keeps the upgrade of no leg once one of them is chosen anew', () => {
    choose('ida', [mini, full]);
    reservations.setExtraFlexibility(full, 'ida');
    choose('vuelta', [mini], { horaSalida: '20:00' });
    // The upgrade lifts the way out from 55 to 70, and 70 + 55 = 125. Reopening the way back takes
    // away its 55 and the upgrade too, which leaves 55 and not 70.
    expect(reservations.reservationTotalActual).toBe(125);
    choice.reopen('vuelta');
    expect(reservations.reservationTotalActual).toBe(55);
  });
});

describe('other crossings for a stored booking', () => {
  /** Finds them, once `begin` has said what is to change. */
  async function change(order: Partial<BookingOrder>, begin: () => void) {
    const { world } = startSandbox();
    world.stoppedAt = new Date('2027-05-10T09:00:00Z');
    // Only Date is faked, at the sandbox's own time: real timers have to go on for waitUntil to
    // poll.
    vi.useFakeTimers({ toFake: ['Date'], now: world.stoppedAt });
    onTestFinished(() => void vi.useRealTimers());
    await startCore(provideRouter([]), provideTranslateService({ lang: 'en' }));
    const crossing = { from: 'DEN', to: 'IBZ', inDays: 15, time: '11:30' };
    const { locator } = addBooking(world, { ...crossing, ...order });
    // The booking has to be open before `begin` states a change to it.
    await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));

    const search = TestBed.inject(CrossingSearchService);
    const choice = TestBed.inject(CrossingChoiceService);
    const summary = TestBed.inject(ReservationSummaryService);
    // Has to come before startAfresh, which reads the kind of change to decide which booked legs
    // stay.
    begin();
    // The page doesn't wait for this, but here it must be done before a total is compared.
    await firstValueFrom(summary.getInfo());
    choice.startAfresh();
    search.searchPlanning();
    // searchPlanning gives nothing to await, so the days are polled until they are there.
    await vi.waitUntil(() => search.days());
    const sailings = (leg: TripLeg) =>
      daysOf(search.days()!, leg).flatMap(({ travel }) => travel.trayectos);
    return { choice, summary, sailings, days: search.days()! };
  }

  it.each<[string, Partial<BookingOrder>, boolean]>([
    ['as the company asks, whose other fares tell the emissions', { accommodation: 'C4' }, true],
    ['with a way out that the company has moved, also without its offer', moved, true],
    ['with the way out that loses its offer', { ...moved, movedDaysAgo: undefined }, false],
  ])('a way back costs what is told, %s', async (_behaviour, order, isKept) => {
    const { choice, summary, sailings } = await change(order, () => {
      TestBed.inject(ReservationPersService).setAddingReturnTrip(true);
      const { idaVuelta } = TripType;
      const planning = { tipoViaje: idaVuelta, fechaVuelta: '29/05/2027' };
      TestBed.inject(NextTripPersService).updateSearch({ tripType: idaVuelta, planning });
    });
    const [back] = sailings('vuelta');
    const [selected] = back.acomodaciones;
    choice.choose({ selected, planning: back, directionTravel: TripLeg.vuelta, isOpen: false });
    // Presses the button only in a row that brings up the question of fares.
    dialogButton('ACCEPT')?.click();
    expect(choice.isKept()).toEqual({ ida: isKept, vuelta: false });
    const request = await TestBed.inject(MapperService).getBookingRequest(true);
    const { importePendiente } = await firstValueFrom(
      TestBed.inject(ReservationService).reservation(request),
    );
    // The total told to the traveller has to match the pending amount in the booking's answer to
    // within half a cent.
    expect(Number(importePendiente)).toBeCloseTo(summary.getTotalToPay(), 2);
  });

  it('costs nothing after the company has moved it, also where emissions cost more', async () => {
    // The 13 days replace the 15 of the standard crossing.
    const { choice, summary, sailings } = await change({ inDays: 13, movedDaysAgo: 3 }, () => {
      TestBed.inject(ChangeSessionService).begin('route');
      TestBed.inject(NextTripPersService).updateNextTripPlanning({ codigoDestino: 'FOR' });
    });
    const [planning] = sailings('ida');
    const [selected] = planning.acomodaciones;
    choice.choose({ selected, planning, directionTravel: TripLeg.ida, isOpen: false });
    expect(summary.getTotalToPay()).toBe(0);
  });

  it('leave the way open to a booked place that is sold out by now', async () => {
    const { choice, summary, sailings } = await change({ accommodation: 'C4' }, () =>
      TestBed.inject(ChangeSessionService).begin('hour'),
    );
    const paid = TestBed.inject(PaidLegsService);
    // 11:30 is the hour that was booked, so this is the traveller's own ship.
    const sailing = sailings('ida').find(({ horaSalida }) => horaSalida === '11:30')!;
    // Puts the booked cabin back among those on offer; crossingOffer finds it there on the next
    // line.
    const planning = paid.withBookedPlace(sailing);
    const [selected] = crossingOffer(planning).cabins!;
    // The array must match in length too: the cabin has one fare, the booked one.
    expect(selected.tarifas).toMatchObject([{ importeTarifa: summary.bookedFare('ida') }]);
    choice.choose({ selected, planning, directionTravel: TripLeg.ida, isOpen: false });
    expect(choice.isKept().ida).toBe(true);
  });

  it('take no insurance away when they are searched anew after a pause', async () => {
    const { choice, days } = await change({ insured: true }, () =>
      TestBed.inject(ChangeSessionService).begin('hour'),
    );
    // Shows the same days once more. Legs that aren't chosen, or are as booked, get no new prices,
    // and the insurance has to outlast setPrices all the same.
    choice.showAnew(days);
    const { crearReserva } = await TestBed.inject(MapperService).getBookingRequest();
    expect(crearReserva.seguro).toBe(true);
  });
});
