import { computed, effect, type Signal, signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';

/** Keys of the texts that tell what is wrong, by the error of the field. */
export type FieldMessages = Readonly<Record<string, string>>;

/** The key of a text that tells what is wrong, and what it speaks of. */
export interface FieldMessage {
  readonly key: string;
  readonly details?: object;
}

interface FieldState {
  readonly isWrong: boolean;
  /** In the order in which the texts were given. */
  readonly messages: readonly FieldMessage[];
}

/** A text that can't become right by typing on is told at once, all else when the field is left. */
const toldAtOnce = ['pattern', 'maxlength', 'unsendable', 'dniRepe'];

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
      return {
        isWrong: told.length > 0,
        messages: fitting.map(([error, key]) => ({ key, details: errors?.[error] })),
      };
    },
    { equal: (one, other) => JSON.stringify(one) === JSON.stringify(other) },
  );
}
