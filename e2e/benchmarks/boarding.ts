// How soon a boarding pass that the phone keeps can be shown on a crowded quay, where the list of bookings
// takes twenty seconds, on a phone four times slower than this machine. Run it by hand:
//
//     npx node e2e/benchmarks/boarding.ts [rounds] [folder of another build]
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import { signedIn } from '../members.ts';
import { measure, slowDown } from './measure.ts';

const button = ':is(app-kept-trips, app-next-trip-card) .button:not(.second):enabled';

await measure(async (page, { world }) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18 });
  const member = signedIn('12345678Z', 'velero1');
  await page.addInitScript((stored) => Object.assign(localStorage, stored), member);
  await page.goto('/');
  await page.locator(button).waitFor();

  world.interruptions.push({ path: 'reservasusuario', delay: 20_000 });
  await slowDown(page);
  await page.goto('/', { waitUntil: 'commit' });
  await page.evaluate(async (button) => {
    await window.whenDrawn(button);
    await window.whenDrawn('ion-app:not(:has(corvenna-initial-splash))');
    document.querySelector<HTMLElement>(button)!.click();
    performance.measure('boarding pass', { end: await window.whenDrawn('app-boarding-pass') });
  }, button);
});
