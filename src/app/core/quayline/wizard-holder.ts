import { inject } from '@angular/core';
import { combineLatest, map, type Observable } from 'rxjs';
import { endsWithMember } from '../member/ends-with-member';
import { shareLast } from '../utilities/streams';
import { MockService } from './mock.service';

/** Keeps what a wizard has been told from step to step, in memory and for one member only. */
export abstract class WizardHolder<Data extends object> {
  private readonly held = endsWithMember<Data | null>(null);
  private readonly isMock$ = inject(MockService).isMockState$;

  /** With sample data on, these show wherever nothing was entered. What is saved is `data` alone. */
  readonly data$: Observable<Data | null> = combineLatest([this.held, this.isMock$]).pipe(
    map(([data, isMock]) => (isMock ? { ...this.sample(), ...data } : data)),
    shareLast(),
  );

  get data(): Data | null {
    return this.held.value;
  }

  /** Adds to what is known; a member given as undefined is forgotten. */
  set(data: Partial<Data>): void {
    this.held.next({ ...this.held.value, ...data } as Data);
  }

  clear(): void {
    this.held.next(null);
  }

  protected abstract sample(): Data;
}
