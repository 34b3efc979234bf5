/*
 * Builds the form for a card holder, loads a record into it and turns the entries back into such a
 * record. Some controls depend on others, and the observable that keeps them in step works only
 * while subscribed to; it should be listening before the record is loaded, because loading sets
 * values it reacts to. The same lock must go to both steps, as it decides whether residence can be
 * entered and which controls end up disabled. Reading back includes the disabled ones, so locked
 * data isn't lost.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { merge, type Observable, startWith, tap } from 'rxjs';
import { IdentityDocumentType } from '../../../booking/codes/document-codes';
import { isPermanent } from '../../../booking/rules/permanent-document';
import { followPermanent } from '../../../booking-view/person/permanent-document';
import { ISLANDS, NEVER } from '../../../club-view/cards/card-records';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import type { Municipality } from '../../../core/reference/municipalities.service';
import { type RecordParts, textControl } from '../../../core/utilities/form-utils';
import { revalidateWith } from '../../../core/validators/document-validators';
import { notBlank, requiredWhile } from '../../../core/validators/required';

export const documentTypes = [
  { value: IdentityDocumentType.dni, text: 'DNI' },
  { value: IdentityDocumentType.pp, text: 'LOGIN.PASSPORT' },
  { value: IdentityDocumentType.nie, text: 'NIE' },
];

export type HolderForm = ReturnType<typeof createHolderForm>;

/** Who boards with a card. */
export function createHolderForm() {
  // A function, because each checkbox needs a control of its own. With nonNullable a reset gives
  // false, not null.
  const box = () => new FormControl(false, { nonNullable: true });
  return new FormGroup({
    gender: textControl('', Validators.required),
    personalDocumentType: textControl(IdentityDocumentType.dni, Validators.required),
    personalDocumentNumber: textControl('', notBlank, dniPattern),
    expirationDocumentDate: textControl('', Validators.required),
    permanent: box(),
    nationality: textControl('ES', Validators.required),
    name: textControl('', notBlank),
    firstSurname: textControl('', notBlank),
    secondSurname: textControl('', requiredWhile('nationality', 'ES')),
    birthday: textControl('', Validators.required),
    /** A province. Who lives abroad has none. */
    location: textControl('', requiredWhile('nationality', 'ES')),
    resident: box(),
    /** The municipality and the certificate. */
    locationResident: textControl('', Validators.required),
    documentResidentType: textControl('', Validators.required),
  });
}

/** Of a stored holder, as far as that can be corrected. */
export const holderParts: RecordParts<HolderForm, CardHolderData> = [
  [['gender'], ['gender']],
  [['birthday'], ['birthday']],
  [
    ['expirationDocumentDate', 'permanent'],
    ['personalDocumentType', 'personalDocumentNumber', 'expirationDocumentDate'],
  ],
  [
    ['resident', 'locationResident', 'documentResidentType'],
    ['location', 'resident', 'bonusData'],
  ],
];

/** What can't be changed: nothing, the day of birth, or all that stands on the document of a stored holder. */
export type HolderLock = 'none' | 'birthday' | 'document';

/** Keeps in step what depends on each other, as long as somebody listens. */
export function followHolderForm({ controls }: HolderForm, lock: HolderLock): Observable<unknown> {
  const { personalDocumentType, personalDocumentNumber, secondSurname, nationality } = controls;
  const { location, resident, locationResident, documentResidentType } = controls;
  // Angular reruns a control's validators when its own value changes, not when a sibling's does. A
  // switch from DNI to passport must therefore revalidate the number, and a new nationality the
  // second surname and the province.
  return merge(
    followPermanent(controls.permanent, controls.expirationDocumentDate),
    revalidateWith(personalDocumentNumber, [personalDocumentType]),
    revalidateWith(secondSurname, [nationality]),
    revalidateWith(location, [nationality]),
    location.valueChanges.pipe(
      tap((province) => {
        // Clearing the box sets off the resident listener below, which disables municipality and
        // certificate too.
        if (province !== ISLANDS) resident.setValue(false);
      }),
    ),
    resident.valueChanges.pipe(
      startWith(resident.value),
      tap((isResident) => {
        // A new holder proves their residence in a step of its own.
        for (const control of [locationResident, documentResidentType]) {
          // Disabling takes the required check out of play, so a form without residence can be
          // valid. startWith applies the rule on subscribing, before the box is first changed.
          if (isResident && lock === 'document') control.enable();
          else control.disable();
        }
      }),
    ),
  );
}

