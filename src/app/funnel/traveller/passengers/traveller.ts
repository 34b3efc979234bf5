import { computed, type Signal, signal } from '@angular/core';
import {
  type AbstractControl,
  FormControl,
  FormGroup,
  TouchedChangeEvent,
  type ValidationErrors,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { distinctUntilChanged, filter, skip, startWith } from 'rxjs';
import { DocumentTypeCode } from '../../../booking/codes/document-codes';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { birthDates, isInRange } from '../../../booking/rules/birth-dates';
import { isTurnedAway } from '../../../booking/rules/passports';
import { documentTypesOffered, residenceProofs } from '../../../booking/rules/traveller-documents';
import { tidyDocument } from '../../../booking-view/person/tidy-document';
import {
  type AssistanceControls,
  assistanceControls,
} from '../../../booking-view/special-assistance/assistance-controls';
import { DateUtils } from '../../../core/utilities/date-utils';
import { clubPasswordRule } from '../../../core/validators/club-password';
import { DocumentValidators } from '../../../core/validators/document-validators';
import { emailRules } from '../../../core/validators/email-rules';
import { phoneValidator } from '../../../core/validators/phone-validators';
import { type PassengerField, passengerFields } from './passenger-fields';
import { asksForResidence, type PassengerTrip } from './passenger-trip';
import type { PassengerValues } from './passenger-values';

type TextControls = Readonly<
  Record<
    Exclude<keyof PassengerValues, keyof AssistanceControls | 'addPassenger'>,
    FormControl<string>
  >
>;

type PassengerForm = FormGroup<
  TextControls & AssistanceControls & { readonly addPassenger: FormControl<boolean> }
>;

/** Somebody who travels: their form, and what it shows, asks and offers as it is being filled in. */
export class Traveller {
  readonly form: PassengerForm;

  // What the questions below depend on. It has to be there before the controls, which ask at once.
  private readonly nationality = signal('');
  private readonly documentType = signal('');
  private readonly birthDate = signal('');
  private readonly expiry = signal('');
  readonly joinsClub = signal(false);
  /** Their form was filled from a companion, whom the club has already. */
  readonly isCompanion = signal(false);

  readonly fields = computed(() =>
    passengerFields(
      {
        isFirst: this.index === 0,
        nationality: this.nationality(),
        documentType: this.documentType(),
        joinsClub: this.joinsClub(),
      },
      this.trip(),
    ),
  );

  readonly documentTypes = computed(() =>
    documentTypesOffered({
      ...this.trip(),
      residence: asksForResidence(this.trip()) ? this.trip().residence : DiscountOptionCode.none,
      tipology: this.tipology,
      nationality: this.nationality(),
    }),
  );

  readonly residenceProofs = computed(() =>
    residenceProofs({
      tipology: this.tipology,
      nationality: this.nationality(),
      documentType: this.documentType(),
      birthDate: this.birthDate(),
      thisYear: Number(DateUtils.today('YYYY')),
      takesMilitaryPapers:
        this.trip().isArmy && this.trip().residence === DiscountOptionCode.formenteraExtra,
    }),
  );

  readonly birthDates = computed(() =>
    birthDates(this.tipology, this.trip().departureDate, this.trip().isPartnerTrip),
  );

  /** Whoever is about to renew their passport can buy the trip, but is turned away at the quay with the old one. */
  readonly expiresEarly = computed(() =>
    isTurnedAway(
      { documentType: DocumentTypeCode.pasaporte, documentExpiration: this.expiry() },
      this.trip(),
    ),
  );

  readonly tidyDocument = computed(() => tidyDocument(this.documentType()));

  constructor(
    readonly index: number,
    /** "A" adult, "O" senior, "J" young, "M" minor, "B" baby. */
    readonly tipology: string,
    private readonly trip: Signal<PassengerTrip>,
    values: PassengerValues,
  ) {
    this.nationality.set(values.nationality);
    this.documentType.set(values.document);
    this.birthDate.set(values.birthDate);
    this.expiry.set(values.documentExpiration);

    const text = (field: keyof TextControls, ...validators: ValidatorFn[]) =>
      new FormControl(values[field], { nonNullable: true, validators });
    const prefix = text('prefix', this.required('prefix'));
    this.form = new FormGroup({
      sex: text('sex', this.required('sex')),
      name: text('name', this.required('name')),
      lastName: text('lastName', this.required('lastName')),
      secondLastName: text('secondLastName', this.required('secondLastName')),
      email: text(
        'email',
        this.required('email'),
        ...emailRules.map((rule) => this.whileShown('email', rule)),
      ),
      prefix,
      phone: text(
        'phone',
        this.required('phone'),
        this.whileShown('phone', phoneValidator(prefix)),
      ),
      nationality: text('nationality', this.required('nationality')),
      document: text('document', this.required('document')),
      documentId: text(
        'documentId',
        this.required('documentId'),
        this.whileShown('documentId', DocumentValidators.dniValidator),
        this.whileShown('documentId', DocumentValidators.uniqueDocumentValidator),
        this.whileShown('documentId', this.isLongEnough),
      ),
      birthDate: text('birthDate', this.required('birthDate'), this.fitsType),
      documentExpiration: text('documentExpiration', this.required('documentExpiration')),
      password: text(
        'password',
        this.required('password'),
        this.whileShown('password', clubPasswordRule),
      ),
      largeFamilyTitle: text('largeFamilyTitle', this.required('largeFamilyTitle')),
      location: text('location', this.required('location')),
      supportingDocument: text('supportingDocument', this.required('supportingDocument')),
      tim: text('tim', this.required('tim'), this.whileShown('tim', Validators.minLength(3))),
      home: text('home'),
      ...assistanceControls(values),
      addPassenger: new FormControl(values.addPassenger, { nonNullable: true }),
    });
    this.follow();
  }

  /**
   * Brings the form into step with the trip and with what it holds itself: what isn't offered any
   * more can't stay chosen, and every field is asked anew whether it is right.
   */
  keepInOrder(): void {
    const { document, documentId, supportingDocument, isSpecialAssistance } = this.form.controls;
    const types: readonly string[] = this.documentTypes();
    if (!types.includes(document.value)) document.setValue(types[0]);

    const hasDocument = document.value !== DocumentTypeCode.menorSinDni;
    if (hasDocument && documentId.disabled) documentId.enable();
    if (!hasDocument && documentId.enabled) {
      documentId.reset('');
      documentId.disable();
    }

    const isOffered = this.residenceProofs().some(({ code }) => code === supportingDocument.value);
    if (supportingDocument.value && !isOffered) supportingDocument.setValue('');
    if (isSpecialAssistance.value && !this.fields().isSpecialAssistance) {
      isSpecialAssistance.setValue(false);
    }
    for (const control of Object.values(this.form.controls)) {
      control.updateValueAndValidity({ onlySelf: true });
    }
    this.form.updateValueAndValidity();
  }

  /** The subscriptions last as long as the form. */
  private follow(): void {
    const { nationality, document, birthDate, documentExpiration } = this.form.controls;
    const { sex, lastName, prefix, phone } = this.form.controls;
    nationality.valueChanges.subscribe((value) => this.nationality.set(value));
    document.valueChanges.subscribe((value) => this.documentType.set(value));
    birthDate.valueChanges.subscribe((value) => this.birthDate.set(value));
    documentExpiration.valueChanges.subscribe((value) => this.expiry.set(value));
    // Whoever has got as far as the surname has passed the question of the sex.
    lastName.events
      .pipe(filter((event) => event instanceof TouchedChangeEvent))
      .subscribe(() => sex.markAsTouched());
    // A number is always typed against its prefix.
    prefix.valueChanges
      .pipe(startWith(prefix.value), distinctUntilChanged(), skip(1))
      .subscribe(() => phone.setValue(''));
  }

  private required(field: PassengerField): ValidatorFn {
    return ({ value }: AbstractControl<string>): ValidationErrors | null =>
      this.fields()[field] === 'required' && !value.trim() ? { required: true } : null;
  }

  /** A field that nobody sees can't be wrong. */
  private whileShown(field: PassengerField, validator: ValidatorFn): ValidatorFn {
    return (control) => (this.fields()[field] && control.value ? validator(control) : null);
  }

  private readonly isLongEnough: ValidatorFn = ({ value }) =>
    this.documentType() !== DocumentTypeCode.pasaporte && value.length < 3
      ? { dniError: true }
      : null;

  private readonly fitsType: ValidatorFn = ({ value }) =>
    value && this.fields().birthDate && !isInRange(value, this.birthDates())
      ? { otherAge: true }
      : null;
}
