/*
 * Runs the card-saving service against a simulated server and looks at what that server holds
 * afterwards. A test calls a save or change method, often after pushing an interruption that makes
 * a request fail or lose its answer, then compares the records in sandbox.world with those
 * expected. New cards come first, with second tries after a failure; then changes of stored cards,
 * including cards altered by somebody else after they were read. The setup before each test builds
 * the sandbox, the app and the session in that order, and the tests share the two variables that
 * it fills.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom, type Observable } from 'rxjs';
import {
  cardById as findCard,
  cardRecord,
  changeCard,
  removeCards,
} from '../../../../sandbox/quayline/cards.ts';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import type { Interruption } from '../../../../sandbox/traffic.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { RecordGone } from '../../core/errors/record-gone';
import { LoadingService } from '../../core/messages/loading.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { QuaylineActivationService } from '../../core/quayline/quayline-activation.service';
import { UserCardsService } from '../../core/quayline/user-cards.service';
import type { CardHolderData } from '../../core/quayline/wizard-data';
import { StorageService } from '../../core/storage/storage.service';
import { holderOfCard, NEVER } from './card-records';
import { CardSaveService } from './card-save.service';

let sandbox: Sandbox;
let saves: CardSaveService;

// Local storage outlives a test, so it is emptied before the app starts. The service is injected
// only after startCore has its providers, because the first injection fixes what TestBed provides.
beforeEach(async () => {
  sandbox = startSandbox();
  localStorage.clear();
  await startCore(provideTranslateService({ lang: 'en' }));
  saves = TestBed.inject(CardSaveService);
  await signIn();
});

/**
 * Reads through the app's own service, so the result has the form that the save methods take,
 * unlike the raw records in sandbox.world.
 */
const cardById = (id: number) => firstValueFrom(TestBed.inject(UserCardsService).getCardById(id));
const cards = () => firstValueFrom(TestBed.inject(UserCardsService).getListCardData());

/**
 * These names change on the way to the server: location '70244' is stored as residenceLocalidad,
 * locationDescription 'Formentera' as residenceLocation, and documentType '3' as
 * residenceDocument.
 */
const proof = {
  documentType: '3',
  hasAuthorization: true,
  location: '70244',
  locationDescription: 'Formentera',
  province: 'IB',
};
/**
 * Days are written day first: '05/03/2018' is stored as 2018-03-05 at noon UTC, and NEVER as
 * 1940-01-01. Without bonusData there is no claim of residence, and location 'IB' becomes the
 * residenceLocation.
 */
const biel: CardHolderData = {
  name: 'BIEL',
  firstSurname: 'FERRER',
  secondSurname: 'PONS',
  gender: 'H',
  personalDocumentType: 'DNI',
  personalDocumentNumber: '34567890V',
  expirationDocumentDate: NEVER,
  nationality: 'ES',
  birthday: '05/03/2018',
  location: 'IB',
};
const marta = {
  ...{ name: 'MARTA LUZ', firstSurname: 'VIDAL', secondSurname: 'ROS' },
  personalDocumentNumber: '36925814G',
};
/**
 * The cast lets a bare id stand for a whole payment method; the id is the part expected on the
 * stored card, as quaylinePaymentId.
 */
const paypal = { quaylinePaymentId: 3203 } as QuaylinePaymentMethod;

