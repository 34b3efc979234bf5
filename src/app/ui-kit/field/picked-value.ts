import { Directive, inject, signal } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import type { Observable } from 'rxjs';
import { FieldComponent } from './field.component';

/** A field of a form whose value is picked in a dialog. It stands in an `app-field`. */
@Directive()
export abstract class PickedValue implements ControlValueAccessor {
  protected readonly field = inject(FieldComponent);
  protected readonly value = signal('');
  protected readonly isDisabled = signal(false);
  private changed: (value: string) => void = () => undefined;
  private left: () => void = () => undefined;

  writeValue(value: string | null): void {
    this.value.set(value ?? '');
  }

  registerOnChange(changed: (value: string) => void): void {
    this.changed = changed;
  }

  registerOnTouched(left: () => void): void {
    this.left = left;
  }

  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }

  /** Null when the traveller closes the dialog without an answer. */
  protected take(answer: Observable<string | null>): void {
    answer.subscribe((value) => {
      if (value !== null) {
        this.value.set(value);
        this.changed(value);
      }
      this.left();
    });
  }
}
