import { Service, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { filter, take } from 'rxjs';

/** The page that the app starts with, behind the splash. */
@Service()
export class FirstPage {
  /** What it shows has arrived. Nobody sees it earlier, so the phone needn't draw each step until then. */
  readonly isReady = signal(false);
  /** It stands, and what it can do without may be loaded. */
  readonly isComplete = signal(false);
  /** Tells once, also whoever asks later. */
  readonly completed$ = toObservable(this.isComplete).pipe(
    filter((isComplete) => isComplete),
    take(1),
  );
  /** The splash has gone, and a link or the introduction may have led elsewhere by then. */
  readonly isUncovered = signal(false);
}
