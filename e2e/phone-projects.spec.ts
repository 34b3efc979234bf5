/*
 * Checks the app as a phone runs it, from its native projects to its behaviour in a web view. The
 * first test only compares files on disk, and the second asks the server which origins it lets in.
 * The others load the app at the phone's origin, where `startInWebView` has to prepare the page
 * before the first `goto`. They then act on the page and read the outcome from it, from the
 * recorded native calls, from localStorage or from the pages that open over it.
 */
import { readFileSync } from 'node:fs';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { expect, test } from './app.ts';
import { phoneOrigin } from './app-files.ts';
import { button, proveResidence } from './cards.ts';
import { goToPayment } from './checkout.ts';
import { signedIn } from './members.ts';
import { nativeCalls, startInWebView, tellApp } from './native-side.ts';
import { pressBack, usedBefore } from './phone.ts';

/** What the app uses of an iPhone, which wants a reason for each. */
const uses = [
  ['capacitor/geolocation', 'NSLocationWhenInUseUsageDescription'],
  ['capacitor-native-biometric', 'NSFaceIDUsageDescription'],
  ['app-tracking-transparency', 'NSUserTrackingUsageDescription'],
  ['capacitor/camera', 'NSCameraUsageDescription'],
  ['capacitor/camera', 'NSPhotoLibraryUsageDescription'],
];

/** A company that has no outside services, and none of their kits in the phone projects. */
const withoutServices = {
  consentScript: '',
  analyticsScript: '',
  destygoWebchatScript: '',
  marketingAutomation: { address: '', integrationId: '' },
};

/**
 * Capacitor takes its platform from this global if it is there, so it must be set before the app's
 * scripts start, which `addInitScript` ensures. The empty `plugins` means that this iPhone brings
 * none. The function runs in the browser and can use nothing from this file.
 */
const playIPhone = () =>
  void Object.assign(window, { CapacitorCustomPlatform: { name: 'ios', plugins: {} } });

test('the phone projects know version, links and permissions of the app', () => {
  // The paths are relative, so the tests have to be started from the root of the project.
  const read = (file: string) => readFileSync(file, 'utf8');
  const packages = read('package.json');
  const { version } = JSON.parse(packages) as { version: string };
  expect(read('ios/App/App.xcodeproj/project.pbxproj')).toContain(
    `MARKETING_VERSION = ${version};`,
  );

  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const info = read('ios/App/App/Info.plist');
  // The scheme is taken from the app's source, so both projects are compared with what the code
  // listens to. The pattern wants the name directly before the colon, and a constant written in
  // another way stops the test here.
  const [, scheme] = /SCHEME = '(\w+):/.exec(read('src/app/core/links/deep-link.service.ts'))!;
  expect(manifest).toContain(`android:scheme="${scheme}"`);
  expect(info).toContain(`<string>${scheme}</string>`);

  const reasons = (
    JSON.parse(read('ios/App/App/InfoPlist.xcstrings')) as {
      strings: Record<string, { localizations: object }>;
    }
  ).strings;
  // A plugin that is removed, a reason missing from Info.plist and a reason with another set of
  // languages all fail here. The languages are compared as one text, so their order in the file
  // counts too.
  for (const [plugin, reason] of uses) {
    expect(packages).toContain(plugin);
    expect(info).toContain(reason);
    expect(Object.keys(reasons[reason].localizations).join()).toBe('ca,en,es,fr,it');
  }
  const { android, server } = JSON.parse(read('capacitor.config.json')) as {
    android: { minWebViewVersion: number };
    server: { errorPath: string };
  };
  // The line break ends the number: without it a minimum of 11 would also be found in "Chrome
  // 111".
  expect(read('.browserslistrc')).toContain(`Chrome ${android.minWebViewVersion}\n`);
  expect(read(`src/${server.errorPath}`)).toContain('Android System WebView');

  const permissions = [...manifest.matchAll(/"android\.permission\.(\w+)"/g)];
  // The whole list is compared, in the order of the manifest, so one permission more fails as
  // surely as one less.
  expect(permissions.map(([, name]) => name)).toEqual(['INTERNET', 'ACCESS_COARSE_LOCATION']);
});

test('the servers answer the app wherever it runs, and no other site', async ({
  request,
  server,
}) => {
  // Sends the question that a browser asks before a request to another origin. This client isn't
  // bound by the answer itself and can simply read the header, which is undefined if the server
  // sends none.
  const whoMay = async (origin: string) => {
    const answer = await request.fetch('/api/loginclub', {
      method: 'OPTIONS',
      headers: { origin, 'access-control-request-method': 'POST' },
    });
    return answer.headers()['access-control-allow-origin'];
  };
  // The origins of the Android app, of the iPhone app and of the website. Each has to come back as
  // it was sent, so a general `*` wouldn't do.
  for (const origin of [phoneOrigin, 'capacitor://localhost', server.url]) {
    expect(await whoMay(origin)).toBe(origin);
  }
  expect(await whoMay('https://corvenna.elsewhere.example')).toBeUndefined();
});