describe('a new card', () => {
  const ana = { name: 'ANA', lastName1: 'FERRER', document: '12345678Z', gender: 'M' };
  const anaOnHerCard = { ...ana, birthdate: '1988-03-07T12:00:00.000Z', docType: 'D' };
  const isResident = { residenceBonif: true, residenceValidated: true, residenceDocument: '3' };
  const isNone = { residenceBonif: false, residenceValidated: false };

  // The saves are wrapped in functions because this table is built while tests are collected,
  // before beforeEach has assigned the service. All four share the result type of saveFirstCard,
  // so one test body can run them.
  it.each<[string, () => ReturnType<CardSaveService['saveFirstCard']>, object]>([
    [
      'of a member who has one',
      () => saves.saveFurtherCard({ alias: 'Trabajo', paymentMethod: paypal }),
      { userType: 'PROPIO', quaylinePaymentId: 3203, ...anaOnHerCard, ...isResident },
    ],
    [
      'of a child who proves no residence',
      () => saves.saveMinorCard(biel, { alias: 'Biel', paymentMethod: paypal }),
      { userType: 'MINOR', document: '34567890V', residenceLocation: 'IB', ...isNone },
    ],
    [
      "of a vehicle, which is its owner's without their discount",
      () =>
        saves.saveVehicleCard(
          { vehicleType: 'T1', mark: 'SEAT', model: 'IBIZA', carLicense: '1234ABC' },
          { alias: 'A: b', paymentMethod: paypal },
        ),
      {
        userType: 'VEHICLE',
        alias: 'A: b',
        vehicleType: 'T1',
        vehicleLicense: '1234ABC',
        ...anaOnHerCard,
        ...isNone,
      },
    ],
    [
      'of another adult, who has to accept it',
      () =>
        saves.saveAdultCard(marta, { alias: 'Marta', paymentMethod: paypal }, 'marta@example.com'),
      {
        userType: 'OTHER',
        name: 'MARTA LUZ',
        enabled: false,
        blockedUser: 'ANA',
        inviteMail: 'marta@example.com',
        nameInvitation: 'ANA FERRER SOLER',
      },
    ],
  ])('%s', async (_whose, save, expected) => {
    // Which is no business of a new card.
    TestBed.inject(StorageService).setDataInvitationCard(await cardById(3010));
    const before = (await cards()).length;

    // The request is made only here, after the count was taken and a foreign invitation was put
    // into storage; neither card 3010 nor its data may show up in the new card.
    const { quaylineId } = await firstValueFrom(save());
    const stored = await cards();
    expect(stored).toHaveLength(before + 1);
    const { quayline } = sandbox.world;
    const card = quayline.cards.find((one) => one.quaylineId === quaylineId)!;
    const holder = quayline.holders.find((one) => one.quaylineUserId === card.quaylineUserId)!;
    // Finds nothing for a card without a vehicle. Spreading undefined below adds no fields, so the
    // one comparison serves every kind of card.
    const vehicle = quayline.vehicles.find(
      (one) => one.quaylineVehicleId === card.quaylineVehicleId,
    );
    // The card is spread last, so its value wins where a holder or vehicle has a field of the same
    // name.
    expect({ ...holder, ...vehicle, ...card }).toMatchObject({ memberId: 100001, ...expected });
  });

  it('of a member who has none is made once, though they have two phones', async () => {
    // Both arrays are taken out before the removal and read to the end of the test, which relies
    // on the sandbox changing them in place rather than replacing them.
    const { cards, holders } = sandbox.world.quayline;
    removeCards(sandbox.world, ({ quaylineId }) => quaylineId === 3001);
    const first = { ...biel, bonusData: proof };
    const { quaylineId } = await firstValueFrom(saves.saveFirstCard(first));
    // No card details were passed to saveFirstCard, so the alias 'Personal' and the missing
    // payment method come from the service.
    expect(cards.at(-1)).toMatchObject({ alias: 'Personal', quaylinePaymentId: null });
    expect(holders.at(-1)).toMatchObject({
      userType: 'PROPIO',
      residenceLocalidad: '70244',
      residenceLocation: 'Formentera',
      expirationDoc: '1940-01-01T12:00:00.000Z',
      birthdate: '2018-03-05T12:00:00.000Z',
      ...isResident,
    });
    // A deep copy is needed: the live arrays would be compared with themselves and always match.
    const stored = structuredClone([cards, holders]);
    // Drops what the service remembers of its first try, as a second phone would know nothing of
    // it. The existing card then has to be recognised from what the server holds.
    saves.forgetAttempt();
    // This time biel comes without proof of residence, so the comparison below also shows that the
    // stored holder is not overwritten by a repeated first save.
    const again = await firstValueFrom(saves.saveFirstCard(biel));
    expect(again.quaylineId).toBe(quaylineId);
    expect([cards, holders]).toEqual(stored);
  });

  // The first two entries stop a request before anything is stored; those with isCarriedOut let
  // the server store the card and spoil only the answer. With times set to 1, the second try gets
  // through.
  it.each<[string, Interruption]>([
    ['the holder is refused', { path: 'quaylineuser/save', status: 500, times: 1 }],
    ['the card is refused', { path: 'quayline/save', status: 500, times: 1 }],
    ['the answer is lost', { path: 'quayline/save', isCarriedOut: true, status: 504, times: 1 }],
    ['the answer says nothing', { path: 'quayline/save', isCarriedOut: true, body: {}, times: 1 }],
  ])('is there once when %s and the member tries again', async (_what, interruption) => {
    const { cards, vehicles } = sandbox.world.quayline;
    // Vehicles are counted too, since a retry could leave one card but two vehicles. Both counts
    // have to rise by exactly one.
    const counts = [cards.length, vehicles.length];
    sandbox.world.interruptions.push(interruption);
    const ibiza = { vehicleType: 'T1', mark: 'SEAT', model: 'IBIZA', carLicense: '1234ABC' };
    // Each call asks the service for a new save, as a second press of the button does, instead of
    // subscribing again to the first one.
    const save = () => firstValueFrom(saves.saveVehicleCard(ibiza, { alias: 'Ibiza' }));
    await expect(save()).rejects.toThrow();
    expect((await save()).alias).toBe('Ibiza');
    expect([cards.length, vehicles.length]).toEqual(counts.map((count) => count + 1));
  });

  it.each<[string, Interruption?]>([
    ['ended'],
    [
      'ended, and the list of cards comes as an empty answer',
      { path: 'cards', body: '', times: 1 },
    ],
  ])('is there once when the answer is lost and the app %s', async (_what, interruption) => {
    const { interruptions, quayline } = sandbox.world;
    const count = quayline.cards.length;
    // Reads the variable when called, so after the restart below it uses the newly injected
    // service.
    const save = (alias: string) => firstValueFrom(saves.saveFurtherCard({ alias }));
    interruptions.push({ path: 'quayline/save', isCarriedOut: true, status: 504, times: 1 });
    await expect(save('Work')).rejects.toThrow();

    // Starts the app again while the sandbox and local storage stay as they are. Whatever prevents
    // a second card has to come from one of these two, not from memory.
    await startCore(provideTranslateService({ lang: 'en' }));
    saves = TestBed.inject(CardSaveService);
    await signIn();
    // Pushed only after signing in, so that requests made on the way there cannot use up its
    // single time.
    if (interruption) interruptions.push(interruption);
    await save('Work');
    // The one added card is the one from the try whose answer was lost; a total of count + 2 would
    // mean that the retry made another.
    expect(quayline.cards).toHaveLength(count + 1);
    // Another one is no second try.
    saves.forgetAttempt();
    await save('Sports');
    // Slicing at the old count leaves just the added cards, in the order they were made.
    expect(quayline.cards.map(({ alias }) => alias).slice(count)).toEqual(['Work', 'Sports']);
  });

  it('is there once when the member is impatient, and when nobody could tell them of it', async () => {
    const { interruptions, requests, quayline } = sandbox.world;
    const count = quayline.cards.length;
    const loading = TestBed.inject(LoadingService);
    const save = () => firstValueFrom(loading.during(saves.saveMinorCard(biel, { alias: 'Biel' })));
    interruptions.push({ path: 'quayline/save', delay: 100, times: 1 });
    const saving = save();
    // The member may leave only once the save is under way. The delay of 100 ms keeps the request
    // open long enough for that.
    await vi.waitUntil(() => requests.at(-1)?.path.endsWith('quayline/save'));
    // Makes a minute seem to have passed without waiting for it. The clock then stands still, so
    // it is restored when the test ends, or later tests would run with it.
    const inAMinute = performance.now() + 60_000;
    vi.spyOn(performance, 'now').mockReturnValue(inAMinute);
    onTestFinished(() => void vi.restoreAllMocks());
    loading.leave();

    // Leaving does not cancel the save: the first promise still yields the id, and the second save
    // has to return that same card.
    const { quaylineId } = await saving;
    expect((await save()).quaylineId).toBe(quaylineId);
    expect(quayline.cards).toHaveLength(count + 1);
  });
});

