import type { Page } from '@playwright/test';
import { customers } from '../sandbox/members/seeded-members.ts';
import { texts } from '../sandbox/languages.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';
import { pressBack } from './phone.ts';

const ana = signedIn('12345678Z', 'velero1');

test.use({ stored: ana });

test.describe('challenges', () => {
  const challenge = (page: Page, text: string) =>
    page.locator('app-incomplete-challenge-card', { hasText: text });

  test('show how far a member has come, and help with the rest', async ({
    page,
    world,
    context,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    world.club.savedItems.length = 0;
    await page.goto('/tabs/my-account');
    await page.locator('app-member-account').getByRole('button', { name: 'Challenges' }).click();
    const profile = challenge(page, 'Complete your details');
    await expect(profile).toContainText('1/4');
    const filled = await profile.getByRole('progressbar').evaluate((bar) => {
      return bar.firstElementChild!.clientWidth / bar.clientWidth;
    });
    expect(filled).toBeCloseTo(0.25, 1);

    await challenge(page, 'Invite 3 friends').click();
    await page.getByRole('button', { name: 'Invite friends now' }).click();
    await expect(page.getByRole('button', { name: 'Copied the link' })).toBeVisible();
    const copied = await page.evaluate(() => navigator.clipboard.readText());
    expect(copied).toMatch(/enrolerCode=CORV100001$/);
    await pressBack(page);

    await page.locator('app-complete-challenge-card').click();
    await page.getByRole('dialog').getByRole('button', { name: 'See voucher' }).click();
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('cupones');
    await page.getByRole('button', { name: 'Close', exact: true }).last().click();
    await pressBack(page);

    await profile.click();
    await page.getByRole('button', { name: 'Go to complete my data' }).click();
    await enterCode(page);
    await expect(page).toHaveURL('/personal-data');
    await pressBack(page);

    await challenge(page, 'Make 3 trips').click();
    await page.getByRole('button', { name: 'Book now' }).click();
    await expect(page).toHaveURL('/where-we-take-you');
  });

  test('keep the formatting of the club, and no script', async ({ page, world }) => {
    const title = '<b style="color: red">Sail</b> <a href="javascript:alert(1)">away</a>';
    const body = [
      {
        communication_id: 1,
        end_time: '2028-01-01',
        content: { item_ld: { en: `${title}<script>alert(2)</script>` } },
        offers: [{ accomplishment_quantity: 0 }],
      },
    ];
    world.interruptions.push({ path: 'customer-list', body });
    await page.goto('/challenges');
    await expect(challenge(page, 'Sail away').locator('b')).toHaveCSS('color', 'rgb(255, 0, 0)');
    await expect(challenge(page, 'Sail away').locator('script, a[href]')).toHaveCount(0);
  });
});

test.describe('the history of points', () => {
  test('lists this year before the last, and what was earned and spent', async ({
    page,
    world,
  }) => {
    const { movements } = world.club;
    const gift = texts('Regalo', 'Regal', 'Present', 'Cadeau', 'Regalo');
    const shared = { memberId: customers.ana, description: gift };
    movements.push(
      { ...shared, at: new Date('2027-01-20T10:00:00Z'), points: 120, kind: 'OFFER' },
      { ...shared, at: new Date('2027-02-01T10:00:00Z'), points: -50, kind: 'EXCHANGE' },
    );
    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'Point movements' }).click();
    const history = page.locator('app-points-movement');
    await expect(history.getByRole('heading', { level: 2 })).toHaveText(['2027', '2026']);
    await expect(history).toContainText('+120 pts');
    await expect(history).toContainText('-50 pts');
    await expect(history).toContainText('You joined the club on');

    await history.getByRole('tab', { name: 'Earned' }).click();
    await expect(history).toContainText('+120 pts');
    await expect(history).not.toContainText(/-\d+ pts/);
    await pressBack(page);
    await expect(page).toHaveURL('/tabs/my-account');
  });

  test.describe('in Spanish', () => {
    test.use({ stored: { ...ana, lang: 'es' } });

    test('is searched by name and days', async ({ page, world }) => {
      await page.goto('/points-movement');
      await page.getByRole('button', { name: 'Buscar movimiento' }).click();
      await page.getByLabel('Buscar por nombre').fill('viaje');
      await page.getByRole('button', { name: 'Puntos viaje' }).click();
      await page.getByRole('radio', { name: 'Últimos 6 meses' }).check();
      await page.getByRole('button', { name: 'Buscar', exact: true }).click();

      const found = page.locator('app-movement-list').getByRole('listitem');
      await expect(found).toHaveText([/^Puntos viaje/, /^Puntos viaje/]);
      expect(asked(world, 'loyalty/user/members/activities').at(-1)?.body).toMatchObject({
        dateFrom: '2026-08-10',
        dateTo: '2027-02-10',
      });
      await page.getByRole('button', { name: 'Borrar búsqueda' }).click();
      await expect(page.getByRole('tab')).toHaveText(['Todos', 'Ganados', 'Gastados']);
    });
  });

  test('says when it cannot be loaded', async ({ page, world }) => {
    world.interruptions.push({ path: 'activities', status: 500 });
    await page.goto('/points-movement');
    await expect(page.getByRole('alert')).toContainText("We couldn't load your point movements.");
    world.interruptions.length = 0;
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.locator('app-movement-list')).not.toHaveCount(0);
  });
});
