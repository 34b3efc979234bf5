/*
 * Checks the page of vouchers for guests and members: what is listed and in which order, how a
 * voucher is used, sent and found again once it has ended. Most tests first replace Ana's vouchers
 * with `giveVouchers` and the partners' offers with `offer`, both counted in days from the clock
 * of `world`. They must do so before the page is opened, as it shows what it was answered then.
 * Failures are arranged through `world.interruptions`, which the sandbox applies to requests by
 * their path.
 */
import type { Page } from '@playwright/test';
import { advantageAnswer } from '../sandbox/club/club-answers.ts';
import { partnerAdvantages } from '../sandbox/club/communications.ts';
import type { Coupon } from '../sandbox/club/coupons.ts';
import { type Reward, rewards } from '../sandbox/club/rewards.ts';
import { customers } from '../sandbox/members/seeded-members.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { oneToFormentera, searchToPayment } from './checkout.ts';
import { total } from './crossings.ts';
import { signedIn } from './members.ts';
import { enterPromotion, openSearch } from './search.ts';
import { pay } from './stored-booking.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/**
 * Picked by position: 0, 2, 5 and 6. A reward inserted before them in the list would shift these
 * names to others.
 */
const [coffee, , lounge, , , bicycle, aquarium] = rewards;
/**
 * The first reward under another code, which turns up again in the address of the wallet.
 */
const breakfast: Reward = { ...coffee, code: 'CVN000003' };

/** Ana has these vouchers alone. Days are counted from today, `exchanged` into the past. */
function giveVouchers(
  world: World,
  ...vouchers: {
    id?: number;
    reward: Reward;
    /**
     * Null makes it a present that has not been activated.
     */
    exchanged: number | null;
    /**
     * Fractions and negative numbers are allowed: 1.5 is a day and a half from now, -1 was
     * yesterday at this time.
     */
    ends: number;
    uses?: number;
  }[]
): void {
  // Counts from the sandbox's clock, not the computer's, so the dates that the tests expect stay
  // the same.
  const after = (days: number) => new Date(world.now().getTime() + days * DAY);
  // Emptied in place, so that whoever holds this list sees the new vouchers.
  world.club.coupons.length = 0;
  world.club.coupons.push(
    ...vouchers.map(({ id, reward, exchanged, ends, uses }, index): Coupon => ({
      id: id ?? 1 + index,
      memberId: customers.ana,
      reward,
      gift: exchanged === null,
      exchangedAt: exchanged === null ? null : after(-exchanged),
      endsAt: after(ends),
      usesLeft: uses ?? 1,
      code: `CORV-${index}`,
      pin: '',
    })),
  );
}

/** Partners offer one thing alone, or nothing. */
function offer(world: World, baseURL: string, ...daysLeft: number[]): void {
  const offers = daysLeft.map((ends) => ({ ...partnerAdvantages[0], ends }));
  const body = offers.map((one) => advantageAnswer(world, one, baseURL));
  // Stands in for the partners' answer as long as the test runs. With no days given, the body is
  // an empty list.
  world.interruptions.push({ path: 'customer-list', body });
}

const vouchers = (page: Page) => page.locator('app-coupons');
const tiles = (page: Page) => vouchers(page).locator('corvenna-coupons-card');
const dialog = (page: Page) => page.getByRole('dialog').last();

test('a guest is invited to the club, which is asked nothing', async ({ page, world }) => {
  for (const address of ['/tabs/coupons', '/coupons']) {
    await page.goto(address);
    // The pattern is tied to the end of the text, so nothing may follow the invitation.
    await expect(vouchers(page).locator('.page')).toHaveText(/Log in or create an account\s*$/);
  }
  expect(asked(world, 'loyalty')).toEqual([]);
  await page.locator('#go-login').click();
  await expect(page).toHaveURL('/login');
});