export function fillHolderForm(
  { controls }: HolderForm,
  holder: CardHolderData,
  lock: HolderLock,
): void {
  const { expirationDocumentDate: expiry = '', bonusData } = holder;
  const never = expiry !== '' && isPermanent(expiry);
  const known: Partial<Record<keyof typeof controls, string | undefined>> = {
    // A scanner can't always tell.
    gender: holder.gender === 'O' ? '' : holder.gender,
    personalDocumentType: holder.personalDocumentType,
    personalDocumentNumber: holder.personalDocumentNumber,
    nationality: holder.nationality,
    name: holder.name,
    firstSurname: holder.firstSurname,
    secondSurname: holder.secondSurname,
    birthday: holder.birthday,
    location: holder.location,
    locationResident: bonusData?.location,
    documentResidentType: bonusData?.documentType,
  };
  for (const [name, value] of Object.entries(known)) {
    // Missing values are skipped, so the defaults stay: a record without a nationality keeps 'ES'
    // and one without a document type keeps DNI. The cast to 'name' only serves the type checker,
    // as the controls in known all hold text.
    if (value) controls[name as 'name'].setValue(value);
  }
  // A permanent document ticks the box instead of loading its stored date, and holderFrom turns
  // the tick back into NEVER.
  if (never) controls.permanent.setValue(true);
  else controls.expirationDocumentDate.setValue(expiry);
  // This emits as well, so the residence controls are switched by the loaded value. The box is off
  // if the record says nothing.
  controls.resident.setValue(holder.resident ?? false);

  const { birthday, personalDocumentType, personalDocumentNumber } = controls;
  const { nationality, name, firstSurname, secondSurname, location } = controls;
  // Some records lack it.
  if (lock !== 'none' && birthday.value) birthday.disable();
  if (lock !== 'document') return;
  for (const control of [personalDocumentType, personalDocumentNumber, nationality, name]) {
    control.disable();
  }
  // disable() emits valueChanges too, so the province listener runs once more here and clears
  // resident unless the location is ISLANDS.
  for (const control of [firstSurname, secondSurname, location]) control.disable();
}

/** What was entered, on top of what else is known. */
export function holderFrom(
  form: HolderForm,
  before: CardHolderData,
  municipalities: readonly Municipality[],
): CardHolderData {
  // getRawValue includes disabled controls, while form.value would leave out a locked name and the
  // trim below would fail. The three fields taken out here go into the expiry date and bonusData
  // instead of being copied as they are.
  const { permanent, locationResident, documentResidentType, ...entries } = form.getRawValue();
  // Proof of residence belongs to one person: with another document number bonusData becomes
  // undefined, even if a municipality is filled in.
  const isSamePerson = entries.personalDocumentNumber === before.personalDocumentNumber;
  const municipality = municipalities.find(({ codigo }) => codigo === locationResident);
  // Later entries win, so what was typed replaces the earlier values, and fields without a
  // control, such as scanned, stay as they were.
  return {
    ...before,
    ...entries,
    name: entries.name.trim(),
    firstSurname: entries.firstSurname.trim(),
    secondSurname: entries.secondSurname.trim(),
    expirationDocumentDate: permanent ? NEVER : entries.expirationDocumentDate,
    bonusData:
      entries.resident && isSamePerson && locationResident
        ? {
            documentType: documentResidentType,
            hasAuthorization: before.bonusData?.hasAuthorization ?? false,
            location: locationResident,
            locationDescription:
              municipality?.descripcion ?? before.bonusData?.locationDescription ?? '',
            province: entries.location,
          }
        : undefined,
  };
}

/** Foreigners' numbers and passports follow no rule that could be checked. */
export const dniPattern: ValidatorFn = ({ value, parent }) => {
  const isDni = parent?.get('personalDocumentType')?.value === IdentityDocumentType.dni;
  // An empty number is left to notBlank. '12345678Z' has eight digits and a letter and passes;
  // '1234567Z' has seven and gives dniError.
  return !isDni || !value || /^\d{8}[A-Za-z]$/.test(value) ? null : { dniError: true };
};
