/*
 * Sends links to a started app as the device would and checks where the router ends up, what data
 * the service holds and what stays in storage. Each test begins on the bookings page, so a link
 * that leads nowhere is told by an unchanged address. Starting again within a test shows what a
 * later run finds.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { startCore } from '../../../testing/core';
import { BrowserDevice } from '../device/browser-device';
import { DeepLinkService } from './deep-link.service';

@Component({ template: '' })
class SomePage {}

const paths = ['', 'bookings', 'tabs/trip-resume', 'tabs/next-trip', 'tabs/coupons', 'quay-line'];

describe('a link that opens the app', () => {
  let links: DeepLinkService;
  let errors: unknown[];

  /** The app starts, and finds what the device has kept. */
  const start = async () => {
    // Storage isn't cleared here but before each test, so a second call finds what the first run
    // has left.
    ({ errors } = await startCore(provideTranslateService()));
    TestBed.inject(Router).resetConfig(paths.map((path) => ({ path, component: SomePage })));
    links = TestBed.inject(DeepLinkService);
    links.initialize().subscribe();
    // Stored data and navigation arrive through promises; a timer lets those that are ready run
    // first.
    await new Promise((resolve) => setTimeout(resolve));
  };
  const open = async (url: string) => {
    TestBed.inject(BrowserDevice).openLink(url);
    await new Promise((resolve) => setTimeout(resolve));
    return TestBed.inject(Router).url;
  };

  beforeEach(async () => {
    localStorage.clear();
    await start();
    await TestBed.inject(Router).navigateByUrl('/bookings');
  });

  // Pairs become data: four parts give two keys, while the three of "trayecto/PMI-IBZ/ida" give
  // none and still lead to the page. A plain query is cut off before decoding, but "%3F" becomes a
  // "?" within the page's name, which no route has.
  it.each([
    ['trayecto/PMI-IBZ/adultos/2', '/tabs/trip-resume', { trayecto: 'PMI-IBZ', adultos: '2' }],
    [
      'quaylineAddData/true/invitation/123',
      '/tabs/next-trip',
      { quaylineAddData: 'true', invitation: '123' },
    ],
    ['trayecto/PMI-IBZ/ida', '/tabs/trip-resume', undefined],
    ['next-trip', '/tabs/next-trip', undefined],
    ['coupons', '/tabs/coupons', undefined],
    ['quay-line', '/quay-line', undefined],
    ['quay-line?mock=true', '/quay-line', undefined],
    ['quay-line%3Fmock=true', '/bookings', undefined],
    [
      'trayecto/PMI-IBZ/marca/SEAT%20IBIZA/?utm_source=mail#top',
      '/tabs/trip-resume',
      { trayecto: 'PMI-IBZ', marca: 'SEAT IBIZA' },
    ],
    ['no-such-page', '/bookings', undefined],
  ])('such as %s leads to %s', async (link, address, data) => {
    expect(await open(`corvenna://${link}`)).toBe(address);
    expect(links.deepLinkData).toEqual(data);
    // A page that doesn't exist ends in a warning, not in an uncaught error.
    expect(errors).toEqual([]);
  });

  // The scheme is checked before anything is stored, hence the empty storage.
  it.each(['javascript:alert(1)', 'https://elsewhere.example/quay-line', 'quay-line'])(
    'leads nowhere when it is not for the app: %s',
    async (url) => {
      expect(await open(url)).toBe('/bookings');
      expect(localStorage).toHaveLength(0);
    },
  );

  it('tells a later start what no page has used yet, without leading anywhere again', async () => {
    await open('corvenna://trayecto/PMI-IBZ/adultos/2');
    await start();
    expect(links.deepLinkData).toEqual({ trayecto: 'PMI-IBZ', adultos: '2' });
    // Data from an earlier start is published without navigating, so no route is set.
    expect([links.route, TestBed.inject(Router).url]).toEqual([undefined, '/']);

    links.resetDeepLinkData();
    await start();
    expect(links.deepLinkData).toBeUndefined();
  });

  it('only tells who waits for it that the traveller is back from Amazon Pay', async () => {
    const returns: string[] = [];
    links.amazonReturns$.subscribe((address) => returns.push(address));
    expect(await open('corvenna://amazon-return-url?amazonCheckoutSessionId=1')).toBe('/bookings');
    // This link is passed on whole: its query, which other links lose, holds the session.
    expect(returns).toEqual(['amazon-return-url?amazonCheckoutSessionId=1']);
    expect(links.deepLinkData).toBeUndefined();
  });
});
