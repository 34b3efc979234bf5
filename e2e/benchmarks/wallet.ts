// How soon the code of a member's card can be scanned once the company has answered, and how soon it is
// there for who comes from the home page, on a phone four times slower than this machine. Run it by hand:
//
//     npx node e2e/benchmarks/wallet.ts [rounds] [folder of another build]
import { signedIn } from '../members.ts';
import { measure, slowDown, timeTap } from './measure.ts';

const code = 'corvenna-card app-qr-code path';

await measure(async (page, { world }) => {
  const member = signedIn('12345678Z', 'velero1');
  await page.addInitScript((stored) => Object.assign(localStorage, stored), member);
  await page.goto('/');
  await page.locator('#open-cards').waitFor();
  await page.waitForTimeout(1500);
  await slowDown(page);
  await timeTap(page, 'from the home page', '#open-cards', code);

  // Time for the page itself to be there before the answer.
  world.interruptions.push({ path: 'quayline/cards', delay: 3000 });
  await page.goto('/quay-line/qr-card');
  await page.evaluate(async (code) => {
    const end = await window.whenDrawn(code);
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.find(({ name }) => name.includes('quayline/cards'))!.responseEnd;
    performance.measure('after the answer', { start: answer, end });
  }, code);
});
