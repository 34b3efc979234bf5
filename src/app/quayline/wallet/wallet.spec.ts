/*
 * Opens the wallet page on a sandbox of seeded cards and looks at what a member would see. Each
 * test arranges first, by changing the sandbox's cards, storing the unpaid mark or naming the card
 * that was asked for, and only then opens the page. Afterwards it reads the rendered elements, or
 * the sandbox's own records where the app has to report something.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { customers } from '../../../../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../../../../sandbox/quayline/quayline.ts';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import { QuaylineActivationService } from '../../core/quayline/quayline-activation.service';
import { StorageService } from '../../core/storage/storage.service';
import { CardQrPage } from './card-qr.page';

/**
 * Made anew for each test, which may therefore change its cards freely.
 */
let world: World;

beforeEach(async () => {
  // What one test leaves in the browser's storage would otherwise reach the next.
  localStorage.clear();
  world = startSandbox().world;
  await startCore(provideIonicAngular({ animated: false }), provideTranslateService());
  await signIn();
  TestBed.inject(QuaylineActivationService).followMember().subscribe();
});

async function openWallet(): Promise<HTMLElement> {
  const page = TestBed.createComponent(CardQrPage).nativeElement as HTMLElement;
  // The cards come later than the component, so a query right after creating it could find none.
  await vi.waitUntil(() => page.querySelector('corvenna-card'));
  return page;
}

/**
 * The cards out of view are inert; the one without that mark is the card in view.
 */
const textInView = (page: HTMLElement) =>
  page.querySelector('corvenna-card:not([inert])')!.textContent;

it.each([
  ['the first of the member', '', 'QUAYLINE_ALIAS.PERSONAL'],
  ['the one that was asked for', '3002', 'Familia'],
  ['a vehicle that was asked for', '3008', '8765FGH'],
  ['a card of somebody else that was asked for', '3005', 'Jonas'],
  ['the first, when the one that was asked for is gone', '3999', 'QUAYLINE_ALIAS.PERSONAL'],
])('begins with %s', async (_card, wanted, text) => {
  TestBed.inject(EditDataService).setLastCardCreate(wanted);
  const page = await openWallet();
  expect(textInView(page)).toContain(text);
  // The right text isn't enough: the card must also lie within the frame from side to side, not
  // half swiped away.
  const frame = page.querySelector('.swiper')!.getBoundingClientRect();
  const card = page.querySelector('corvenna-card:not([inert])')!.getBoundingClientRect();
  expect(card.left).toBeGreaterThanOrEqual(frame.left);
  expect(card.right).toBeLessThanOrEqual(frame.right);
});

it('keeps a card in view when another one has been removed elsewhere', async () => {
  TestBed.inject(EditDataService).setLastCardCreate('3008');
  const page = await openWallet();
  const { cards } = world.quayline;
  // Removed behind the app's back, in the sandbox only; the page learns of it by the refresh.
  cards.splice(
    cards.findIndex(({ quaylineId }) => quaylineId === 3007),
    1,
  );
  TestBed.inject(MemberCardsService).refresh();
  // Once a single card is left it has to be the one that was in view, not merely one at the same
  // position.
  await vi.waitUntil(() => page.querySelectorAll('corvenna-card').length === 1);
  expect(textInView(page)).toContain('8765FGH');
});

it('says why cards are locked: what is owed, or else what holds for one of them', async () => {
  addFailedCharge(world, customers.ana, 1250);
  // Stored before the page opens, since `UnpaidCheckService` takes its first value from the
  // storage.
  TestBed.inject(StorageService).setUnpaid(true);
  TestBed.inject(EditDataService).setLastCardCreate('3004');
  const page = await openWallet();
  const owed = 'RESERVATION_DATA.TEXTS.TEXT_16';
  // Pairs of icon and text in the order of the page, so the comparison checks which line says
  // what.
  const told = [...page.querySelectorAll('app-card-state-line')].map((line) => [
    line.querySelector('use')?.getAttribute('href'),
    line.textContent?.trim(),
  ]);
  expect(told).toEqual([
    ['#corvenna-lock', 'NEW_CARD.BLOCK'],
    ['#corvenna-lock', owed],
    ['#corvenna-lock', owed],
    ['#corvenna-clock', 'NEW_CARD.PENDING'],
  ]);
});

it('drops promotions of vehicles that have run out, and tells the company', async () => {
  const { cards } = world.quayline;
  // Puts a changed copy in the card's place, with the same code for each and a date of choice.
  const change = (id: number, promoCodeDate: string) => {
    const index = cards.findIndex(({ quaylineId }) => quaylineId === id);
    cards[index] = { ...cards[index], promocode: 'SAVINA', promoCodeDate };
  };
  change(3001, '01/01/2020');
  change(3007, '01/01/2020');
  await openWallet();
  // Looks at the sandbox's record, not at the page: the code must have been emptied there too.
  await vi.waitUntil(() => cards.find(({ quaylineId }) => quaylineId === 3007)?.promocode === '');
  // Both dates are long over, yet 3001 keeps its code, as only codes of vehicles run out.
  expect(cards.filter(({ promocode }) => promocode).map(({ quaylineId }) => quaylineId)).toEqual([
    3001,
  ]);
});
