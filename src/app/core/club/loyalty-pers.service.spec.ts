/*
 * Runs LoyaltyPersService against a sandbox club whose records, requests and answers the tests
 * reach through `world`. Each test starts with empty storage and a signed-in member, then edits
 * the stored record or interrupts `member-by-id`. The tests follow `updateMember` through its
 * read, write and second read, and compare what was sent, what the club holds afterwards and what
 * the app is told.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { AuthService } from '../login/auth.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import type { LoyaltyMember, MemberUpdateRequest } from './loyalty-member';
import { LoyaltyPersService } from './loyalty-pers.service';
import { memberUpdate } from './member-update';

let world: World;
let club: LoyaltyPersService;

beforeEach(async () => {
  localStorage.clear();
  ({ world } = startSandbox());
  await startCore(provideTranslateService({ lang: 'en' }));
  await signIn();
  club = TestBed.inject(LoyaltyPersService);
});

const writes = () => world.requests.filter(({ method }) => method === 'PUT');

describe('a change of the member', () => {
  it('leaves everything else as the club holds it', async () => {
    const { record } = world.members.list[0];
    world.switches.isLeastKind = true;
    // Flags are text in the record but booleans when sent: 'true' becomes true, while 'false' and
    // '' both become false. Gender '0' has no entry in `profileOf` and ends as 'O'.
    Object.assign(record, { gender: '0', coms: 'true', legal: 'false', large_family: '' });
    // Newer than the app.
    Object.assign(record, { nick: 'Anita', preferred_port: 'DEN' });
    Object.assign(record.address.at(-1)!, { billingAddress: true, island: 'none' });
    // The update changes `record` in place, so only a copy can tell what it held before.
    const before = structuredClone(record);
    await firstValueFrom(club.updateMember({ firstname: 'JOANA' }));
    expect(record).toEqual({ ...before, firstname: 'JOANA', large_family: 'false' });

    const { userData } = TestBed.inject(UserDataPersService).userData;
    expect(userData).toMatchObject({ nombre: 'JOANA', sexo: 'O', prefijoTelefono: '34' });
  });

  it.each([
    ['could not be read', { status: 503 }],
    ['says nothing', { body: {} }],
  ])('is never made on top of a record that %s', async (_what, interruption) => {
    // A 503 fails the read itself; the empty body fails because `memberById` requires `firstname`.
    // Either way the step that writes is never reached.
    world.interruptions.push({ path: 'member-by-id', ...interruption });
    await expect(firstValueFrom(club.updateMember({ firstname: 'JOANA' }))).rejects.toThrow();
    expect(writes()).toEqual([]);
  });

  it('is made, even if nobody can read it again', async () => {
    await firstValueFrom(club.loadMember());
    // The first read is only slowed, so the write has a record to start from. The 503 then meets
    // the second read, and the result is the answer to the write laid over the first read.
    world.interruptions.push({ path: 'member-by-id', times: 1, delay: 1 });
    world.interruptions.push({ path: 'member-by-id', status: 503 });
    expect(await firstValueFrom(club.updateMember({ firstname: 'JOANA' }))).toMatchObject({
      ...{ firstname: 'JOANA', surname1: 'FERRER' },
    });
  });

  it('leaves out what an old record lacks, which pages find empty', async () => {
    const old = { memberId: 100001, firstname: 'ANA', surname1: null, level: null, address: null };
    world.interruptions.push({ path: 'member-by-id', body: old });
    const member = await firstValueFrom(club.loadMember());
    expect(member).toMatchObject({ firstname: 'ANA', surname1: '', phoneVld: '', address: [] });

    await firstValueFrom(club.updateMember({ firstname: 'JOANA' }));
    // Built from the record as read, not as completed for pages: null stays null, and the missing
    // `phoneVld` isn't sent as ''.
    const { member: sent } = (writes()[0].body as MemberUpdateRequest).dataMember;
    expect(sent).toMatchObject({ firstname: 'JOANA', surname1: null, level: null });
    expect(sent).not.toHaveProperty('phoneVld');
  });

  it('sends codes alone where the club has given them with their texts', async () => {
    const loaded = await firstValueFrom(club.loadMember());
    const member = { ...loaded, level: { id: '1' }, language: { id: 3 } };
    const update = memberUpdate(member as unknown as LoyaltyMember, {});
    expect(update.dataMember.member).toMatchObject({ level: '1', language: 3 });
  });
});

it('another member finds nothing of the one before', async () => {
  await firstValueFrom(club.loadMember());
  TestBed.inject(AuthService).logout();
  expect(club.dataLoyaltyActual).toBeNull();
});