it('changes of a stored card only what was asked for', async () => {
  // Card 3006 is an invitation to this guest. After the acceptance it still has memberId 100001,
  // the member who made it, and the guest may rename it.
  await signIn('36925814G');
  const invited = await cardById(3006);
  await firstValueFrom(saves.acceptInvitation(invited));
  const accepted = sandbox.world.quayline.cards.find(({ quaylineId }) => quaylineId === 3006)!;
  expect(accepted).toMatchObject({ memberId: 100001, quaylinePaymentId: 3203, enabled: true });
  await firstValueFrom(saves.changeCard(await cardById(3006), { alias: 'Yo' }));
  await signIn();

  for (const id of [3001, 3003, 3005, 3006, 3007]) {
    // Spreads the record into a new object, so that before keeps the old values while the sandbox
    // changes its own.
    const stored = () => ({
      ...sandbox.world.quayline.cards.find(({ quaylineId }) => quaylineId === id),
    });
    const before = stored();
    await firstValueFrom(saves.changeCard(await cardById(id), { alias: 'New' }));
    // The request carries the whole card and not just the alias, so a field that changedCard got
    // wrong would show up here.
    expect(stored()).toEqual({ ...before, alias: 'New' });
  }
});

it('gives a holder back as they were, save for what was corrected', async () => {
  for (const card of await cards()) {
    await firstValueFrom(saves.changeHolder(card, { gender: 'O' }));
    // qrData is left out on both sides, so this test says nothing about whether it stays the same.
    const known = ({ qrData: _, ...rest }: QuaylineCard) => rest;
    const after = await cardById(card.quaylineId);
    expect(known(after)).toEqual({ ...known(card), gender: 'O' });
  }
});

