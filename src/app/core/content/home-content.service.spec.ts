/*
 * Runs the content service of the home page against the sandbox, whose list of requests and list
 * of interruptions let the tests count, break and delay what the service asks for. Results are
 * read from the `content` signal, mostly by waiting until it changes.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { BrowserDevice } from '../device/browser-device';
import { NetworkService } from '../device/network.service';
import { HomeContentService } from './home-content.service';

describe('the content of the home page', () => {
  let sandbox: Sandbox;
  let home: HomeContentService;
  // Called by each test itself, so that interruptions can be in place before the first load. It
  // returns when that load is over, whether the texts came or not.
  const start = async () => {
    await startCore(provideTranslateService({ lang: 'en' }));
    home = TestBed.inject(HomeContentService);
    TestBed.inject(NetworkService).initialize().subscribe();
    await vi.waitUntil(() => !home.content().isLoading);
  };
  const askedForHero = () =>
    sandbox.world.requests.filter(({ path }) => path.endsWith('rendered-content/2003')).length;

  beforeEach(() => {
    sandbox = startSandbox();
    // Only the clock is faked; the setTimeout in the last test runs for real.
    vi.useFakeTimers({ toFake: ['Date'] });
  });
  afterEach(() => vi.useRealTimers());

  it('is kept for half a day', async () => {
    await start();
    home.areSlidesSeen.set(true);
    await vi.waitUntil(() => home.content().slides.every((slide) => slide.imageBase64));

    // Eleven hours are less than the twelve that content is kept, so this refresh asks for
    // nothing. Two more make thirteen.
    vi.setSystemTime(Date.now() + 11 * 60 * 60 * 1000);
    home.refresh();
    expect(askedForHero()).toBe(1);
    vi.setSystemTime(Date.now() + 2 * 60 * 60 * 1000);
    await vi.waitUntil(() => {
      // Repeating does no harm: the refresh that gets through sets loadedAt anew, and those after
      // it find the content fresh.
      home.refresh();
      return askedForHero() === 2;
    });
  });

  it('has pictures once the page shows their place', async () => {
    await start();
    const pictures = () => sandbox.world.requests.filter(({ path }) => path.startsWith('/site/'));
    expect(pictures()).toEqual([]);
    home.isHeroSeen.set(true);
    await vi.waitUntil(() => home.content().heroPicture);
    // The slides came with the same load, but areSlidesSeen is still false.
    expect(home.content().slides.some((slide) => slide.imageBase64)).toBe(false);
  });

  it.each<[string, () => void]>([
    ['at the next visit', () => home.refresh()],
    [
      'when the network is back',
      () => {
        const phone = TestBed.inject(BrowserDevice);
        phone.online = false;
        phone.online = true;
      },
    ],
  ])('is asked for again %s when it could not be had', async (_, happens) => {
    // The failure sets loadedAt to 0, which makes the content old at once. The clock needn't move
    // here.
    sandbox.world.interruptions.push({ path: 'content', connection: 'lost' });
    await start();
    expect(home.content().slides).toEqual([]);

    sandbox.world.interruptions.length = 0;
    await vi.waitUntil(() => {
      happens();
      return home.content().slides.length > 0;
    });
  });

  it('follows the language, whatever comes late in the one before', async () => {
    await start();
    // Four texts belong to one load: hero, slides, club advantages and practical information.
    sandbox.world.interruptions.push({ path: 'content', delay: 100, times: 4 });
    const translate = TestBed.inject(TranslateService);
    translate.use('fr');
    translate.use('it');
    expect(home.content().isLoading).toBe(true);
    await vi.waitUntil(() => home.content().hero.title);
    // Outlasts the delay of 100 ms, so an answer in French would have replaced the Italian title
    // by now if the service still listened to it.
    await new Promise((resolve) => setTimeout(resolve, 150));
    expect(home.content().hero.title).toContain('Il mare');
  });
});
