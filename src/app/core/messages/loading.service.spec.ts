import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { firstValueFrom, Subject } from 'rxjs';
import { pressBackKey } from '../../../testing/back-key';
import { BackKeyService, kitOverlays } from '../device/back-key.service';
import { provideDevice } from '../device/provide-device';
import { LoadingService } from './loading.service';

describe('the loading overlay', () => {
  let loading: LoadingService;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideDevice(), provideIonicAngular({ animated: false })],
    });
    loading = TestBed.inject(LoadingService);
  });

  const overlays = () => document.querySelectorAll('ion-loading').length;

  it.each<[string, ('show' | 'close' | 'wait')[], number]>([
    ['shown', ['show'], 1],
    ['shown twice', ['show', 'show'], 1],
    ['closed as soon as it was asked for', ['show', 'close'], 0],
    ['closed while it is being made', ['show', 'wait', 'close'], 0],
    ['shown, closed and shown again at once', ['show', 'wait', 'close', 'show'], 1],
    ['closed after all that', ['show', 'wait', 'close', 'wait', 'show', 'wait', 'close'], 0],
    ['closed without having been there, then shown', ['close', 'show'], 1],
  ])('%s: %j leaves %i', async (_story, steps, left) => {
    const driver = loading.loading$.subscribe();
    for (const step of steps) {
      if (step === 'show') loading.showLoading();
      else if (step === 'close') loading.closeLoading();
      else await new Promise((done) => setTimeout(done));
    }
    await expect.poll(overlays).toBe(left);

    // One after the other: when the next one has come and gone, nothing can turn up late.
    loading.showLoading();
    await expect.poll(overlays).toBe(1);
    loading.closeLoading();
    await expect.poll(overlays).toBe(0);
    driver.unsubscribe();
  });

  it('keeps a second tap away before it is there', () => {
    const driver = loading.loading$.subscribe();
    const button = document.body.appendChild(document.createElement('button'));
    const tapped = vi.fn(() => loading.showLoading());
    button.addEventListener('click', tapped);
    button.click();
    button.click();
    expect(tapped).toHaveBeenCalledTimes(1);

    loading.closeLoading();
    button.click();
    expect(tapped).toHaveBeenCalledTimes(2);
    loading.closeLoading();
    button.remove();
    driver.unsubscribe();
  });

  it('stays for a call that the answer of another has begun, whatever else fails', async () => {
    const driver = loading.loading$.subscribe();
    const question = new Subject<void>();
    const order = new Subject<void>();
    loading.during(question).subscribe(() => loading.untilKnown(order).subscribe());
    await expect.poll(overlays).toBe(1);
    question.next();
    question.complete();
    loading.closeLoading();
    await new Promise((done) => setTimeout(done, 100));
    expect(overlays()).toBe(1);
    order.complete();
    await expect.poll(overlays).toBe(0);
    driver.unsubscribe();
  });

  it('goes by the back key after some seconds, and its call with it', async () => {
    let now = 0;
    vi.spyOn(performance, 'now').mockImplementation(() => now);
    onTestFinished(() => void vi.restoreAllMocks());
    TestBed.inject(BackKeyService);
    const driver = loading.loading$.subscribe();
    const answer = new Subject<string>();
    const heard: string[] = [];
    const ask = () => loading.during(answer).subscribe((text) => heard.push(text));
    const pressBackAfter = async (milliseconds: number) => {
      await expect.poll(kitOverlays).toHaveLength(1);
      now += milliseconds;
      await pressBackKey();
    };

    ask();
    await pressBackAfter(4000);
    answer.next('in time');
    await pressBackAfter(2000);
    await expect.poll(overlays).toBe(0);
    answer.next('too late');
    expect(heard).toEqual(['in time']);

    loading.holdLoading();
    await pressBackAfter(60_000);
    expect(overlays()).toBe(1);
    loading.closeLoading();
    await expect.poll(overlays).toBe(0);
    driver.unsubscribe();
  });

  it('appears when it was asked for before anybody could show it', async () => {
    loading.showLoading('Confirming booking...');
    expect(await firstValueFrom(loading.loading$)).toBe(true);
    expect(document.querySelector('ion-loading')?.message).toBe('Confirming booking...');
    document.querySelector('ion-loading')?.remove();
  });
});
