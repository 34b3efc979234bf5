/*
 * Plays a guest and a member in the shop tab, checking both what the page shows and which requests
 * reached the simulated servers. Before each member test the shared world gets a fixed set of
 * products, points and no vouchers. Most purchases then go from a product to the page that asks
 * for a code, and entering the code leads to the exchange. Trouble is staged by adding
 * interruptions to the world, so each must be in place before the step whose request it is meant
 * to hit.
 */
import type { Page } from '@playwright/test';
import { exchangeReward } from '../sandbox/club/coupons.ts';
import { type Reward, rewards } from '../sandbox/club/rewards.ts';
import { customers } from '../sandbox/members/seeded-members.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { givePoints, signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';

/**
 * The names are bound by position, so a new order in the list of rewards would silently give them
 * to other products.
 */
const [coffee, ticket, lounge, pet] = rewards;

/** Four products, and Ana has 320 points. */
function openShop(world: World): void {
  // The order matters: coffee stands at index 1, and the test of the price change alters it
  // through that index.
  const sold: readonly (readonly [Reward, points: number, recommended: boolean])[] = [
    [ticket, 300, true],
    [coffee, 100, true],
    [lounge, 50, false],
    [pet, 500, false],
  ];
  // 320 points pay for any one of the first three products, but leave the last one 180 short.
  givePoints(world, 320);
  world.club.coupons.length = 0;
  // Splicing replaces the content but keeps the same array for whoever already holds it. The
  // spread makes a new object for each product, so a price changed during a test does not reach
  // the imported rewards.
  world.club.rewards.splice(
    0,
    Infinity,
    ...sold.map(([reward, points, recommended]) => ({
      ...{ ...reward, earlierPoints: undefined },
      ...{ points, recommended },
    })),
  );
}

const shop = (page: Page) => page.locator('app-shop');
const products = (page: Page) => shop(page).locator('app-reward-tile');
/**
 * Several dialogs can be in the document at once; the last in document order is taken.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();

/** As far as the page that asks for the code. */
async function redeem(page: Page, product: Reward): Promise<void> {
  // The shop must already be open and the product visible there. The click fails if the name fits
  // more than one tile.
  await products(page).filter({ hasText: product.name.en }).click();
  await expect(dialog(page)).toContainText('Details of the benefit');
  await dialog(page).getByRole('button', { name: 'Redeem' }).click();
  await expect(page).toHaveURL('/tabs/shop/code-validate');
}

