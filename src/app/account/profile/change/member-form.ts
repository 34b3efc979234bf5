/*
 * Builds the form for a member's data, fills it from the club's record and works out what to send
 * back. createMemberForm comes first, then followMemberForm, which has to be subscribed to for the
 * fields to react to each other, then fillMemberForm. On saving, changeOf looks at the dirty flags
 * and not at differing values, because the form shows some values tidied up or empty. The phone
 * number is the exception: it must be both touched and different.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { merge, type Observable } from 'rxjs';
import { ResidencePlaceId } from '../../../booking/codes/residence-codes';
import { isPermanent, PermanentExpiry } from '../../../booking/rules/permanent-document';
import { followPermanent } from '../../../booking-view/person/permanent-document';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';
import type { MemberChange } from '../../../core/club/member-update';
import {
  countryOfNationality,
  type MasterDimensionEntry,
  nationalityOfCountry,
} from '../../../core/reference/master-dimension.service';
import { callingCodeOrSpain, PhonePrefixList } from '../../../core/reference/phone-prefixes';
import { DateUtils } from '../../../core/utilities/date-utils';
import { textControl } from '../../../core/utilities/form-utils';
import { StringUtils } from '../../../core/utilities/string-utils';
import { revalidateWith } from '../../../core/validators/document-validators';
import { phoneValidator } from '../../../core/validators/phone-validators';
import { notBlank } from '../../../core/validators/required';

type MemberForm = ReturnType<typeof createMemberForm>;

const balearic = `${ResidencePlaceId.baleares}`;

/** What a member can change of themselves; the rest is only shown. */
export function createMemberForm() {
  // Disabled controls take no part in validation and are missing from form.value, which is why the
  // functions below read getRawValue.
  const shown = () => new FormControl({ value: '', disabled: true }, { nonNullable: true });
  // Made ahead of the group because the phone number's validator needs this control: whether a
  // number is valid depends on its country.
  const selectedCou = textControl('', Validators.required);
  return new FormGroup({
    gender: textControl(),
    name: textControl('', notBlank),
    lastName1: shown(),
    lastName2: shown(),
    email: shown(),
    selectedCou,
    phoneNumber: textControl('', Validators.required, phoneValidator(selectedCou)),
    checkWhatsApp: new FormControl(false, { nonNullable: true }),
    birthDate: shown(),
    docSelected: shown(),
    numberDocument: shown(),
    expiryDateDocument: textControl('', Validators.required),
    permanentCheck: new FormControl(false, { nonNullable: true }),
    nationality: shown(),
    secondNationality: textControl(),
    home: textControl('', Validators.required),
    municipality: textControl('', (control) =>
      control.parent?.get('home')?.value === balearic ? Validators.required(control) : null,
    ),
    largeFamily: textControl('', Validators.required),
  });
}

/** Keeps in step what depends on each other, as long as somebody listens. */
export function followMemberForm({ controls }: MemberForm): Observable<unknown> {
  // The municipality is required only while home is the Balearic value, but Angular runs its
  // validator only when that control itself is updated. Without the first follower, a change of
  // home would leave an outdated verdict. Nothing happens until the result is subscribed to.
  return merge(
    revalidateWith(controls.municipality, [controls.home]),
    followPermanent(controls.permanentCheck, controls.expiryDateDocument),
  );
}

/** Shows the club's record. What it holds in an unknown form stays empty here, and as it is there. */
export function fillMemberForm(
  form: MemberForm,
  member: LoyaltyMember,
  nationalities: readonly MasterDimensionEntry[],
): void {
  // Goes from the record's code to a country and from there to the entry the form uses: 'FR'
  // becomes 'FRA'. An unknown one such as 'ATLANTIS' ends as an empty text.
  const nationality = (code: string) =>
    nationalityOfCountry(countryOfNationality(code, nationalities) ?? '', nationalities) ?? '';
  const prefix = prefixOf(member);
  // A record without an expiry date is treated as a permanent document.
  const permanentCheck = !member.docexpiredate || isPermanent(member.docexpiredate);
  // patchValue leaves the dirty flags alone, so a filled form has no changes yet. A calling code
  // outside the list becomes empty, which its required validator reports, so that the member has
  // to choose one.
  form.patchValue({
    gender: member.gender,
    name: readable(member.firstname),
    lastName1: readable(member.surname1),
    lastName2: readable(member.surname2),
    email: member.emailVld,
    selectedCou: PhonePrefixList.includes(prefix) ? prefix : '',
    phoneNumber: member.phoneVld,
    checkWhatsApp: member.coms_whatsapp === 'true',
    birthDate: dayFirst(member.birthdate),
    docSelected: member.doctype,
    numberDocument: member.docId,
    permanentCheck,
    nationality: nationality(member.nationality1),
    secondNationality: nationality(member.nationality2),
    home: member.resident,
    municipality: member.residence_municipality,
    largeFamily: member.large_family || 'false',
  });
  // A date of 2030-12-30 is shown as 30/12/2030. It is set after the checkbox, whose follower is
  // given this field as well.
  if (!permanentCheck) form.controls.expiryDateDocument.setValue(dayFirst(member.docexpiredate));
  // Whatever is wrong with it is to be seen at once.
  form.markAllAsTouched();
}