test.describe('a member on the Canary Islands', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1'), timezoneId: 'Atlantic/Canary' });

  // The voucher ended nine and a half hours ago. At 10:00 on the 10th in the offices that is 00:30
  // on the 10th, but 23:30 on the 9th on the islands. The page has to name the 10th.
  test('reads the day on which a voucher ends in the company’s offices', async ({
    page,
    world,
  }) => {
    // Half an hour after midnight there, and before it where the member is.
    giveVouchers(world, { reward: lounge, exchanged: 9, ends: -9.5 / 24 });
    await page.goto('/tabs/coupons');
    await page.getByRole('button', { name: 'View old vouchers' }).click();
    await expect(tiles(page).filter({ hasText: 'Swap your seat' })).toContainText('10/02/2027');
  });
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('sees what ends first, and activates a present', async ({ page, world, baseURL }) => {
    // Days left are rounded down, so 1.5 reads as 1 and the offer's 2.5 as 2. The bicycle would
    // last 300 days by `ends`, yet it shows 1: this fits a limit of 60 days from the exchange, 59
    // of which have passed.
    giveVouchers(
      world,
      { reward: breakfast, exchanged: 400, ends: 1.5 },
      { reward: bicycle, exchanged: 59, ends: 300 },
      { reward: lounge, exchanged: null, ends: 40 },
    );
    offer(world, baseURL!, 2.5);
    await page.goto('/tabs/coupons');
    await expect(vouchers(page)).toContainText('3 to use now');
    // The patterns have to be met in this order, which is what proves the sorting.
    await expect(tiles(page)).toContainText([
      /Coffee.*Expires in 1 days/,
      /bike hire.*Expires in 1 days/,
      /hire car.*Expires in 2 days/,
      /Orbelle.*It will not disappear/,
    ]);

    await vouchers(page).getByRole('button', { name: 'See vouchers' }).click();
    await tiles(page).last().click();
    await dialog(page).getByRole('button', { name: 'Activate' }).click();
    await expect(dialog(page)).toContainText('Congratulations!');
    await dialog(page).getByRole('button', { name: 'See all vouchers' }).click();
    // The activated present moves from one count to the other: 3 become 4, and none is left
    // pending.
    await expect(vouchers(page)).toContainText('4 to use now');
    await expect(vouchers(page)).toContainText('0 pending activation');
    await expect(vouchers(page).getByRole('button', { name: 'See vouchers' })).toBeDisabled();
  });

  test('takes 10 € off a trip, once', async ({ page, world }) => {
    // With the seeded bookings gone, the trip bought below is the one that the account has to
    // count points for.
    world.bookings.length = 0;
    // One of the seeded vouchers, the first whose reward is worth money. It is not replaced here,
    // as its code is needed for the search.
    const voucher = world.club.coupons.find(({ reward }) => reward.worth)!;
    const search = async () => {
      await openSearch(page, oneToFormentera);
      await enterPromotion(page, voucher.code);
    };
    await search();
    await searchToPayment(page);
    await expect(total(page)).toContainText(/15,40\s€/);
    await pay(page);
    await expect(page.getByRole('heading', { name: /is confirmed!$/ })).toBeVisible();
    await expect(page.getByText(/15,40\s€/).first()).toBeVisible();
    // What was charged has to equal what was shown: 25.40 less 10 makes 15.40. The pending points
    // further down count its whole euros, 15.
    expect(world.payments.charges).toMatchObject([{ amount: 15.4 }]);

    await page.goto('/tabs/my-account');
    await expect(page.locator('app-member-account')).toContainText(/pending points\s*15\b/);
    // The same search with the same code, which is spent by now.
    await search();
    await expect(page.getByRole('dialog', { name: /does not meet/ })).toBeVisible();
  });

  test('shows a code at the till, and takes it into the wallet', async ({
    page,
    world,
    baseURL,
  }) => {
    // The signature of its exchange begins with three zeros.
    giveVouchers(world, { id: 16130, reward: breakfast, exchanged: 400, ends: 1.5 });
    offer(world, baseURL!);
    await page.goto('/tabs/coupons');
    // A click needs exactly one match, so it also shows that nothing but this voucher is listed.
    // That is why the partners offer nothing.
    await tiles(page).click();
    await expect(dialog(page).getByRole('img', { name: 'QR code' })).toBeInViewport({ ratio: 1 });
    await expect(dialog(page)).toContainText('CORV-0');
    await expect(dialog(page)).toContainText('it cannot be exchanged for cash');
    await dialog(page).getByRole('button', { name: 'Download on your mobile' }).click();
    const address = page.locator('.browser-frame a');
    await expect(address).toContainText('/es-ES/CVN000003?user[identifier]=26130&');
    // The zeros in front have to be kept. Written as a bare number the signature would begin with
    // 59e0d.
    await expect(address).toContainText('signature=00059e0d');
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText(
      'Your voucher is ready for your wallet',
    );
  });

  test('finds old vouchers, with the day on which they ended', async ({ page, world, baseURL }) => {
    // Two ways to become old. The aquarium was exchanged 61 days ago, so its 60 days ended
    // yesterday, on the 9th, whatever `ends` says. The coffee still has time but no uses left.
    giveVouchers(
      world,
      { reward: aquarium, exchanged: 61, ends: 300 },
      { reward: coffee, exchanged: 20, ends: 300, uses: 0 },
    );
    offer(world, baseURL!);
    await page.goto('/tabs/coupons');
    await vouchers(page).getByRole('button', { name: 'View old vouchers' }).click();
    await expect(tiles(page)).toContainText([
      /aquarium.*Expired on 09\/02\/2027/,
      /You have already used this voucher/,
    ]);
  });

  test('is told that a code was sent only when it was', async ({ page, world, baseURL }) => {
    giveVouchers(world, { reward: bicycle, exchanged: 5, ends: 300 });
    offer(world, baseURL!);
    // Gets to the button from either state, with the voucher open or closed, and presses it.
    const resend = async () => {
      const forward = page.getByRole('button', { name: 'Forward to my email' });
      // A message that is being closed is a dialog too.
      await forward.or(tiles(page)).first().waitFor();
      if (!(await forward.isVisible())) await tiles(page).click();
      await forward.click();
    };
    await page.goto('/tabs/coupons');
    await resend();
    await expect(dialog(page)).toContainText('Confirmation sent');
    await expect(dialog(page)).toContainText('ana.ferrer@example.com');
    await dialog(page).getByRole('button', { name: 'I understand' }).click();

    const body = { code: '409', message: 'Hoy ya lo hemos enviado' };
    // Refuses one request, and the service's own words have to reach the member unchanged.
    world.interruptions.push({ path: 'deposits/resend', status: 409, body, times: 1 });
    await resend();
    await expect(page.getByText('Hoy ya lo hemos enviado')).toBeVisible();
    await page.getByRole('button', { name: 'Understood' }).click();

    world.interruptions.push({ path: 'deposits/resend', connection: 'lost' });
    await resend();
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    // A request that was lost must not be reported as sent.
    await expect(page.getByText('Confirmation sent')).toHaveCount(0);
  });

  test('keeps the vouchers in sight while they cannot be asked for', async ({ page, world }) => {
    await page.goto('/tabs/coupons');
    await expect(vouchers(page)).toContainText('to use now');
    world.interruptions.push({ path: 'get-assigns-codes', connection: 'lost' });
    // Goes by the tabs, because `goto` would load the app anew and lose the vouchers that it
    // remembers.
    await page.getByRole('tab', { name: 'Home' }).click();
    await page.getByRole('tab', { name: 'Vouchers' }).click();
    await expect(vouchers(page)).toContainText("We couldn't load your vouchers.");
    // The remembered voucher still opens with its code, in spite of the message.
    await tiles(page).first().click();
    await expect(dialog(page).getByRole('img', { name: 'QR code' })).toBeVisible();
  });
});
