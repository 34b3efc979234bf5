import { Service, signal } from '@angular/core';

/** Whether crossings still offer to explain what their likelihood means, until the app is closed. */
@Service()
export class SpaceHintService {
  readonly isWanted = signal(true);
}
