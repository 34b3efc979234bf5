import { Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { from, lastValueFrom, type Observable } from 'rxjs';

/** Milliseconds that the first page has for itself. */
const HEAD_START = 2000;

/** For phones that can't tell when they are idle. */
const PAUSE = 300;

/** Every page is there before somebody wants it, but not at the cost of the one on screen. */
@Service()
export class PreloadLater implements PreloadingStrategy {
  private previous: Promise<unknown> | undefined;

  /** One page after the other: all at once would keep a slow phone from answering its traveller. */
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    this.previous = (this.previous ?? wait(HEAD_START))
      .then(untilIdle)
      .then(() => lastValueFrom(load(), { defaultValue: null }))
      // It is loaded again when somebody wants it.
      .catch(() => null);
    return from(this.previous);
  }
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const untilIdle = () =>
  'requestIdleCallback' in window
    ? new Promise((resolve) => requestIdleCallback(resolve))
    : wait(PAUSE);
