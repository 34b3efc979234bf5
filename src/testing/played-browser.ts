import { Subject } from 'rxjs';
import {
  InAppBrowser,
  type OpenedBrowser,
  type PageEvent,
} from '../app/core/device/in-app-browser';

/** What a traveller does on a payment page. "close" closes it, with nothing done. */
export type Choice = 'pay' | 'refuse' | 'close';

/**
 * Pays on the sandbox's payment pages, which a unit test can't show in a frame. Who gets no answer
 * closes the page.
 */
export class PlayedBrowser extends InAppBrowser {
  /** What is done on the next pages, in turn. */
  readonly choices: Choice[] = [];
  readonly opened: string[] = [];

  open(url: string): OpenedBrowser {
    const events$ = new Subject<PageEvent>();
    this.opened.push(url);
    void this.visit(url, events$).catch(() => events$.complete());
    return { events$, run: async () => [], close: () => events$.complete() };
  }

  private async visit(url: string, events$: Subject<PageEvent>): Promise<void> {
    const shown = await fetch(url);
    events$.next({ type: 'loadstop', url });
    const choice = this.choices.shift() ?? 'close';
    if (choice === 'close') return events$.complete();
    const answer = await fetch(`${url}/${choice}`, { method: 'POST' });
    const page = (await answer.text()) + (await shown.text());
    const address = new URL(/location\.replace\("(.*?)"\)/.exec(page)?.[1] ?? '', url).href;
    events$.next({ type: 'loadstart', url: address });
    const result = await fetch(address).catch(() => undefined);
    events$.next({ type: result ? 'loadstop' : 'loaderror', url: address });
  }
}