/** What the member has changed, in the club's words, on top of the record as it is by now. */
export function changeOf(form: MemberForm, member: LoyaltyMember): MemberChange {
  const { controls } = form;
  // The raw value includes the disabled document fields, which go along with a new expiry date.
  const entries = form.getRawValue();
  const { gender, checkWhatsApp, secondNationality, home, largeFamily } = entries;
  // The checkbox and the date make up one value for the club, so touching either sends it. Home
  // and municipality are paired in the same way.
  const isNewExpiry = controls.permanentCheck.dirty || controls.expiryDateDocument.dirty;
  const isNewHome = controls.home.dirty || controls.municipality.dirty;
  const isNewNumber = hasNewNumber(form, member);
  // Both branches write the number alike, with a plus sign: a record with 0034 gives +34 here. An
  // untouched number comes from the record passed in, which may be newer than the form.
  const number = isNewNumber
    ? { phone_country_code: `+${entries.selectedCou}`, phoneVld: entries.phoneNumber }
    : { phone_country_code: `+${prefixOf(member)}`, phoneVld: member.phoneVld };
  // If WhatsApp has +34 and 600100001 on record and the number stays, the texts match and no
  // confirmation date is sent. With 600100009 they differ, and the present moment is sent.
  const isKnownToWhatsApp =
    `${member.whatsapp_country_code}${member.whatsapp_phone}` ===
    `${number.phone_country_code}${number.phoneVld}`;
  // Spreading false adds nothing, so an untouched form gives {}. A new number takes the WhatsApp
  // fields with it, even if the consent was not touched. The expiry date is taken to be readable,
  // so call this only with a valid form. Leaving the Balearics empties the municipality.
  return {
    ...(controls.gender.dirty && { gender }),
    ...(controls.name.dirty && { firstname: entries.name.trim() }),
    ...(isNewNumber && number),
    ...((isNewNumber || controls.checkWhatsApp.dirty) && {
      coms_whatsapp: checkWhatsApp,
      whatsapp_country_code: number.phone_country_code,
      whatsapp_phone: number.phoneVld,
      confirmed_phone_date: isKnownToWhatsApp ? null : new Date().toISOString(),
    }),
    ...(isNewExpiry && {
      // It is this document that runs out then.
      doctype: entries.docSelected,
      docId: entries.numberDocument,
      docexpiredate: entries.permanentCheck
        ? PermanentExpiry.member
        : DateUtils.parseDateAltaFormat(entries.expiryDateDocument)!,
    }),
    ...(controls.secondNationality.dirty && { nationality2: secondNationality }),
    ...(isNewHome && {
      resident: home,
      residence_municipality: home === balearic ? entries.municipality : '',
    }),
    ...(controls.largeFamily.dirty && { large_family: largeFamily === 'true' }),
  };
}

/** Whether the member has typed another number than the club's. */
export function hasNewNumber(form: MemberForm, member: LoyaltyMember): boolean {
  const { controls } = form;
  const { selectedCou, phoneNumber } = form.getRawValue();
  // Asked first, because an untouched form can differ from the record too: its prefix may have
  // been left empty, or the number may have been changed elsewhere.
  if (!controls.selectedCou.dirty && !controls.phoneNumber.dirty) return false;
  // A number that was edited and then typed back as it was does not count as new.
  return selectedCou !== prefixOf(member) || phoneNumber !== member.phoneVld;
}

/** The club keeps most of them in capitals. */
const readable = (name: string) => StringUtils.personName(name.trim());

/**
 * Filling, comparing and sending share this one reading of the calling code. Otherwise 0034 on
 * record and 34 in the form would look like a new number.
 */
const prefixOf = (member: LoyaltyMember) => callingCodeOrSpain(member.phone_country_code);

/**
 * Gives an empty text where there is no result, as the controls hold no null.
 */
const dayFirst = (day: string) => DateUtils.formatToFormat(day, 'YYYY-MM-DD', 'DD/MM/YYYY') ?? '';
