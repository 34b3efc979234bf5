import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { startCore } from '../../../testing/core';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { NavigationService } from './navigation.service';

const methods = '/quay-line/payment-methods';

it.each([
  ['Understood', `${methods}/add/card`, 'leaveAddingPayment'],
  ['the way back', `${methods}/select`, 'redirectToPreviusNavigation'],
] as const)('a double tap on %s leads to the new card too', async (_button, url, press) => {
  await startCore(provideTranslateService());
  const router = TestBed.inject(Router);
  const navigation = TestBed.inject(NavigationService);
  await router.navigateByUrl(url);
  TestBed.inject(FlowDataService).setDataFlow('for-child-add-payment');
  navigation[press]();
  navigation[press]();
  const payment = '/quay-line/manage-card/new-card/children/payment-method';
  await expect.poll(() => router.url).toBe(payment);
});
