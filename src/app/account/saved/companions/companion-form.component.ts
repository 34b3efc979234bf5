/*
 * Runs the form for a companion, new or known, from filling it to handing the changes over for
 * saving. The rules and the translation to and from the saved record lie in companion-form.ts;
 * this class joins them to the reference lists, the template and the life of the component. On
 * init it first starts the rules that tie the controls together, then fills in a known companion,
 * because filling relies on those rules. Saving stops at an invalid form, and otherwise builds the
 * record and passes it with its changed parts to the inherited write.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  type OnInit,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BenefitOptions } from '../../../booking/codes/benefit-codes';
import { DocumentTypeCode, SupportingDocuments } from '../../../booking/codes/document-codes';
import { DocumentFieldsComponent } from '../../../booking-view/person/document-fields.component';
import { ExpiryFieldsComponent } from '../../../booking-view/person/expiry-fields.component';
import { NameFieldsComponent } from '../../../booking-view/person/name-fields.component';
import { ResidenceFieldsComponent } from '../../../booking-view/person/residence-fields.component';
import { tidyDocument } from '../../../booking-view/person/tidy-document';
import { CustomerDataForm, type TravelCompanion } from '../../../core/club/customer-data';
import { currentLanguage } from '../../../core/language/current-language';
import {
  clubNationalities,
  MasterDimensionService,
  nationalityOfCountry,
} from '../../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../../core/reference/municipalities.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { changedParts, entriesOf, FormUtils } from '../../../core/utilities/form-utils';
import { requiredList } from '../../../core/utilities/streams';
import { DateComponent } from '../../../ui-kit/field/date.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { focusMistake } from '../../../ui-kit/field/focus-mistake';
import { RadioFieldComponent } from '../../../ui-kit/field/radio-field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { SavedItemForm } from '../saved-item-form';
import { SavedItemComponent } from '../saved-item.component';
import {
  companionParts,
  companionRecord,
  createCompanionForm,
  fillFromCompanion,
  followCompanionForm,
} from './companion-form';

/** Adds somebody whom the member travels with, or changes or removes them. */
@Component({
  selector: 'app-add-partner-modal',
  imports: [
    DateComponent,
    DocumentFieldsComponent,
    ExpiryFieldsComponent,
    FieldComponent,
    LongestDirective,
    IconComponent,
    NameFieldsComponent,
    RadioFieldComponent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    SavedItemComponent,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './companion-form.component.html',
  styleUrl: '../saved-form.scss',
})
export class CompanionFormComponent extends SavedItemForm<TravelCompanion> implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly language = currentLanguage(inject(TranslateService));

  protected readonly kind = CustomerDataForm.companion;
  readonly texts = 'COMMON.MODALS.MODAL_EDIT_PARTNER.';
  protected readonly labels = 'CHECKOUT.PASSENGER.LABELS.';
  protected readonly errors = 'CHECKOUT.PASSENGER.VALIDATORS.';

  protected readonly form = createCompanionForm();
  protected readonly entries = entriesOf(this.form);
  /**
   * Without an initial value the signal is undefined until the stream first emits, so a reader has
   * to cope with undefined besides true and false.
   */
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));
  /**
   * Follows the document type through the entries signal. Reading the control itself would not
   * make this run again when the type changes.
   */
  protected readonly tidy = computed(() => tidyDocument(this.entries().document));

  private readonly nationalityList = requiredList(
    inject(MasterDimensionService).getNationalities(),
  );
  /**
   * Computed from the list signal, so the options are renewed once the reference data arrives.
   */
  protected readonly nationalities = computed(() =>
    clubNationalities(this.nationalityList(), this.language),
  );
  protected readonly municipalities = requiredList(
    inject(MunicipalitiesService).getMunicipalities(),
  );

  protected readonly today = DateUtils.today();
  /**
   * The values are texts because they are compared with the control and saved as the gender; the
   * card reads '1' in the same way.
   */
  protected readonly sexes = [
    { value: '1', id: 'sex-1', text: 'CHECKOUT.PASSENGER.RADIO_BUTTONS.RADIO_BUTTON_1' },
    { value: '2', id: 'sex-2', text: 'CHECKOUT.PASSENGER.RADIO_BUTTONS.RADIO_BUTTON_2' },
  ];
  /**
   * Texts and not booleans, since the rules of the form compare with 'true' and 'false'. The
   * labels use texts, which therefore has to be declared above: fields are set in order.
   */
  protected readonly answers = [
    { value: 'true', text: this.texts + 'YES' },
    { value: 'false', text: this.texts + 'NO' },
  ];
  protected readonly documentTypes = [
    { value: DocumentTypeCode.dni, text: 'DNI' },
    { value: DocumentTypeCode.extranjero, text: 'SIGNUP_NEXT.FOREIGN_DOCUMENT' },
    { value: DocumentTypeCode.menorSinDni, text: 'SIGNUP_NEXT.MINOR_WITHOUT_DNI' },
    { value: DocumentTypeCode.nie, text: 'NIE' },
    { value: DocumentTypeCode.pasaporte, text: 'LOGIN.PASSPORT' },
  ];
  protected readonly proofs = SupportingDocuments;
  protected readonly largeFamilies = BenefitOptions.largeFamily;

  constructor() {
    super();
    // The checkout saves the country's code instead of the club's.
    effect(() => {
      // The value of a control is no signal. It is the nationality list that makes this run again,
      // so a code that was filled in before the list came is still translated when it arrives.
      const { nationality } = this.form.controls;
      const code = nationalityOfCountry(nationality.value, this.nationalityList());
      // Without a match the value stays as it is. Setting it wakes the listeners of the form, and
      // untracked keeps signals that they read from becoming reasons to run this effect again.
      if (code) untracked(() => nationality.setValue(code));
    });
  }

  ngOnInit(): void {
    // No item means a new companion: the form keeps its defaults and the looser rules for
    // residence and large family.
    const companion = this.item()?.data;
    // Has to be subscribed before the filling below. Setting the home then also sets isResident,
    // which decides whether municipality and certificate number are filled in. The flag makes a
    // change of document type clear the old number.
    followCompanionForm(this.form, Boolean(companion))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe();
    // A new form is left untouched, so its empty fields aren't marked as mistakes before anything
    // was typed.
    if (!companion) return;
    fillFromCompanion(this.form, companion);
    // What is missing keeps the button off, so it is told at once.
    this.form.markAllAsTouched();
  }

  protected save(): void {
    // Mistakes in fields that were not visited yet become visible too, before the focus moves to
    // one. Disabled controls don't count, so a minor without a document passes without number and
    // expiry.
    this.form.markAllAsTouched();
    if (this.form.invalid) return focusMistake(this.element);
    // The earlier record goes along for the residence: if no home is chosen, its code is kept
    // instead of being lost.
    const companion = companionRecord(this.form, this.item()?.data);
    // The parts group the fields that belong together, so a new document number goes with its type
    // and expiry and not on its own.
    this.write(companion, changedParts(this.form, companion, companionParts));
  }
}
