import { computed, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';

/** Keys of the texts that tell what is wrong, by the error of the field. */
export type FieldMessages = Readonly<Record<string, string>>;

export interface FieldState {
  readonly isWrong: boolean;
  /** Keys of the texts that tell why, in the order in which they were given. */
  readonly messages: readonly string[];
}

/** A text that can't become right by typing on is told at once, all else when the field is left. */
const toldAtOnce = ['pattern', 'dniRepe'];

/** What may be told of a field by now. */
export function followState(
  control: Signal<AbstractControl | null | undefined>,
  messages: Signal<FieldMessages>,
): Signal<FieldState> {
  const state = toSignal(
    toObservable(control).pipe(
      switchMap((control) =>
        control
          ? control.events.pipe(
              startWith(null),
              map(() => ({ errors: control.errors, touched: control.touched })),
            )
          : [],
      ),
    ),
  );
  return computed(
    () => {
      const { errors, touched } = state() ?? {};
      const told = Object.keys(errors ?? {}).filter((key) => touched || toldAtOnce.includes(key));
      const fitting = Object.entries(messages()).filter(([error]) => told.includes(error));
      return { isWrong: told.length > 0, messages: fitting.map(([, message]) => message) };
    },
    {
      equal: (one, other) =>
        `${one.isWrong}${one.messages}` === `${other.isWrong}${other.messages}`,
    },
  );
}
