/*
 * Runs the card services against a sandbox server with a member signed in, and checks what they
 * hold, read and send. Each test starts from a new sandbox, an emptied local storage and a fresh
 * sign-in, in that order. The tests read through the real services and, where the server's side
 * matters, look at or change the sandbox's own records.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { cardById, changeCard } from '../../../../sandbox/quayline/cards.ts';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { StorageService } from '../storage/storage.service';
import { EditDataService } from './edit-data.service';
import { MockService } from './mock.service';
import { PromosService } from './promos.service';
import { QuaylineActivationService } from './quayline-activation.service';
import { UserCardsService } from './user-cards.service';
import {
  AdultDataService,
  ChildrenDataService,
  FirstCardService,
  MyDataService,
  SaveVehicleService,
} from './wizard-holders';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = startSandbox();
  // Emptied before the core starts, so that nothing stored by the test before can be read at
  // start-up.
  localStorage.clear();
  await startCore();
  await signIn();
});

const cards = () => firstValueFrom(TestBed.inject(UserCardsService).getListCardData());

it('leaves nothing of a member to the next one', async () => {
  const [card] = await cards();
  const storage = TestBed.inject(StorageService);
  // Creating this service is what subscribes to memberLeft$, upon which its constructor has the
  // state forget the member.
  TestBed.inject(QuaylineActivationService).followMember().subscribe();
  storage.setUnpaid(true);
  storage.setDataInvitationCard(card);
  storage.setWeAreInFormentera(true);

  const edited = TestBed.inject(EditDataService);
  edited.setIdCardQr('3001');
  edited.setLastCardCreate('3001');
  const wizards = [
    MyDataService,
    FirstCardService,
    AdultDataService,
    ChildrenDataService,
    SaveVehicleService,
  ].map((type) => TestBed.inject<MyDataService>(type as typeof MyDataService));
  for (const wizard of wizards) wizard.set({ checked: true });

  const held = () => [
    storage.getUnpaid(),
    storage.getDataInvitationCard(),
    storage.getWeAreInFormentera(),
    edited.getIdCardQr(),
    edited.getLastCardCreate(),
    ...wizards.map(({ data }) => data),
  ];
  // Five held values and five wizards make ten. Without this count, the empty list expected below
  // would also pass if nothing had been set.
  expect(held().filter(Boolean)).toHaveLength(10);
  await signIn('47250613B');
  expect(held().filter(Boolean)).toEqual([]);
  expect((await cards()).map(({ name }) => name)).toEqual(['PAU']);
});

it('shows sample data only where a wizard has none, and never keeps them', async () => {
  const mine = TestBed.inject(MyDataService);
  mine.set({ name: 'Ana' });
  TestBed.inject(MockService).setMockState(true);
  const { name, paymentMethod } = (await firstValueFrom(mine.data$))!;
  expect([name, paymentMethod?.paymentMethod]).toEqual(['Ana', 'PAYPAL']);
  // A key set to undefined counts as the wizard's own, so the sample's payment method no longer
  // fills it.
  mine.set({ paymentMethod: undefined });
  expect((await firstValueFrom(mine.data$))?.paymentMethod).toBeUndefined();
  expect(mine.data).toEqual({ name: 'Ana', paymentMethod: undefined });
});

it('reads a card that nothing pays for, of somebody with one surname', async () => {
  const jonas = (await cards()).find(({ name }) => name === 'JONAS');
  expect(jonas).toMatchObject({ lastName2: '', cardNumber: '', quaylinePaymentId: null });
  // The server answers with a bare null here, which has to be read as no cards.
  sandbox.world.interruptions.push({ path: 'cards', body: 'null' });
  expect(await cards()).toEqual([]);
});

it('takes no code off a card that has got another one since it was seen', async () => {
  const seen = (await cards()).filter(({ quaylineId }) => [3007, 3008].includes(quaylineId));
  const codes = () =>
    seen.map(({ quaylineId }) => cardById(sandbox.world, String(quaylineId)).promocode);
  const renewed = cardById(sandbox.world, '3007');
  // Only the date of 3007 changes, after it was seen. removePromoCode() reads the list again and
  // compares identifier, code and date, so 3007 drops out and 3008 alone is sent.
  changeCard(sandbox.world, renewed, { promoCodeDate: '31/12/2099' });
  await firstValueFrom(TestBed.inject(PromosService).removePromoCode(seen));
  expect(codes()).toEqual(['SAVINA', '']);
  // With a list read just now, the date of 3007 matches again, and its code goes too.
  await firstValueFrom(TestBed.inject(PromosService).removePromoCode(await cards()));
  expect(codes()).toEqual(['', '']);
});