it('keeps a residence that was confirmed through the time in which nobody claims it', async () => {
  // The order matters: the claim is dropped first and then made again with proof. The expected
  // pairs are [false, true] and [true, true], so the confirmation has to survive the first step.
  const claims = [
    { resident: false, bonusData: undefined },
    { resident: true, bonusData: proof },
  ];
  for (const claim of claims) {
    await firstValueFrom(saves.changeHolder(await cardById(3004), claim));
    const { bonusResidence, residenceValidated } = await cardById(3004);
    expect([bonusResidence, residenceValidated]).toEqual([claim.resident, true]);
  }
});

it('has the cards read again also when the answer to the first one is lost', async () => {
  await signIn('36925814G');
  const memberCards = TestBed.inject(MemberCardsService);
  TestBed.inject(QuaylineActivationService).followMember().subscribe();
  // Waits for the first reading, so that it cannot be mistaken for the one that must follow the
  // lost answer.
  await vi.waitUntil(() => memberCards.cards());
  const lost = { isCarriedOut: true, status: 504, times: 1 } as const;
  sandbox.world.interruptions.push({ path: 'quayline/save', ...lost });
  await expect(firstValueFrom(saves.saveFirstCard(biel))).rejects.toThrow();
  await vi.waitUntil(() => memberCards.hasCard());
});