test.describe('the app in the web view of a phone', () => {
  // Browsers ask their owner before a page may reach the machine that it runs on.
  test.use({ baseURL: phoneOrigin, permissions: ['local-network-access'] });
  test.beforeEach(({ page, server }) => {
    // Of what a phone keeps after use only these two are handed over, the language is left out.
    const { FIRSTTIME, VERSION_APP } = usedBefore;
    return startInWebView(page, server.url, { plain: { FIRSTTIME, VERSION_APP } }, withoutServices);
  });

  test('signs in by a finger, and is left by the back key', async ({ page }) => {
    // The inset can only be set through the browser's own protocol, which Chromium alone offers.
    const phone = await page.context().newCDPSession(page);
    const coverFoot = (bottom: number) =>
      phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom } });
    // Set before the app loads, so that it starts with 48 pixels of its foot under the phone's
    // keys.
    await coverFoot(48);
    await page.goto('/');
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    expect(await nativeCalls(page)).toContain('SplashScreen.hide');

    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByLabel('DNI, NIE, Passport').fill('12345678Z');
    await page.getByLabel('Password', { exact: true }).fill('velero1');
    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByRole('button', { name: 'Yes, I do!' }).click();
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();

    // The phone's own keys are seen on the dark wallet too.
    const foot = () =>
      page.evaluate(() => JSON.parse(localStorage.getItem('bars') ?? '{}').NavigationBar);
    // The style names the background and not the keys: LIGHT over the light page, DARK over the
    // wallet. It is read from what the simulated native side has noted under `bars`.
    expect(await foot()).toBe('LIGHT');
    await page.getByRole('button', { name: 'Open Quayline card' }).click();
    await expect.poll(foot).toBe('DARK');
    await pressBack(page);
    await expect.poll(foot).toBe('LIGHT');
    // On older ones the page ends above the keys, which then lie on the dark window.
    await coverFoot(0);
    await expect.poll(foot).toBe('DARK');

    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Exit' }).click();
    // The same button as before, but no document or password is typed now: the offer accepted
    // after the first sign-in lets the member straight in.
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();

    await page.getByRole('button', { name: 'Search for port or city' }).click();
    await expect(page.getByRole('searchbox')).toBeVisible();
    await pressBack(page);
    await expect(page).toHaveURL('/tabs/next-trip');
    // Looked at between the two presses, as the list of calls wouldn't tell later which of them
    // had minimised the app. The first may only close the search.
    expect(await nativeCalls(page)).not.toContain('App.minimizeApp');
    await pressBack(page);
    await expect.poll(() => nativeCalls(page)).toContain('App.minimizeApp');
  });

  test('takes a payment on a page over it, which it closes', async ({ page }) => {
    await goToPayment(page);
    await expect(page.getByRole('radio', { name: 'Google Pay' })).toHaveCount(0);
    await expect(page.getByRole('button', { name: 'Chat' })).toHaveCount(0);
    await page.getByRole('radio', { name: 'Bank card' }).check();
    await page.getByRole('checkbox', { name: /^I have read/ }).check();
    // Waiting starts before the press, since a page that opens at once would otherwise be missed.
    const opened = page.context().waitForEvent('page');
    await page.getByRole('button', { name: 'Complete booking' }).click();
    const bank = await opened;
    // The bank's own app isn't there: its page for such phones comes instead, and the way back from it.
    await bank.locator('body').evaluate((body) => {
      // Adds only a fragment to the bank's own address, so following it keeps the payment page
      // loaded and its Pay button usable. It is encoded because a bare `;` or `#` would break up
      // the link that it is put into.
      const page = encodeURIComponent(`${location.href}#without-app`);
      const link = `intent://pay#Intent;scheme=bank;S.browser_fallback_url=${page};end`;
      body.insertAdjacentHTML('beforeend', `<a href="${link}">Open our app</a>`);
    });
    await bank.getByRole('link', { name: 'Open our app' }).click();
    await expect(bank).toHaveURL(/#without-app$/);
    expect(await page.evaluate(() => localStorage.getItem('launched'))).toContain('bank://pay"');
    await bank.getByRole('button', { name: 'Pay' }).click();
    await expect(page).toHaveURL('/confirmation');
    expect(bank.isClosed()).toBe(true);
  });

  test('reads the seats that were chosen on a page over it', async ({ page }) => {
    await page.goto('/new-reservation');
    await page.getByLabel('Supporting document').fill('12345678Z');
    await page.getByLabel('Locator').fill('CHECKIN');
    await page.getByRole('button', { name: 'Access my booking' }).click();
    await page.getByRole('button', { name: 'Boarding pass' }).click();
    const opened = page.context().waitForEvent('page');
    await page.getByRole('button', { name: 'Outward check-in' }).click();
    const seats = await opened;
    // Takes the first seat in row 1 that can still be pressed, as seats already taken are
    // disabled.
    await seats
      .getByRole('button', { name: /^1[A-F]/, disabled: false })
      .first()
      .click();
    await seats.getByRole('button', { name: 'Confirm' }).click();
    // The price is the proof that the choice made on the other page has reached the app.
    await expect(page.locator('#reservation-summary')).toContainText('7,00');
    expect(seats.isClosed()).toBe(true);
  });

  test('has a card typed where no plugin reads documents', async ({ page, world }) => {
    const marta = world.members.list.find(({ record }) => record.docId === '36925814G')!;
    // Changed before the page loads, so that the form can show Ireland without anybody choosing
    // it.
    Object.assign(marta.record, { nationality1: 'IRL' });
    const { AUTHDATA, LOGINDATA } = signedIn('36925814G', 'llevant5');
    // In the web view the sign-in is read from the phone's secure storage, which is kept here as
    // one JSON text under `secure`, with prefixed keys. It has to be there before the app starts.
    const kept = {
      'capacitor-storage_AUTHDATA': AUTHDATA,
      'capacitor-storage_LOGINDATA': LOGINDATA,
    };
    await page.addInitScript(
      (secure) => localStorage.setItem('secure', secure),
      JSON.stringify(kept),
    );
    const form = page.getByRole('dialog', { name: 'Enter details manually' });
    await page.goto('/quay-line/manage-card/info');
    await button(page, 'Get your card now').click();
    await expect(form.getByRole('button', { name: 'Nationality: Ireland' })).toBeVisible();
    // Cancelling must leave the button usable, which the next press tries out.
    await form.getByRole('button', { name: 'Cancel' }).click();
    await button(page, 'Get your card now').click();
    await page.getByRole('checkbox', { name: 'Permanent' }).check();
    await button(page, 'Save').click();
    await proveResidence(page);
    await button(page, 'Continue').click();
    // Goes back through the steps and leaves the form after the residence was proved. The later
    // "Validate resident status" then goes on with Continue alone, so the proof given before is
    // still there.
    await button(page, 'Back').click();
    await button(page, 'Back').click();
    await form.getByRole('button', { name: 'Cancel' }).click();
    await button(page, 'Validate resident status').click();
    await button(page, 'Continue').click();
    await button(page, 'Add another payment method').click();
    // The card is registered on a page of its own, and the wait for it again precedes the press.
    const opened = page.context().waitForEvent('page');
    await page.getByRole('link', { name: 'Bank card' }).click();
    await (await opened).getByRole('button', { name: 'Register' }).click();
    await button(page, 'Understood').click();
    await button(page, 'Continue').click();
    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
  });

  test('offers no wallet for a boarding pass where an iPhone has no plugin for it', async ({
    page,
    world,
  }) => {
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18 });
    // Added after the preparation in `beforeEach` and before the first load, so the app already
    // starts as on an iPhone.
    await page.addInitScript(playIPhone);
    await page.goto('/new-reservation');
    await page.getByLabel('Supporting document').fill('12345678Z');
    await page.getByLabel('Locator').fill(locator);
    await page.getByRole('button', { name: 'Access my booking' }).click();
    await page.getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.locator('app-boarding-pass').first()).toBeVisible();
    // Counting none means something only once the boarding pass is seen. The same holds below,
    // where the WhatsApp button shows first that the choices are open.
    await expect(page.getByRole('button', { name: /wallet/i })).toHaveCount(0);
    await page.getByRole('button', { name: 'Share or download' }).first().click();
    await expect(page.getByRole('button', { name: /WhatsApp/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /wallet/i })).toHaveCount(0);
  });

  test('ends above the keyboard of an iPhone', async ({ page }) => {
    await page.addInitScript(playIPhone);
    await page.goto('/login');
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByRole('button', { name: 'Have you forgotten your password?' }).click();
    await page.getByLabel('Accreditation document').click();
    const send = page.getByRole('button', { name: 'Send' });
    // Gives the lower edge of the button, measured from the top of the page's view. A button that
    // isn't shown has no box, and the reading would throw.
    const foot = async () => {
      const { y, height } = (await send.boundingBox())!;
      return y + height;
    };
    const before = await foot();
    const screen = page.viewportSize()!.height;
    await tellApp(page, 'Keyboard.keyboardWillShow', { keyboardHeight: 400 });
    // On a screen 800 high, a keyboard of 400 would leave the upper 400, and the whole button has
    // to lie within them. Polling gives the page time to move.
    await expect.poll(foot).toBeLessThan(screen - 400);
    await tellApp(page, 'Keyboard.keyboardWillHide');
    // Must return to exactly where it was, so no space may be left behind by the keyboard.
    await expect.poll(foot).toBe(before);
  });
});
