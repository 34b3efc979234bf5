/*
 * Follows what `PushNotificationService` tells the push and tracking kits, by reading the calls
 * that `BrowserDevice` has recorded. Fake timers carry the tests through the half minute in which
 * the permissions are asked for. The consent is played by two things that a test must change
 * together: `agreed` is what the service reads when it asks, and `agreement$` is what tells it of
 * a change.
 */
import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular/toast-controller';
import { Subject, type Subscription } from 'rxjs';
import { startCore } from '../../../testing/core';
import { BrowserDevice } from '../device/browser-device';
import { ConsentService } from './consent.service';
import { PushNotificationService } from './push-notification.service';

describe('messages to the phone', () => {
  let push: PushNotificationService;
  let agreed: boolean | undefined;
  let agreement$: Subject<boolean>;
  let toasts: unknown[];
  let location: PermissionState;
  let running: Subscription | undefined;

  beforeEach(async () => {
    localStorage.clear();
    agreed = true;
    agreement$ = new Subject();
    toasts = [];
    location = 'denied';
    // The function reads `agreed` at each call, so a test can change its mind after the core has
    // started.
    await startCore(
      { provide: ConsentService, useValue: { agreement$, getUserConsentStatus: () => agreed } },
      {
        provide: ToastController,
        useValue: {
          create: async ({ message }: { message: string }) => ({
            present: async () => toasts.push(message),
          }),
        },
      },
    );
    push = TestBed.inject(PushNotificationService);
    vi.spyOn(navigator.permissions, 'query').mockImplementation(
      async () => ({ state: location }) as PermissionStatus,
    );
    vi.useFakeTimers();
  });
  afterEach(() => {
    running?.unsubscribe();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  const told = () => TestBed.inject(BrowserDevice).outsideCalls;
  const questions = () => told().map(([call]) => call);
  // Ends the listening of the run before and empties the recorded list in place, so that only
  // calls of the new run are counted. The service itself stays the same, and so does what it has
  // stored or started.
  const start = async (seconds: number) => {
    running?.unsubscribe();
    told().length = 0;
    running = push.initialize().subscribe();
    await vi.advanceTimersByTimeAsync(seconds * 1000);
  };

  it('ask for one permission after the other, and for notifications only once', async () => {
    await start(19);
    // The granted answer is what brings the service up, hence the order. It has no version or tags
    // to pass on yet.
    expect(questions()).toEqual(['push.requestPermission', 'push.initialize']);
    await vi.advanceTimersByTimeAsync(1500);
    // The location is checked at 20 seconds, and the clock now stands at 20.5. The toast
    // controller comes by a dynamic import, which fake timers do not move forward, so it is
    // awaited separately.
    await vi.dynamicImportSettled();
    expect(toasts).toEqual(['COMMON.LOCATION_DENIED']);
    expect(told().at(-1)).toEqual(['push.shareLocation', { shared: false }]);
    // The wait of one second before tracking begins only once the toast has been presented, so it
    // ends at 21.5 seconds at the latest.
    await vi.advanceTimersByTimeAsync(1000);
    expect(questions().at(-1)).toBe('tracking.requestPermission');

    // Nobody has been asked, so nobody has denied anything.
    for (location of ['granted', 'prompt'] as const) {
      await start(25);
      // The stored answer keeps the notifications from being asked for again, and the kit is
      // already initialized, so only two calls are left.
      expect(told()).toEqual([
        ['push.shareLocation', { shared: location === 'granted' }],
        ['tracking.requestPermission', undefined],
      ]);
    }
    expect(toasts).toHaveLength(1);
  });

  it('know nothing of a traveller until they agree, nor after they take that back', async () => {
    agreed = undefined;
    push.setUserPoints(120);
    push.sendAppVersionToOS('4.1');
    await vi.advanceTimersByTimeAsync(0);
    // Without an agreement or a yes to notifications the kit is not started, and both pieces of
    // news stay in the service.
    expect(told()).toEqual([]);

    agreed = true;
    agreement$.next(true);
    await vi.advanceTimersByTimeAsync(0);
    const tags = { event_club: 'login', club_socio: true, club_puntos: 120 };
    // The first call, left out here, is `push.initialize`. What was kept follows: the version,
    // then the tags.
    expect(told().slice(1)).toEqual([
      ['push.addTriggers', { current_app_version: '4.1' }],
      ['push.addTags', tags],
    ]);

    told().length = 0;
    agreed = false;
    agreement$.next(false);
    push.setUserPoints(130);
    await vi.advanceTimersByTimeAsync(0);
    // The 130 points set after the refusal are kept back, while the removal still goes out because
    // the kit already runs.
    expect(told()).toEqual([
      ['push.removeTags', undefined],
      ['push.shareLocation', { shared: false }],
    ]);
  });

  it('reach whoever wants them without being measured', async () => {
    agreed = false;
    push.sendAppVersionToOS('4.1');
    push.setUserPoints(120);
    await start(25);
    const running = ['push.initialize', 'push.addTriggers'];
    // The yes to notifications starts the kit and releases the version. The tags, the location and
    // the tracking question each need the agreement, so none of them shows up even after 25
    // seconds.
    expect(questions()).toEqual(['push.requestPermission', ...running]);
  });
});