test('a guest is invited to the club, which is asked nothing', async ({ page, world }) => {
  await page.goto('/tabs/shop');
  await shop(page).locator('#go-login').click();
  await expect(page).toHaveURL('/login');
  // This check does not wait, so it comes after the login page has been reached.
  expect(asked(world, 'loyalty')).toEqual([]);
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });
  test.beforeEach(({ world }) => openShop(world));

  test('sees everywhere what their points buy', async ({ page }) => {
    await page.goto('/tabs/shop');
    // A list of patterns also fixes the number and order of the tiles: exactly three, with the
    // product for 500 points left out until the switch is turned off.
    await expect(products(page)).toContainText([/100 points/, /300 points/, /50 points/]);
    await shop(page).getByRole('switch').uncheck();
    // 500 points less the 320 they have leaves 180 missing.
    await expect(products(page).last()).toContainText(/500 points\s*You are missing\s+180/);

    await page.getByRole('tab', { name: 'Home' }).click();
    const recommended = page.locator('app-next-trip app-list app-reward-tile');
    // Just the two recommended products are expected here, so the lounge for 50 points must be
    // absent although it is affordable.
    await expect(recommended).toContainText([/100 points\s*Redeem/, /300 points\s*Redeem/]);
    await page.getByRole('button', { name: 'See booking' }).click();
    await page.getByRole('tab', { name: 'Improve your journey' }).click();
    const forTrip = page.locator('app-points-exchanges');
    await expect(forTrip).toContainText('Ana, redeem your points for on-board services');
    await expect(forTrip.locator('app-reward-tile')).toContainText([/100 points\s*Redeem/, /300/]);

    await forTrip.getByRole('button', { name: /100 points/ }).click();
    await dialog(page).getByRole('button', { name: 'Redeem' }).click();
    await page.getByRole('button', { name: 'Back' }).click();
    // Whoever came from a booking goes back to that booking, not to the shop.
    await expect(page).toHaveURL('/reservation-data');
  });

  test('reads how points work', async ({ page }) => {
    await page.goto('/tabs/shop');
    await shop(page).getByRole('button', { name: '320 points' }).click();
    await expect(dialog(page).getByRole('listitem')).toHaveCount(4);
    await expect(dialog(page)).toContainText('Complete your challenges');
    await dialog(page).getByRole('tab', { name: 'How they work' }).click();
    await expect(dialog(page).getByRole('listitem')).toHaveCount(4);
    await expect(dialog(page)).toContainText('When do I get them?');
  });

  test('buys a voucher with a code and has it at once', async ({ page, world }) => {
    // Replaces the 320 points given before the test, so that two tickets can be bought: 620 - 300
    // = 320, then 320 - 300 = 20.
    givePoints(world, 620);
    await page.goto('/tabs/shop');
    // Each pair holds the points left after the purchase and the index of its voucher. The indexes
    // start at 0 because the list of vouchers was emptied beforehand.
    for (const [left, code] of [
      [320, 0],
      [20, 1],
    ]) {
      await redeem(page, ticket);
      const request = page.locator('app-code-validate');
      await expect(request).toContainText('Sent by email to ana.ferrer@example.com');
      await expect(request).toContainText('04:59');
      // A wrong code must leave the request open, so that the right one can still be entered on
      // the same page.
      await enterCode(page, '000000');
      await expect(request).toContainText('Code Incorrect');
      await enterCode(page);
      await expect(dialog(page)).toContainText('Congratulations!');
      await dialog(page).getByRole('button', { name: 'See voucher' }).click();
      // The voucher is read from the world at this moment, which works because the purchase has
      // already been confirmed on the page.
      await expect(dialog(page)).toContainText(world.club.coupons[code].code);
      await dialog(page).getByRole('button', { name: 'Close' }).click();
      await expect(page).toHaveURL('/tabs/shop');
      await expect(shop(page)).toContainText(`${left} points`);
    }
    await page.getByRole('tab', { name: 'Ana' }).click();
    await expect(page.locator('app-my-account')).toContainText('20 points');
  });

  test('spends nothing by going back', async ({ page, world }) => {
    // Opened directly, with no product chosen, the page for the code must lead back to the shop
    // without having a code sent.
    await page.goto('/tabs/shop/code-validate');
    await expect(page).toHaveURL('/tabs/shop');
    expect(asked(world, 'verify-code-request')).toEqual([]);

    await redeem(page, coffee);
    await enterCode(page);
    await dialog(page).getByRole('button', { name: 'See all vouchers' }).click();
    await expect(page.locator('app-coupons')).toContainText('3 to use now');
    await page.goBack();
    // The pattern allows one word after /tabs/, so /tabs/shop fits and /tabs/shop/code-validate
    // does not.
    await expect(page).toHaveURL(/\/tabs\/\w+$/);
    expect(asked(world, 'verify-code-request')).toHaveLength(1);
    expect(asked(world, 'loyalty/user/member/exchanges')).toHaveLength(1);
  });

  test('buys once, however often they tap while the club takes its time', async ({
    page,
    world,
  }) => {
    await page.goto('/tabs/shop');
    await redeem(page, coffee);
    // The taps follow at about 250, 500, 750 and 1000 ms, so the first two fall within a single
    // delay of 600 ms, and the others within the second if the requests run one after the other.
    world.interruptions.push({ path: 'member/balance', delay: 600 });
    world.interruptions.push({ path: 'exchanges/change', delay: 600 });
    // The place of the button is measured before the code is entered, because afterwards it may be
    // covered or gone. Clicking with the mouse at bare coordinates does not wait for a usable
    // button, just as an impatient finger would not.
    const { x, y } = (await page.locator('[form^=one-time-code]').boundingBox())!;
    await enterCode(page);
    for (let taps = 0; taps < 4; taps++) {
      await page.waitForTimeout(250);
      await page.mouse.click(x + 40, y + 10);
    }
    await expect(dialog(page)).toContainText('Congratulations!');
    expect(asked(world, 'loyalty/user/member/exchanges')).toHaveLength(1);
    expect(asked(world, 'verify-code')).toHaveLength(2); // sent and checked
  });

  const exchanges = (world: World) => asked(world, 'loyalty/user/member/exchanges').length;
  const goOn = (page: Page) => page.getByRole('button', { name: 'Continue' });

  test('pays the price that they have seen, or is asked', async ({ page, world }) => {
    await page.goto('/tabs/shop');
    await redeem(page, coffee);
    // The price changes after the page has shown 100 points, so the purchase starts from a price
    // that no longer holds.
    Object.assign(world.club.rewards[1], { points: 250 });
    await enterCode(page);
    const question = page.getByRole('dialog', { name: 'Price change' });
    await expect(question).toContainText('now costs 250 points, not 100');
    await question.getByRole('button', { name: 'Close' }).click();
    await expect(question).toHaveCount(0);
    // Closing the question must not have sent an exchange.
    expect(exchanges(world)).toBe(0);

    // Continuing asks the same question again, and this time the new price is accepted: 320 - 250
    // leaves 70 points.
    await goOn(page).click();
    await question.getByRole('button', { name: 'Redeem' }).click();
    await expect(dialog(page)).toContainText('Congratulations!');
    await dialog(page).getByRole('button', { name: 'Close' }).click();
    await expect(shop(page)).toContainText('70 points');
  });

  test('reads why the club refuses, whatever its status', async ({ page, world }) => {
    await page.goto('/tabs/shop');
    await redeem(page, coffee);
    const body = { message: 'Este producto se ha agotado' };
    // The status alone would look like a breakdown, but the body carries a reason. That reason
    // must be shown in place of the general message about the points.
    world.interruptions.push({ path: 'exchanges/change', status: 500, body });
    await enterCode(page);
    await expect(page.getByText(body.message)).toBeVisible();
    await expect(page.getByText('Your points are still there')).toHaveCount(0);
  });

  test('buys nothing twice, though the club was slow and its answer lost', async ({
    page,
    world,
  }) => {
    await page.goto('/tabs/shop');
    await redeem(page, coffee);
    world.interruptions.push({ path: 'exchanges/change', status: 504 });
    await enterCode(page);
    await expect(dialog(page)).toContainText(/still there\s*Coffee and a pastry on board/);
    await dialog(page).getByRole('button', { name: 'Understood' }).click();

    // The purchase is completed directly in the world, as if the club had finished it late.
    // Continuing must then find it and not send a second exchange, so the count below stays at 1.
    exchangeReward(world, customers.ana, coffee.code, 1);
    await goOn(page).click();
    await expect(dialog(page)).toContainText(/Congratulations!\s*Coffee and a pastry on board/);
    expect(exchanges(world)).toBe(1);
  });

  test('hears of a lost purchase after they have closed the app and their session', async ({
    page,
    world,
  }) => {
    await page.goto('/tabs/shop');
    await redeem(page, coffee);
    world.interruptions.push({ path: 'exchanges/change', isCarriedOut: true, status: 504 });
    // The wait is set up before the code is entered, or the request could pass unnoticed.
    const sent = page.waitForRequest('**/exchanges/change');
    await enterCode(page);
    await sent;
    // Added once the exchange is under way. With the activities failing too, the app cannot find
    // out whether the purchase went through and has to say so.
    world.interruptions.push({ path: 'members/activities', status: 500 });
    const unclear = page.getByText('whether your points were used (Coffee and a pastry on board)');
    await expect(unclear).toBeVisible();
    // While the outcome is unknown, a second attempt must be impossible.
    await expect(goOn(page)).toBeDisabled();

    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'Close session' }).click();
    // The interruptions end only after the session is closed, so the outcome cannot become known
    // before the next login.
    world.interruptions.length = 0;
    await page.goto('/login');
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByLabel('DNI, NIE, Passport').fill('12345678Z');
    await page.getByLabel('Password', { exact: true }).fill('velero1');
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
    // The news must reach the member on a page outside the shop as well.
    await page.goto('/transfer-points');
    await expect(dialog(page)).toContainText(/Congratulations!\s*Coffee and a pastry on board/);
    expect(world.club.coupons).toHaveLength(1);
  });
});
