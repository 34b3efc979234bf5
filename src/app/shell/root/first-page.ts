import { Service, signal } from '@angular/core';

/** What the first page can do without is loaded once it is complete. */
@Service()
export class FirstPage {
  readonly isComplete = signal(false);
}
