import { Service, signal } from '@angular/core';

/** The page that the app starts with, behind the splash. */
@Service()
export class FirstPage {
  /** What it shows has arrived. Nobody sees it earlier, so the phone needn't draw each step until then. */
  readonly isReady = signal(false);
  /** It stands, and what it can do without may be loaded. */
  readonly isComplete = signal(false);
  /** The splash has gone, and a link or the introduction may have led elsewhere by then. */
  readonly isUncovered = signal(false);
}
