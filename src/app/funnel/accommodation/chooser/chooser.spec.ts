/*
 * Opens the chooser through the real modal service on top of a sandbox, and judges it by the text
 * on screen and by what its opener receives. Each test calls open, which waits until prices are
 * visible, then taps buttons by name and looks at the recorded answers.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { pressBackKey } from '../../../../testing/back-key';
import { anOffer, aRate, aSailing } from '../../../../testing/booking-samples';
import { startCore } from '../../../../testing/core';
import { dialogButton } from '../../../../testing/dialog-button';
import { startSandbox } from '../../../../testing/sandbox';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { SelectCabinSeatComponent } from './select-cabin-seat.component';

/**
 * At 60 against 45.50 for the seat below, the upgrade costs 14.50 more, which is the amount
 * expected on screen.
 */
const plus = anOffer({
  codAcomodacion: 'CALMIRAPLUS',
  tipoNombre: 'BUTACA PLUS',
  tarifas: [aRate({ importeTarifa: 60 })],
});
/**
 * It carries an upgrade with a fare, so choosing it leads to the upgrade question instead of
 * closing the chooser.
 */
const seat = anOffer({
  tipoNombre: 'BUTACA CALMIRA',
  acomodacionNivel2: plus,
  tarifas: [aRate({ importeTarifa: 45.5 })],
});

describe('the seat and cabin chooser', () => {
  // Shared by all tests and therefore cleared before each one; otherwise earlier answers would
  // count in the exact comparison of calls.
  const answered = vi.fn();
  let sandbox: ReturnType<typeof startSandbox>;
  let errors: readonly unknown[];

  beforeEach(async () => {
    sandbox = startSandbox();
    ({ errors } = await startCore(provideTranslateService({ lang: 'en' })));
    answered.mockClear();
  });
  // A dialog left open would still be in the document, where the next test would read it.
  afterEach(() => TestBed.inject(ModalService).removeModal());

  async function open(...dataRates: AccommodationOffer[]): Promise<void> {
    TestBed.inject(ModalService)
      .show('white', {
        childComponent: SelectCabinSeatComponent,
        parameters: {
          typeAccommodation: 'seat',
          dataRates,
          planning: aSailing({ codigoBuque: 'ABR' }),
        },
      })
      .subscribe(answered);
    // The cards appear later than the dialog itself. A tap before that would find no button.
    await vi.waitFor(() => expect(shown()).toContain('€'));
  }

  // Empty text means that no dialog is open, which is how the tests see that it has closed.
  const shown = () => document.querySelector<HTMLElement>('[role=dialog]')?.innerText ?? '';
  // A button that isn't found is passed over silently, so the expectations that follow must reveal
  // it.
  const tap = (name: string) => dialogButton(name)?.click();

  // Null in place of a button name stands for the back key.
  it.each([
    ['keeping the pick', 'BUTTON_BACK BUTACA CALMIRA', seat],
    ['closing the upgrade', 'COMMON.BUTTONS.CLOSE', seat],
    ['going back from the upgrade', null, seat],
    ['taking the upgrade', 'BUTTON BUTACA PLUS', plus],
  ])('gives what was wanted after %s', async (_behaviour, button, selected) => {
    await open(seat);
    tap('ITEM_CARD.TEXT_3');
    expect(shown()).toContain('14,50\u00a0€');
    await (button ? tap(button) : pressBackKey());
    // Exactly one answer: the upgrade dialog and the list behind it must not both report to the
    // opener.
    expect(answered.mock.calls).toEqual([[{ selected }]]);
    expect(shown()).toBe('');
  });

  it('gives nothing when it is closed, and asks nothing where no upgrade is on sale', async () => {
    await open(seat);
    tap('COMMON.BUTTONS.CLOSE');
    expect(answered).toHaveBeenLastCalledWith(null);

    // The upgrade exists but has no fares, so the seat is given at once.
    const selected = { ...seat, acomodacionNivel2: { ...plus, tarifas: [] } };
    await open(selected);
    tap('ITEM_CARD.TEXT_3');
    expect(answered).toHaveBeenLastCalledWith({ selected });
  });

  it('names the crossing, and describes an accommodation as its ship has it, else as all ships do', async () => {
    await open(anOffer({ codAcomodacion: 'C4' }), anOffer({ codAcomodacion: 'CALMIRA' }));
    await vi.waitFor(() => expect(shown()).toContain('An outside cabin'));
    expect(shown()).toContain('A comfortable seat');
    expect(shown()).toMatch(/Denia\s+Ibiza\s+\S+TEXT_2 · Thu 5 Aug · 10:00/);
  });

  it('troubles nobody when it cannot describe them', async () => {
    const warned = vi.spyOn(console, 'warn').mockReturnValue();
    sandbox.world.interruptions.push({ path: 'acomodaciones', status: 503 });
    await open(seat);
    // Waits for a warning or an error, whichever comes. The empty error list then proves that it
    // was the warning.
    await vi.waitFor(() => expect([...warned.mock.calls, ...errors]).toHaveLength(1));
    expect(errors).toEqual([]);
  });

  it('strikes the normal price out under an advertised offer', async () => {
    const tarifas = [
      aRate({ codTarifa: 'WEB', importeTarifa: 30 }),
      aRate({ codTarifa: 'RTN', codFlexibilidad: 'F1', importeTarifa: 40 }),
      aRate({ codTarifa: 'NOR', codFlexibilidad: 'F0', importeTarifa: 50 }),
    ];
    const struck = () => document.querySelector('[role=dialog] s')?.textContent;

    await open(anOffer({ tarifas }));
    // The first normal fare in the list is struck out, 40 and not 50.
    expect(struck()).toBe('40,00\u00a0€');
    // With JIV in front the first fare is no advertised offer, so nothing is struck out although
    // normal fares follow.
    await open(anOffer({ tarifas: [aRate({ codTarifa: 'JIV' }), ...tarifas] }));
    expect(struck()).toBeUndefined();

    // Set before opening, because a card reads it only when it is created.
    TestBed.inject(NewReservationPersService).setIsVeldrun(true);
    await open(anOffer({ codAcomodacion: 'C4E', tarifas }));
    expect(struck()).toBeUndefined();
    expect(shown()).toContain('COMFORT2');
  });
});
