/*
 * Holds the form of a companion: its controls, the rules between them and the way from a saved
 * record and back. createCompanionForm sets what a new companion needs, and followCompanionForm
 * clears, disables and revalidates controls when those they depend on change. For a known
 * companion, fillFromCompanion tightens or loosens the validators and then sets the values, which
 * works only while the following is subscribed. companionRecord turns the controls back into a
 * record, disabled ones included, and companionParts tells which controls and record fields belong
 * together.
 */
import { FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { merge, type Observable, tap } from 'rxjs';
import { BenefitOptions } from '../../../booking/codes/benefit-codes';
import { DocumentTypeCode } from '../../../booking/codes/document-codes';
import { ResidencePlaceId } from '../../../booking/codes/residence-codes';
import { isPermanent, PermanentExpiry } from '../../../booking/rules/permanent-document';
import { isSpanishDocument } from '../../../booking-view/person/tidy-document';
import type { TravelCompanion } from '../../../core/club/customer-data';
import { DateUtils } from '../../../core/utilities/date-utils';
import { type RecordParts, textControl } from '../../../core/utilities/form-utils';
import { DocumentValidators, revalidateWith } from '../../../core/validators/document-validators';
import { notBlank, requiredWhile } from '../../../core/validators/required';

export type CompanionForm = ReturnType<typeof createCompanionForm>;

/** Whoever lives there has no discount to prove. */
const placesWithoutDiscount: readonly string[] = [
  ResidencePlaceId.canarias,
  ResidencePlaceId.peninsula,
  ResidencePlaceId.foreign,
].map(String);

/** What a member tells of somebody whom they travel with. */
export function createCompanionForm() {
  // The controls hold text, also for codes and yes or no, so comparisons elsewhere have to be with
  // text. Validators that look at a sibling find it by its name here, such as 'largeFamily';
  // renaming a control breaks them without a type error.
  return new FormGroup({
    sex: textControl('', Validators.required),
    name: textControl('', notBlank),
    lastName: textControl('', notBlank),
    secondLastName: textControl(''),
    nationality: textControl('ESP', Validators.required),
    home: textControl('', Validators.required),
    document: textControl(DocumentTypeCode.dni, Validators.required),
    documentId: textControl('', Validators.required, DocumentValidators.dniValidator, isWhole),
    birthDate: textControl('', Validators.required),
    documentExpiration: textControl('', Validators.required),
    isResident: textControl('false'),
    location: textControl(''),
    residentNumber: textControl(''),
    largeFamily: textControl('false'),
    largeFamilyTitle: textControl('', requiredWhile('largeFamily', 'true')),
    largeFamilyTitleNumber: textControl('', Validators.minLength(3)),
  });
}

/** Keeps in step what depends on each other, as long as somebody listens. */
export function followCompanionForm(
  { controls }: CompanionForm,
  isKnown: boolean,
): Observable<unknown> {
  const { document, documentId, documentExpiration, home, isResident, largeFamily } = controls;
  const { location, residentNumber, largeFamilyTitle, largeFamilyTitleNumber } = controls;
  // Nothing happens until somebody subscribes, and the emitted values mean nothing: the work is
  // done in the taps. The revalidations are needed because Angular doesn't run the validators of a
  // control again when a sibling changes.
  return merge(
    document.valueChanges.pipe(
      tap((type) => {
        // The number that the club has is that of the document before.
        if (isKnown) documentId.reset('');
        // A disabled control doesn't count for the validity, yet its raw value is still read for
        // the record; that is why both are emptied before they are disabled.
        for (const control of [documentId, documentExpiration]) {
          if (type === DocumentTypeCode.menorSinDni) {
            control.reset('');
            control.disable();
          } else if (control.disabled) control.enable();
        }
      }),
    ),
    revalidateWith(documentId, [document]),
    home.valueChanges.pipe(
      tap((place) => {
        // The codes were turned into text to match the control. An empty home isn't in the list
        // and so counts as a place with a discount, which fillFromCompanion uses for somebody
        // whose place isn't known.
        if (placesWithoutDiscount.includes(place)) {
          // Disabling keeps the value, so it has to be 'false' for the record to say that there is
          // no discount.
          isResident.setValue('false');
          isResident.disable();
        } else {
          // Enabling emits the value as it stands. Coming from a place without discount that is
          // 'false', which clears municipality and number once more before 'true' is set.
          isResident.enable();
          isResident.setValue('true');
        }
      }),
    ),
    isResident.valueChanges.pipe(
      tap((answer) => {
        // Both belong to the discount. Emptied, they are saved as an empty municipality and a null
        // certificate.
        if (answer === 'false') for (const control of [location, residentNumber]) control.reset('');
      }),
    ),
    largeFamily.valueChanges.pipe(
      tap((answer) => {
        // A yes keeps what is there; a no empties title and number, so that the record can tell a
        // large family by its title.
        if (answer === 'true') return;
        for (const control of [largeFamilyTitle, largeFamilyTitleNumber]) control.reset('');
      }),
    ),
    revalidateWith(location, [isResident]),
    revalidateWith(residentNumber, [isResident]),
    revalidateWith(largeFamilyTitle, [largeFamily]),
    revalidateWith(largeFamilyTitleNumber, [largeFamily]),
  );
}

/** Somebody whom the club has is only saved again with all that a booking will ask for. */
export function fillFromCompanion({ controls }: CompanionForm, companion: TravelCompanion): void {
  const { location, residentNumber, largeFamilyTitle, largeFamilyTitleNumber } = controls;
  for (const control of [location, residentNumber]) {
    // Added validators count from the next update of the control. The values set below bring that
    // about, so these lines stand before them.
    control.addValidators(requiredWhile('isResident', 'true'));
  }
  largeFamilyTitleNumber.addValidators(requiredWhile('largeFamily', 'true'));
  // The checkout tells no place, only that somebody has a resident's discount.
  controls.home.removeValidators(Validators.required);
  // A permanent document is shown with an empty expiry, which required would refuse. Saved empty,
  // it becomes PermanentExpiry.others.
  if (isPermanent(companion.docexpiredate)) {
    controls.documentExpiration.removeValidators(Validators.required);
  }

  controls.sex.setValue(companion.gender);
  controls.name.setValue(companion.firstname);
  controls.lastName.setValue(companion.surname1);
  controls.secondLastName.setValue(companion.surname2);
  controls.nationality.setValue(companion.nationality1);
  // Comes before number and expiry: for a known companion the change of type empties the number,
  // so the other order would lose it.
  controls.document.setValue(companion.doctype as DocumentTypeCode);
  controls.documentId.setValue(companion.docId);
  controls.birthDate.setValue(DateUtils.dayFirst(companion.birthdate));
  controls.documentExpiration.setValue(
    isPermanent(companion.docexpiredate) ? '' : DateUtils.dayFirst(companion.docexpiredate),
  );
  // A known code is taken over as text. A code that fits no place leaves the home empty, which
  // turns the discount on; no code at all means the peninsula, which turns it off.
  controls.home.setValue(placeOf(companion));
  // Already decided by the line above, through the subscribed rules. Without them it would still
  // be 'false' and the municipality would be skipped.
  if (controls.isResident.value === 'true') {
    location.setValue(companion.residence_municipality);
    residentNumber.setValue(companion.resident_document ?? '');
  }
  if (String(companion.large_family) === 'true') {
    controls.largeFamily.setValue('true');
    const type = companion.large_family_type;
    // A kind that isn't among the options, such as false, is left empty. The title is required by
    // then, so the member has to choose one before saving.
    const isOffered = BenefitOptions.largeFamily.some(({ value }) => value === type);
    largeFamilyTitle.setValue(isOffered ? String(type) : '');
    largeFamilyTitleNumber.setValue(companion.large_family_title);
  }
}

/** A document counts with its number and expiry, and a discount with the place that it is for. */
export const companionParts: RecordParts<CompanionForm, TravelCompanion> = [
  [['sex'], ['gender']],
  [['name'], ['firstname']],
  [['lastName'], ['surname1']],
  [['secondLastName'], ['surname2']],
  [['nationality'], ['nationality1']],
  [['birthDate'], ['birthdate']],
  [
    ['document', 'documentId', 'documentExpiration'],
    ['doctype', 'docId', 'docexpiredate'],
  ],
  [
    ['home', 'isResident', 'location', 'residentNumber'],
    ['resident', 'isresident', 'localty', 'residence_municipality', 'resident_document'],
  ],
  [
    ['largeFamily', 'largeFamilyTitle', 'largeFamilyTitleNumber'],
    ['large_family', 'large_family_type', 'large_family_title'],
  ],
];

/** What can't be told here goes back as it was. */
export function companionRecord(form: CompanionForm, known?: TravelCompanion): TravelCompanion {
  // The plain value would leave out disabled controls, and with them isResident on the peninsula
  // or the number of a minor without a document. The large family is told by its title: '1' gives
  // true and '1', an empty title gives false and false.
  const entries = form.getRawValue();
  return {
    gender: entries.sex,
    firstname: entries.name.trim(),
    surname1: entries.lastName.trim(),
    surname2: entries.secondLastName.trim(),
    doctype: entries.document,
    large_family: entries.largeFamilyTitle !== '',
    docId: entries.documentId,
    birthdate: DateUtils.parseDateAltaFormat(entries.birthDate),
    localty: entries.location,
    postal_code: null,
    province: null,
    nationality1: entries.nationality,
    resident: entries.home ? Number(entries.home) : known?.resident,
    residence_municipality: entries.location,
    docexpiredate:
      DateUtils.parseDateAltaFormat(entries.documentExpiration) ?? PermanentExpiry.others,
    isresident: entries.isResident === 'true',
    resident_document: entries.residentNumber || null,
    large_family_type: entries.largeFamilyTitle || false,
    large_family_title: entries.largeFamilyTitleNumber,
  };
}

/** Undefined of somebody of whom only a discount is known. */
export function residenceOf({ resident }: TravelCompanion): ResidencePlaceId | undefined {
  // Number lets 6 and '6' find the same place. A missing code becomes NaN, which equals nothing,
  // so the result is undefined.
  return Object.values(ResidencePlaceId).find((place) => place === Number(resident));
}

/** Nobody without a discount has ever told the checkout where they live: most do on the peninsula. */
const placeOf = (companion: TravelCompanion): string =>
  String(residenceOf(companion) ?? (companion.resident ? '' : ResidencePlaceId.peninsula));

/**
 * For a Spanish document '12345678Z' with its 9 characters passes and '1234567Z' with 8 fails;
 * other types may have another length. The parent is still missing while the control is being
 * made, hence the question marks.
 */
const isWhole: ValidatorFn = ({ value, parent }) =>
  isSpanishDocument(parent?.get('document')?.value) && value.length !== 9
    ? { dniError: true }
    : null;
