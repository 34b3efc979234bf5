import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { BrowserService } from './browser.service';
import type { OpenedBrowser } from './in-app-browser';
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

  it.each(['javascript:alert(1)', 'file:///etc/hosts', 'data:text/html,x', 'intent://x'])(
    'does not open %s',
    (address) => {
      expect(() => browser.open(address)).toThrow('Not a web page');
      expect(() => browser.onLoadstop(address)).toThrow('Not a web page');
    },
  );
});
