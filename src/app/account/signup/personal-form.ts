import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { merge, type Observable, tap } from 'rxjs';
import { EnrolmentChannel } from '../../booking/codes/booking-codes';
import { ResidencePlaceId } from '../../booking/codes/residence-codes';
import { isInRange } from '../../booking/rules/birth-dates';
import type { CheckoutPassenger } from '../../booking/reservation/reservation';
import { isOfAge } from '../../booking/sign-up/member-age';
import type { SignUpDetails } from '../../booking/sign-up/sign-up';
import { followPermanent } from '../../booking-view/person/permanent-document';
import {
  type MasterDimensionEntry,
  nationalityOfCountry,
} from '../../core/reference/master-dimension.service';
import { PhonePrefixList } from '../../core/reference/phone-prefixes';
import { DateUtils } from '../../core/utilities/date-utils';
import { textControl } from '../../core/utilities/form-utils';
import { revalidateWith } from '../../core/validators/document-validators';
import { emailRules } from '../../core/validators/email-rules';
import { phoneValidator } from '../../core/validators/phone-validators';
import { notBlank, requiredWhile } from '../../core/validators/required';

export type PersonalForm = ReturnType<typeof createPersonalForm>;

const [defaultPrefix] = PhonePrefixList;
const length = [Validators.minLength(3), Validators.maxLength(30)];

/** What the club wants to know of a new member, who has told their document before. */
export function createPersonalForm(docSelected: string, numberDocument: string) {
  const selectedCou = textControl(defaultPrefix, Validators.required);
  const phone = phoneValidator(selectedCou);

  return new FormGroup({
    name: textControl('', notBlank),
    lastName1: textControl('', notBlank),
    lastName2: textControl('', requiredWhile('nationality', 'ESP')),
    gender: textControl('', Validators.required),
    email: textControl('', ...emailRules),
    enrollerCode: textControl(EnrolmentChannel.appCorvenna, ...length),
    nationality: textControl('', Validators.required),
    home: textControl('', Validators.required),
    municipality: textControl('', requiredWhile('home', `${ResidencePlaceId.baleares}`)),
    birthDate: textControl('', Validators.required, ({ value }) =>
      value && !isOfAge(value) ? { tooYoung: true } : null,
    ),
    docSelected: new FormControl({ value: docSelected, disabled: true }, { nonNullable: true }),
    numberDocument: textControl(numberDocument, Validators.required, ...length, ({ value }) =>
      value === numberDocument ? null : { otherDocument: true },
    ),
    expiryDateDocument: textControl('', Validators.required),
    permanent: new FormControl(false, { nonNullable: true }),
    origin: textControl('', Validators.required),
    destination: textControl('', Validators.required),
    selectedCou,
    phoneNumber: textControl('', Validators.required, phone, sameNumberAs('phoneNumberCopy')),
    phoneNumberCopy: textControl('', Validators.required, phone, sameNumberAs('phoneNumber')),
    checkWhatsApp: new FormControl(false, { nonNullable: true }),
  });
}

/** Keeps in step what depends on each other, as long as somebody listens. */
export function followPersonalForm({ controls }: PersonalForm): Observable<unknown> {
  const { lastName2, nationality, municipality, home, permanent, expiryDateDocument } = controls;
  const { phoneNumber, phoneNumberCopy, selectedCou } = controls;
  return merge(
    // Spaniards have two surnames, which the others have passed already.
    revalidateWith(lastName2, [nationality]).pipe(tap(() => lastName2.markAsTouched())),
    revalidateWith(municipality, [home]),
    revalidateWith(phoneNumber, [phoneNumberCopy, selectedCou]),
    revalidateWith(phoneNumberCopy, [phoneNumber, selectedCou]),
    // It is shown beside both numbers: the field that it wasn't chosen in hasn't heard of it.
    selectedCou.valueChanges.pipe(tap((code) => selectedCou.setValue(code, { emitEvent: false }))),
    followPermanent(permanent, expiryDateDocument),
  );
}

/** Takes over what a booking knows of its holder. Where they live has to be told anew. */
export function fillFromBooking(
  { controls }: PersonalForm,
  holder: CheckoutPassenger,
  nationalities: readonly MasterDimensionEntry[],
): void {
  controls.name.setValue(holder.name);
  controls.lastName1.setValue(holder.lastName);
  controls.lastName2.setValue(holder.secondLastName);
  controls.gender.setValue(holder.sex);
  controls.email.setValue(holder.email);
  const nationality = nationalityOfCountry(holder.nationality, nationalities);
  if (nationality) controls.nationality.setValue(nationality);
  controls.home.setValue('');
  controls.home.markAsTouched();
  controls.birthDate.setValue(holder.birthday);
  controls.birthDate.markAsTouched();

  const tomorrow = DateUtils.moveDay(DateUtils.today(), { days: 1 });
  const { documentExpiration: expiry } = holder;
  const isValid = expiry !== '' && isInRange(expiry, { min: tomorrow, max: '31/12/9999' });
  controls.permanent.setValue(false);
  controls.expiryDateDocument.setValue(isValid ? expiry : '');

  if (PhonePrefixList.includes(holder.prefixPhone)) {
    controls.selectedCou.setValue(holder.prefixPhone);
  }
  controls.phoneNumber.setValue(holder.phone);
}

export function signUpDetails(
  form: PersonalForm,
  route: Pick<SignUpDetails, 'origin' | 'destination'>,
): SignUpDetails {
  const { home, municipality, birthDate, expiryDateDocument, ...entries } = form.getRawValue();
  const place = Number(home) as ResidencePlaceId;
  return {
    ...entries,
    ...route,
    // Keyboards put a blank behind the word that they suggest.
    name: entries.name.trim(),
    lastName1: entries.lastName1.trim(),
    lastName2: entries.lastName2.trim(),
    home: place,
    municipality: place === ResidencePlaceId.baleares ? municipality : '',
    birthDate: DateUtils.parseDateAltaFormat(birthDate) ?? '',
    expiryDateDocument: DateUtils.parseDateAltaFormat(expiryDateDocument),
  };
}

/** Nothing is wrong yet while the other number is still to come. */
function sameNumberAs(neighbour: string): ValidatorFn {
  return ({ value, parent }) => {
    const other = parent?.get(neighbour)?.value;
    return other && value && other !== value ? { phoneNumberCopyError: true } : null;
  };
}
