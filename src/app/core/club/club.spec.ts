/*
 * Tests the club services together against a sandbox whose `world` the tests read and change
 * directly. Pushing to `interruptions` spoils or replaces an answer, and changing `movements` or
 * `savedItems` plays another phone. Each test starts with empty local storage, a new sandbox and a
 * signed-in member. Where a service catches up in its own time, the check waits with `vi.waitFor`.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import { customers } from '../../../../sandbox/members/seeded-members.ts';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { RecordGone } from '../errors/record-gone';
import { AuthService } from '../login/auth.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { CustomerDataForm, CustomerDataMethod, itemsOf } from './customer-data';
import { LoyaltyService } from './loyalty.service';
import { OfferStorageService } from './offer-storage.service';
import { PointsBalanceService } from './points-balance.service';
import { SavedDataService } from './saved-data.service';

let sandbox: Sandbox;
let errors: unknown[];

beforeEach(async () => {
  localStorage.clear();
  sandbox = startSandbox();
  // The parentheses are needed: a statement that begins with a brace would be read as a block.
  ({ errors } = await startCore());
  await signIn();
});

describe('the badge of new offers', () => {
  const badge = () => TestBed.inject(OfferStorageService).getOfferAvailable();

  it('counts offers that began less than five days ago or are still to begin', async () => {
    await vi.waitFor(() => expect(badge()).toBe(2));
    TestBed.inject(AuthService).logout();
    expect(badge()).toBe(0);
  });

  it('goes without an answer of the club', async () => {
    sandbox.world.interruptions.push({ path: 'loyalty', status: 500 });
    // Called for its effect only: it creates the service, so that there is a request to wait for.
    badge();
    await vi.waitFor(() => expect(sandbox.world.requests.at(-1)?.path).toContain('offers'));
    // A failed request leaves the badge at null, not 0, and must not reach `errors`.
    expect([badge(), errors]).toEqual([null, []]);
  });
});

it('knows one balance after a transfer, and so does the record of the member', async () => {
  const balance = TestBed.inject(PointsBalanceService);
  // The sum to compare with: if it is 1000, both places have to say 900 in the end.
  const before = (await firstValueFrom(balance.loadBalance()))?.available ?? 0;
  const loyalty_unit = { loyalty_unit_id: 13, loyalty_unit_quantity: 100 } as const;
  const transfer = { dni: '41520964F', firstname: ' ', loyalty_unit } as const;
  const club = TestBed.inject(LoyaltyService);
  // Goes past PointsBalanceService on purpose, which has to learn of the transfer without being
  // told here.
  await firstValueFrom(club.loyaltyUnits({ transferLoyaltyUnitsRequest: transfer }));

  await vi.waitFor(() => expect(balance.balance()?.available).toBe(before - 100));
  // Not waited for: the member's record must be right by the time the balance is.
  expect(TestBed.inject(UserDataPersService).userData.userData.puntos).toBe(before - 100);
});

it('knows the level that goes with the points, whoever asks for these', async () => {
  const balance = TestBed.inject(PointsBalanceService);
  await firstValueFrom(balance.loadLevel());
  await firstValueFrom(balance.loadBalance());
  // Runs pending effects, so that the level read next belongs to the answers above.
  TestBed.tick();
  const before = balance.clubLevel();
  const { movements } = sandbox.world.club;
  // By another phone, or on board.
  movements.push({
    ...movements.find(({ memberId }) => memberId === customers.ana)!,
    points: 3000,
  });
  balance.refresh();
  await vi.waitFor(() => expect(balance.clubLevel()).toBe('exclusive'));
  expect([before, balance.missing()]).toEqual(['premium', null]);
});

it.each<[string, (club: LoyaltyService) => Observable<readonly unknown[]>]>([
  ['customer-list', (club) => club.customerList({})],
  ['get-assigns-codes', (club) => club.getAssignsCodes()],
  ['segments', (club) => club.getRewardSegments()],
  ['activities', (club) => club.memberActivities({ dateFrom: '2000-01-01', dateTo: '2100-01-01' })],
])('tells all of the "%s" but what the club tells by halves', async (path, ask) => {
  // One observable, subscribed to twice: the second time has to ask again, or the spoiled answer
  // would never be read.
  const answer$ = ask(TestBed.inject(LoyaltyService));
  const told = await firstValueFrom(answer$);
  // An empty list would pass the last check without proving anything.
  expect(told).not.toEqual([]);
  // The replacer also visits what it has returned, so inner arrays get their null too: `[{ list:
  // [1] }]` becomes `[null, { list: [null, 1] }]`.
  const withGaps = JSON.stringify(told, (_name, value: unknown) =>
    Array.isArray(value) ? [null, ...(value as unknown[])] : value,
  );
  // With the empty object in front, the list starts with two entries that have to be dropped.
  sandbox.world.interruptions.push({ path, body: [{}, ...JSON.parse(withGaps)] });
  expect(await firstValueFrom(answer$)).toEqual(told);
});

it('loses one movement by a day that nobody can read, and no other', async () => {
  const ask = () =>
    firstValueFrom(
      TestBed.inject(LoyaltyService).memberActivities({
        ...{ dateFrom: '2000-01-01', dateTo: '2100-01-01' },
      }),
    );
  const [first, ...others] = await ask();
  // Only the first movement gets an unreadable day; the rest go back as they were told.
  const body = [{ ...first, activity_date_string: 'ayer' }, ...others];
  sandbox.world.interruptions.push({ path: 'activities', body });
  expect(await ask()).toEqual(others);
});

describe('what a member keeps', () => {
  const change = {
    data: { port_from: 'DEN', port_to: 'IBZ' },
    form_sd: CustomerDataForm.favouriteJourney,
    method: CustomerDataMethod.post,
  };

  it('is known as soon as it is saved', async () => {
    const saved = TestBed.inject(SavedDataService);
    expect(saved.favouriteRoute()).toBeUndefined();
    await firstValueFrom(saved.saveOnTop(() => [change]));
    // Nothing is loaded in between, so the saving itself must have brought the route.
    expect(saved.favouriteRoute()).toEqual(change.data);
    TestBed.inject(AuthService).logout();
    expect(saved.items()).toBeNull();
  });

  it('is read with gaps too, whoever has written it', async () => {
    // One field is null and `docId` is absent: both have to come out as empty text.
    const data = { firstname: 'JO', surname1: null };
    const companion = { formSd: CustomerDataForm.companion, dataId: 1, data };
    sandbox.world.interruptions.push({ path: 'members/data', body: [companion] });
    const [item] = await firstValueFrom(TestBed.inject(SavedDataService).load());
    expect(item.data).toMatchObject({ firstname: 'JO', surname1: '', docId: '' });
  });

  it.each<[string, (saved: SavedDataService) => Observable<unknown>]>([
    [
      'a companion',
      (saved) => {
        const data = { firstname: 'LI', resident: 6, large_family: false, province: null };
        return saved.add(CustomerDataForm.companion, data);
      },
    ],
    ['a first favourite route', (saved) => saved.saveFavouriteRoute(change.data)],
  ])('holds %s once when the answer was lost and it is saved again', async (_what, save) => {
    const { savedItems } = sandbox.world.club;
    // Emptied in place, so that this constant and the sandbox still share one array.
    savedItems.length = 0;
    const again = () => firstValueFrom(save(TestBed.inject(SavedDataService)));
    // The sandbox saves the item but answers 504, and only once, so the second try gets through.
    const lostAnswer = { isCarriedOut: true, status: 504, times: 1 } as const;
    sandbox.world.interruptions.push({ path: 'dataall', ...lostAnswer });
    await expect(again()).rejects.toThrow();
    await again();
    // Two items would mean that the repeated save had added the same thing again.
    expect(savedItems).toHaveLength(1);
  });

  it('is changed on top of what another phone has made of it, and never made anew', async () => {
    const saved = TestBed.inject(SavedDataService);
    const [marc] = itemsOf(await firstValueFrom(saved.load()), CustomerDataForm.companion);
    const { savedItems } = sandbox.world.club;
    const index = savedItems.findIndex(({ id }) => id === marc.dataId);
    // A new object, so `marc` still holds the old data, as on a phone that has not looked since.
    const elsewhere = { ...savedItems[index].data, docId: 'X1', docexpiredate: '2040-01-01' };
    savedItems[index] = { ...savedItems[index], data: elsewhere };
    await firstValueFrom(saved.change(marc, { firstname: 'MARK' }));
    // `X1` and the new expiry day survive beside `MARK`: a change built on the old `marc` would
    // have undone them.
    expect(savedItems[index].data).toEqual({ ...elsewhere, firstname: 'MARK' });

    savedItems.splice(index, 1);
    // A copy, because comparing the array with itself would pass whatever happened to it.
    const left = [...savedItems];
    // For an item that is gone, a change fails with RecordGone, while removing it succeeds
    // quietly. Neither may write it back.
    await expect(firstValueFrom(saved.change(marc, { gender: '2' }))).rejects.toThrow(RecordGone);
    await firstValueFrom(saved.remove(marc));
    expect(savedItems).toEqual(left);
  });

  it('is not saved when the club says anything but yes', async () => {
    // The refusal stands in the body, so the service has to read that before it reports success.
    sandbox.world.interruptions.push({ path: 'dataall', body: { status: 'KO' } });
    await expect(
      firstValueFrom(TestBed.inject(SavedDataService).saveOnTop(() => [change])),
    ).rejects.toThrow();
  });
});
