import { Subject } from 'rxjs';
import { PaymentMethodCode } from '../../app/booking/codes/booking-codes';
import type { OpenedBrowser, PageEvent } from '../../app/core/device/in-app-browser';

/** What a traveller does on a payment page, in this order. Only who "goes back" lets it tell the app how it ended. */
export const choices = [
  'pays, goes back',
  'refuses, goes back',
  'closes',
  'pays, closes',
  'closes, pays',
  'takes long, pays, goes back',
  'pays, ends app',
  'ends app, pays',
] as const;
export type Choice = (typeof choices)[number];

export const methods: Readonly<Record<string, PaymentMethodCode>> = {
  card: PaymentMethodCode.creditCard,
  PayPal: PaymentMethodCode.paypal,
  Amazon: PaymentMethodCode.amazonPay,
};

interface Traveller {
  endApp(): void;
  /** Loads a page in the browser over the app, and gives its text. */
  load(url: string, method?: string): Promise<string>;
}

const pause = (seconds: number) => new Promise((done) => setTimeout(done, seconds * 1000));

export function openPaymentPage(url: string, choice: Choice, traveller: Traveller): OpenedBrowser {
  const events$ = new Subject<PageEvent>();
  let isOpen = true;
  let end = '';
  const leave = (close: () => void) => () => {
    isOpen = false;
    close();
  };
  const press = async (button: string) => {
    const page = await traveller.load(`${url}/${button}`, 'POST');
    end = new URL(/location\.replace\("(.*?)"\)/.exec(page)![1], url).href;
    // Amazon takes the money only there.
    if (isOpen) await traveller.load(end);
  };
  const steps: Record<string, () => unknown> = {
    pays: () => press('pay'),
    refuses: () => press('refuse'),
    closes: leave(() => events$.complete()),
    'ends app': leave(() => traveller.endApp()),
    // Some ask for a code, and approve of it when they like.
    'takes long': () => pause(12 * 60),
    'goes back': () => {
      events$.next({ type: 'loadstart', url: end });
      events$.next({ type: 'loadstop', url: end });
    },
  };
  const visit = async () => {
    await pause(1);
    events$.next({ type: 'loadstop', url });
    for (const step of choice.split(', ')) {
      await steps[step]();
      await pause(isOpen ? 1 : 4 * 60);
    }
  };
  void visit();
  return { events$, run: async () => [], close: () => events$.complete() };
}
