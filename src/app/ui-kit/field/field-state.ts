import { computed, effect, type Signal, signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';

/** Keys of the texts that tell what is wrong, by the error of the field. */
export type FieldMessages = Readonly<Record<string, string>>;

interface FieldState {
  readonly isWrong: boolean;
  /** Keys of the texts that tell why, in the order in which they were given. */
  readonly messages: readonly string[];
}

/** A text that can't become right by typing on is told at once, all else when the field is left. */
const toldAtOnce = ['pattern', 'maxlength', 'dniRepe'];

/** What may be told of a field by now. */
export function followState(
  control: Signal<AbstractControl | null | undefined>,
  messages: Signal<FieldMessages>,
): Signal<FieldState> {
  const state = signal<Pick<AbstractControl, 'errors' | 'touched'> | undefined>(undefined);
  effect((whenReplaced) => {
    const followed = control();
    if (!followed) return;
    const tell = () => state.set({ errors: followed.errors, touched: followed.touched });
    const changes = followed.events.subscribe(tell);
    whenReplaced(() => changes.unsubscribe());
    tell();
  });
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
