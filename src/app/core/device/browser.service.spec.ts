import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { BrowserService } from './browser.service';
import { InAppBrowser, type OpenedBrowser, type PageEvent } from './in-app-browser';
import { provideDevice } from './provide-device';

describe('the browser over the app', () => {
  let browser: BrowserService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideDevice(), provideTranslateService()] });
    browser = TestBed.inject(BrowserService);
  });

  it('reports every page, runs scripts in it and tells when it is closed', async () => {
    const loaded: string[] = [];
    const closed = vi.fn();
    let card!: OpenedBrowser;
    browser.onLoadstop('/pay').subscribe({
      next: (seen) => {
        card = seen.card;
        loaded.push(`${seen.event.type} ${new URL(seen.event.url).pathname}`);
      },
      complete: closed,
    });
    await vi.waitFor(() => expect(loaded).toEqual(['loadstop /pay']));

    expect(await browser.executeScript(card, 'location.pathname')).toBe('/pay');
    await expect(browser.executeScript(card, 'location.href = "/paid"; undefined')).rejects.toThrow(
      'No result returned from script execution',
    );
    await vi.waitFor(() => expect(loaded).toEqual(['loadstop /pay', 'loadstop /paid']));

    expect(closed).not.toHaveBeenCalled();
    document.querySelector<HTMLElement>('.browser-frame button')?.click();
    expect(closed).toHaveBeenCalled();
    expect(document.querySelector('.browser-frame')).toBeNull();
  });

  it('shows a page until what it was opened for is over, or until it is closed', async () => {
    const visit = () =>
      browser.visit('/pay', ({ url }) => (url.endsWith('/paid') ? 'paid' : undefined));
    const frame = () => document.querySelector<HTMLIFrameElement>('.browser-frame iframe');
    const paid = visit();
    await vi.waitFor(() => expect(frame()?.contentDocument?.readyState).toBe('complete'));
    frame()!.contentWindow!.location.href = '/paid';
    expect([await paid, frame()]).toEqual(['paid', null]);

    const left = visit();
    document.querySelector<HTMLElement>('.browser-frame button')?.click();
    expect([await left, frame()]).toEqual([undefined, null]);
  });

  it('does not wait for ever to hear that the last page has loaded', async () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const events$ = new Subject<PageEvent>();
    const close = vi.fn();
    const phone = TestBed.inject(InAppBrowser);
    vi.spyOn(phone, 'open').mockReturnValue({ events$, close, run: async () => [] });
    const end = browser.visit('/pay', ({ url }) => url);
    events$.next({ type: 'loadstart', url: '/paid' });
    expect(close).not.toHaveBeenCalled();
    await vi.runAllTimersAsync();
    expect(await end).toBe('/paid');
    expect(close).toHaveBeenCalledTimes(1);
  });

  it.each(['javascript:alert(1)', 'file:///etc/hosts', 'data:text/html,x', 'intent://x'])(
    'does not open %s',
    (address) => {
      expect(() => browser.open(address)).toThrow('Not a web page');
      expect(() => browser.onLoadstop(address)).toThrow('Not a web page');
    },
  );
});