// Each case reads a card, alters the server's records behind the app's back, and then saves with
// the outdated copy. What was altered meanwhile has to survive.
describe('of a card that somebody else has changed since it was read', () => {
  const storedCard = (id: number) => findCard(sandbox.world, String(id));
  // Joins the card with its holder, so fields of the holder such as gender and expirationDoc can
  // be checked by the card's id.
  const record = (id: number) => cardRecord(sandbox.world, storedCard(id));

  // Within this block the name hides the DOM's Document; it is the parameter type of signIn.
  type Document = Parameters<typeof signIn>[0];

  it.each<[string, Document, object, (seen: QuaylineCard) => Observable<unknown>, object]>([
    [
      'a new name takes it from nobody who has accepted it',
      '12345678Z',
      { enabled: true, blockedUser: '' },
      (seen) => saves.changeCard(seen, { alias: 'M' }),
      { alias: 'M' },
    ],
    [
      'the acceptance lets the method pay that is chosen by now, and keeps its code',
      '36925814G',
      { quaylinePaymentId: 3201, promocode: 'SUMMER10' },
      (seen) => saves.acceptInvitation(seen),
      { enabled: true, blockedUser: '' },
    ],
  ])('%s', async (_what, who, meanwhile, change, expected) => {
    await signIn(who);
    const seen = await cardById(3006);
    changeCard(sandbox.world, storedCard(3006), meanwhile);
    // Copied after the foreign change, so that change is part of what must remain. In the second
    // case the stored payment method has to stay 3201, whatever the outdated card says.
    const before = { ...storedCard(3006) };
    await firstValueFrom(change(seen));
    expect(storedCard(3006)).toEqual({ ...before, ...expected });
  });

  it('a correction leaves the rest of its holder', async () => {
    const seen = await cardById(3004);
    const nora = sandbox.world.quayline.holders.find(({ name }) => name === 'NORA')!;
    const expirationDoc = '2040-01-01T12:00:00.000Z';
    // Writes to the sandbox's own record after the card was read, so seen still has the old expiry
    // day and confirmation.
    Object.assign(nora, { expirationDoc, residenceValidated: false });
    await firstValueFrom(saves.changeHolder(seen, { gender: 'H' }));
    expect(record(3004)).toMatchObject({ expirationDoc, residenceValidated: false, gender: 'H' });
  });

  it('an invitation that was accepted is accepted, and its guest stays who they are', async () => {
    await signIn('36925814G');
    const seen = await cardById(3006);
    const lostAnswer = { isCarriedOut: true, status: 504, times: 1 } as const;
    sandbox.world.interruptions.push({ path: 'quayline/save', ...lostAnswer });
    await expect(firstValueFrom(saves.acceptInvitation(seen, biel))).rejects.toThrow();
    // Taken after the first acceptance, which was carried out although its answer was lost. The
    // second one starts from the outdated card and may alter nothing.
    const before = record(3006);
    expect((await firstValueFrom(saves.acceptInvitation(seen))).enabled).toBe(true);
    expect(record(3006)).toEqual(before);
  });

  it('nothing is made anew where it was removed', async () => {
    const seen = await cardById(3004);
    removeCards(sandbox.world, ({ quaylineId }) => quaylineId === 3004);
    const stored = structuredClone(sandbox.world.quayline);
    // All three ways to change a card get one that no longer exists. They have to fail with
    // RecordGone instead of sending a record that the server would store as new.
    for (const change$ of [
      saves.changeCard(seen, { alias: 'N' }),
      saves.changeHolder(seen, { gender: 'H' }),
      saves.acceptInvitation(seen),
    ]) {
      await expect(firstValueFrom<unknown>(change$)).rejects.toThrow(RecordGone);
    }
    expect(sandbox.world.quayline).toEqual(stored);
  });
});

it('knows no days of a holder of whom the server knows none', async () => {
  const nora = sandbox.world.quayline.holders.find(({ name }) => name === 'NORA')!;
  Object.assign(nora, { birthdate: null, expirationDoc: null });
  // Missing days become empty strings, neither a made-up date nor the NEVER value.
  const days = { birthday: '', expirationDocumentDate: '' };
  expect(holderOfCard(await cardById(3004))).toMatchObject(days);
});
