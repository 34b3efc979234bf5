/*
 * Tests how text is spread over the six boxes, first as a plain function and then in the shown
 * component against a sandbox that records requests. The component tests work on the real
 * document: characters go to the focused field, and the helpers find the form by the start of its
 * id.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { BrowserDevice } from '../../core/device/browser-device';
import { typedInto } from './code-boxes';
import { CodeEntryComponent } from './code-entry.component';

// For 'abc', box 1 and 'bx', the old b is dropped and x replaces it, as box 2 is full. With 'ab'
// box 2 is empty, so b stays and x moves on into it.
it.each([
  ['a character', 'ab', 2, 'c', 'abc'],
  ['another character beside the old one', 'abc', 1, 'bx', 'axc'],
  ['a character behind the old one, where the next is missing', 'ab', 1, 'bx', 'abx'],
  ['nothing any more', 'abc', 1, '', 'a c'],
  ['a pasted code with blanks', '9', 3, ' 123 456 ', '123456'],
  ['more than a code', '', 0, '12345678', '123456'],
  ['a pasted part', 'ab', 2, '123', 'ab123'],
])('a box takes %s', (_what, before, index, text, after) => {
  const boxes = Array.from({ length: 6 }, (_, place) => before[place] ?? '');
  const shown = typedInto(boxes, index, text).map((digit) => digit || ' ');
  expect(shown.join('').trimEnd()).toBe(after);
});

describe('a one-time code', () => {
  let world: World;
  let accepted: number;

  beforeEach(async () => {
    localStorage.clear();
    ({ world } = startSandbox());
    await startCore(provideTranslateService({ lang: 'en' }));
    await signIn();
    accepted = 0;
  });

  // The inputs are set before the first rendering, since ngOnInit already reads them to decide
  // whether to ask for a code.
  async function show(phone = ''): Promise<ComponentFixture<CodeEntryComponent>> {
    const entry = TestBed.createComponent(CodeEntryComponent);
    entry.componentRef.setInput('reference', 'DATOS');
    entry.componentRef.setInput('again', 'AGAIN');
    entry.componentRef.setInput('phone', phone);
    entry.componentInstance.accepted.subscribe(() => accepted++);
    document.body.append(entry.nativeElement);
    await entry.whenStable();
    return entry;
  }
  const requests = (path: string) =>
    world.requests.filter((one) => one.path === `/api/${path}`).map(({ body }) => body);
  const boxes = () => [...document.querySelectorAll<HTMLInputElement>('[id^=one-time-code] input')];
  const typed = () =>
    boxes()
      .map(({ value }) => value)
      .join('');
  const type = (text: string) => {
    for (const character of text) document.execCommand('insertText', false, character);
  };
  const submit = () =>
    document.querySelector<HTMLFormElement>('[id^=one-time-code]')?.requestSubmit();

  it('is typed without a key that has a name, and is right or wrong', async () => {
    const entry = await show();
    boxes()[0].focus();
    type('123450');
    expect(typed()).toBe('123450');
    submit();
    await vi.waitFor(() => expect(entry.nativeElement.textContent).toContain('CODE_INCORRECT'));

    boxes()[5].focus();
    document.execCommand('delete');
    expect(document.activeElement?.id).toBe('code4');
    // Box 5 is empty, so check sends nothing; that is why only two checks are counted below.
    submit();
    // The caret stands behind the 5 in box 4, so that field now holds '56'. Box 5 is empty and the
    // text starts with the old 5, so the 6 goes on into box 5.
    type('6');
    expect(typed()).toBe('123456');
    submit();
    await vi.waitFor(() => expect(accepted).toBe(1));
    expect(requests('verify-code')).toHaveLength(2);
    expect(requests('verify-code-request')).toEqual([
      {
        ...{ email: 'ana.ferrer@example.com', username: '12345678Z', reference: 'DATOS' },
        ...{ langId: 'en', increment: '300' },
      },
    ]);
  });

  it('comes by itself from the message that an Android phone hands over', async () => {
    const entry = await show('+34600100001');
    // The SMS is requested only once the component listens for messages, so the one handed over
    // below can't come too early.
    await vi.waitFor(() => expect(requests('verify-sms-request')).toHaveLength(1));
    expect(requests('verify-sms-request')[0]).toMatchObject({
      ...{ phone: '+34600100001', increment: 300, hashCode: expect.any(String) },
    });
    TestBed.inject(BrowserDevice).receiveSms('Corvenna: 123456\nFA+9qCX9VSu');
    await vi.waitFor(() => expect(typed()).toBe('123456'));
    expect(entry.componentInstance.isComplete()).toBe(true);
  });

  it('that is under way is taken by the next dialog for the same, until it was accepted', async () => {
    // Destroying a dialog doesn't forget its code: four are shown in all, and one request is made.
    for (let taps = 0; taps < 3; taps++) (await show()).destroy();
    await show();
    expect(requests('verify-code-request')).toHaveLength(1);

    boxes()[0].focus();
    type('123456');
    submit();
    await vi.waitFor(() => expect(accepted).toBe(1));
    await show();
    expect(requests('verify-code-request')).toHaveLength(2);
  });

  it('can be asked for again after five minutes, or at once if it was never sent', async () => {
    const again = () => document.querySelector<HTMLElement>('[id^=one-time-code] button');
    // Only the date is faked. Timers stay real, so the countdown still ticks every second and
    // reads the new time.
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    await show();
    vi.setSystemTime(Date.now() + 298_000);
    // Lets the countdown tick once at 298 seconds, so that the missing button is not just left
    // from before.
    await new Promise((resolve) => setTimeout(resolve, 1100));
    expect(again()).toBeNull();
    vi.setSystemTime(Date.now() + 3000);
    await vi.waitFor(() => expect(again()).not.toBeNull());
    again()!.click();
    await vi.waitFor(() => expect(again()).toBeNull());

    // Past the pause of the second code, so the next entry asks for a new one, which then fails
    // and ends its own pause at once.
    vi.setSystemTime(Date.now() + 301_000);
    world.interruptions.push({ path: 'verify-code-request', status: 503 });
    // The failure itself is told by the app.
    await show().catch(() => undefined);
    await vi.waitFor(() => expect(again()).not.toBeNull());
  });
});
