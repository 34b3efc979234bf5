import { readFile } from 'node:fs/promises';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

test('boarding passes are enlarged, downloaded, and opened again without a network', async ({
  page,
  world,
}) => {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 20, vehicles: 'T1' });
  await page.goto('/');
  await page.getByRole('button', { name: 'See booking' }).click();
  await page.getByRole('button', { name: 'Boarding passes' }).click();

  const number = (mark: string) => page.getByText(`${locator}I${mark}`);
  await expect(number('P1')).toBeInViewport();
  await page.getByRole('button', { name: 'Marc' }).click();
  await expect(number('P2')).toBeInViewport();
  const card = page.locator('app-boarding-card .cards .swiper-slide-active');
  await card.getByRole('button', { name: 'Enlarge the code' }).click();
  await card.getByRole('button', { name: 'Minimise' }).click();

  await card.getByRole('button', { name: 'Share or download' }).click();
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download PDF' }).click();
  expect(await readFile(await (await download).path(), 'latin1')).toMatch(/^%PDF-/);
  await page.getByRole('button', { name: 'Download Wallet Marc' }).click();
  await expect.poll(() => asked(world, 'tarjetas-embarque/tte').length).toBe(1);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(number('P2')).toBeInViewport();
  world.interruptions.push({ path: 'api', connection: 'lost' });
  await page.goto('/boarding-card');
  await expect(number('P1')).toBeInViewport();
});
