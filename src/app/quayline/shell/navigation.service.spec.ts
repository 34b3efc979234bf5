/*
 * Checks that a second press during a navigation doesn't lead further back than the first, for
 * both methods that leave the payment pages.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { startCore } from '../../../testing/core';
import { NavigationService } from './navigation.service';

const payment = '/quay-line/manage-card/new-card/children/payment-method';
const methods = '/quay-line/payment-methods';

it.each([
  ['Understood', `${methods}/add/card?for=${payment}`, 'leaveAddingPayment'],
  ['the way back', `${methods}/select?for=${payment}`, 'redirectToPreviusNavigation'],
] as const)('a double tap on %s leads to the new card too', async (_button, url, press) => {
  await startCore(provideTranslateService());
  const router = TestBed.inject(Router);
  const navigation = TestBed.inject(NavigationService);
  await router.navigateByUrl(url);
  // Neither call is awaited, so the second one meets `isLeaving` still set and returns without
  // navigating. That is also why the address is polled below.
  navigation[press]();
  navigation[press]();
  await expect.poll(() => router.url).toBe(payment);
});
