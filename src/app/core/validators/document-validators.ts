import { AbstractControl, ValidationErrors, Validators } from '@angular/forms';
import { distinctUntilChanged, merge, Observable, startWith, skip, tap } from 'rxjs';
import { hasNifShape, isValidCif, isValidNif } from './spanish-documents';

/**
 * For the fields of documents. Some read their neighbours by name, in the same form (`document`,
 * `nationality`) or in the other forms of a list (`documentId`): see `revalidateWith`.
 */
export const DocumentValidators = {
  /** Passports and foreign documents follow no rule that could be checked. */
  dniValidator(control: AbstractControl): ValidationErrors | null {
    const isSpanish = ['D', 'T'].includes(control.parent?.get('document')?.value);
    return errorUnless(!isSpanish || isValidNif(textOf(control)), 'dniError');
  },

  /** For a document of any kind. */
  documentIdValidator(control: AbstractControl): ValidationErrors | null {
    const text = textOf(control);
    const isForeign = !hasNifShape(text) && text.length >= 5 && text.length <= 21;
    return errorUnless(!text || isForeign || isValidNif(text), 'dniError');
  },

  nifOrCifValidator(control: AbstractControl): ValidationErrors | null {
    const text = textOf(control);
    return errorUnless(isValidNif(text) || isValidCif(text), 'documentError');
  },

  nifValidator(control: AbstractControl): ValidationErrors | null {
    return errorUnless(isValidNif(textOf(control)), 'documentError');
  },

  cifValidator(control: AbstractControl): ValidationErrors | null {
    return errorUnless(isValidCif(textOf(control)), 'documentError');
  },

  /** Fails on every traveller of the list, since nobody knows whose number is the wrong one. */
  uniqueDocumentValidator(control: AbstractControl): ValidationErrors | null {
    const travellers = Object.values<AbstractControl>(control.parent?.parent?.controls ?? {});
    const numbers = travellers
      .map((traveller) => textOf(traveller.get('documentId')))
      .filter((number) => number !== '');
    return errorUnless(new Set(numbers).size === numbers.length, 'dniRepe');
  },

  secondSurnameValidator(control: AbstractControl): ValidationErrors | null {
    const isSpanish = control.parent?.get('nationality')?.value === 'ES';
    return errorUnless(!isSpanish || Boolean(control.value), 'requiredLSN');
  },
};

/** The document by which the club finds a member. */
export const documentIdRules = [
  Validators.required,
  Validators.minLength(3),
  Validators.maxLength(30),
  DocumentValidators.documentIdValidator,
];

/** Checks the control again whenever one of the fields that its validators read changes. */
export function revalidateWith(
  control: AbstractControl,
  neighbours: readonly AbstractControl[],
): Observable<unknown> {
  const changes = neighbours.map((neighbour) =>
    // A neighbour that is only checked again has not changed: two fields may watch each other.
    neighbour.valueChanges.pipe(startWith(neighbour.value), distinctUntilChanged(), skip(1)),
  );
  return merge(...changes).pipe(tap(() => control.updateValueAndValidity()));
}

function textOf(control: AbstractControl | null): string {
  return String(control?.value ?? '').toUpperCase();
}

function errorUnless(valid: boolean, key: string): ValidationErrors | null {
  return valid ? null : { [key]: true };
}
