import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { BehaviorSubject } from 'rxjs';
import { UserDataPersService } from './user-data-pers.service';

/**
 * A value in the app's memory that is the member's alone: when they leave, it begins anew.
 *
 *     private readonly card = endsWithMember<QuaylineCard | null>(null);
 */
export function endsWithMember<T>(initial: T): BehaviorSubject<T> {
  const value = new BehaviorSubject(initial);
  inject(UserDataPersService)
    .memberLeft$.pipe(takeUntilDestroyed())
    .subscribe(() => value.next(initial));
  return value;
}
