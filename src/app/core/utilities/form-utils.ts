import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl, FormControl, FormGroup, ValidatorFn } from '@angular/forms';
import { defer, map, Observable, startWith } from 'rxjs';

interface FieldDescription<Name extends string = string> {
  readonly fieldName: Name;
  readonly initValue?: unknown;
  readonly disabled?: boolean;
  readonly validators?: ValidatorFn | ValidatorFn[];
}

export const FormUtils = {
  createFormGroup<Name extends string>(
    fields: readonly FieldDescription<Name>[],
  ): FormGroup<Record<Name, FormControl>> {
    const controls = fields.map(({ fieldName, initValue = null, disabled = false, validators }) => [
      fieldName,
      new FormControl({ value: initValue, disabled }, validators),
    ]);
    return new FormGroup(Object.fromEntries(controls));
  },

  /** Whether a button that needs the whole form has to stay disabled. */
  disabled$(form: AbstractControl): Observable<boolean> {
    return defer(() =>
      form.valueChanges.pipe(
        startWith(null),
        map(() => form.invalid),
      ),
    );
  },

  /** Runs the control's validation again. */
  updateField(control: AbstractControl): void {
    control.setValue(control.value);
  },

  enabledDisabledFields(
    form: FormGroup,
    fieldNames: readonly string[],
    enable = true,
    emitEvent = true,
  ): void {
    for (const name of fieldNames) {
      if (enable) form.get(name)?.enable();
      else form.get(name)?.disable({ emitEvent });
    }
  },
};

/** A field for text, which is never null. */
export const textControl = (value = '', ...validators: ValidatorFn[]) =>
  new FormControl(value, { nonNullable: true, validators });

/** What stands in a form, also in fields that are switched off. */
export const entriesOf = <Form extends FormGroup>(
  form: Form,
): Signal<ReturnType<Form['getRawValue']>> =>
  toSignal(form.valueChanges.pipe(map(() => form.getRawValue())), {
    initialValue: form.getRawValue(),
  });

/** The parts of a record by the fields of the form that tells them. What belongs together is one part. */
export type RecordParts<Form extends FormGroup, Fields> = readonly (readonly [
  told: readonly (keyof Form['controls'])[],
  fields: readonly (keyof Fields)[],
])[];

/** Those of which somebody has changed anything: the others may have been changed elsewhere meanwhile. */
export function changedParts<Form extends FormGroup, Fields>(
  { controls }: Form,
  record: Fields,
  parts: RecordParts<Form, Fields>,
): Partial<Fields> {
  const changed = parts
    .filter(([told]) => told.some((name) => controls[name as string].dirty))
    .flatMap(([, fields]) => fields);
  return Object.fromEntries(changed.map((field) => [field, record[field]])) as Partial<Fields>;
}
