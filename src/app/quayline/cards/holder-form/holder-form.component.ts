/*
 * Lets somebody type or correct the data of a card holder, and closes with the outcome and the
 * holder. The form model and its rules come from holder-form.ts, and the lock worked out here
 * tells them which controls are off limits. On init the listeners are attached first and the known
 * data is filled in after, so that filling sets them off. With a saving callback the changes are
 * sent before the dialog closes; without one, as in a wizard, the entered holder is just handed to
 * the opener.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  type OnInit,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter, map, type Observable } from 'rxjs';
import { provinceOptions } from '../../../booking/codes/provinces';
import { DocumentFieldsComponent } from '../../../booking-view/person/document-fields.component';
import { ExpiryFieldsComponent } from '../../../booking-view/person/expiry-fields.component';
import { NameFieldsComponent } from '../../../booking-view/person/name-fields.component';
import { ResidenceFieldsComponent } from '../../../booking-view/person/residence-fields.component';
import { currentLanguage } from '../../../core/language/current-language';
import { LoadingService } from '../../../core/messages/loading.service';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import { MunicipalitiesService } from '../../../core/reference/municipalities.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { changedParts, entriesOf, FormUtils } from '../../../core/utilities/form-utils';
import { requiredList } from '../../../core/utilities/streams';
import { StringUtils } from '../../../core/utilities/string-utils';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { DateComponent } from '../../../ui-kit/field/date.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { focusMistake } from '../../../ui-kit/field/focus-mistake';
import { RadioFieldComponent } from '../../../ui-kit/field/radio-field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { cardNationalities } from '../card-countries';
import { islandMunicipalities, residenceProofs } from '../residence-proof';
import {
  createHolderForm,
  documentTypes,
  fillHolderForm,
  followHolderForm,
  holderFrom,
  type HolderLock,
  holderParts,
} from './holder-form';

/**
 * Answers true only for putting it off. Closing the notice gives closeAnswer, false, which counts
 * as carrying on with the form.
 */
const interruption = notice({
  selector: 'corvenna-interruption-proccess',
  icon: 'corvenna-info',
  heading: 'NEXT_TRIP_PAGE.INTERRUPTION_PROCESS.QUESTION',
  texts: ['NEXT_TRIP_PAGE.INTERRUPTION_PROCESS.DESCRIPTION'],
  buttons: [
    { text: 'NEXT_TRIP_PAGE.INTERRUPTION_PROCESS.CONTINUE_BUTTON', answer: false },
    { text: 'NEXT_TRIP_PAGE.INTERRUPTION_PROCESS.OTHER_TIME', answer: true, look: 'text' },
  ],
  closeAnswer: false,
});

/** What came of the form. Whoever interrupts a wizard finds later what they have entered so far. */
export interface HolderFormEnd {
  readonly end: 'saved' | 'interrupted' | 'cancelled';
  /**
   * What was entered for 'saved' and 'interrupted', the latter without validation; for 'cancelled'
   * the holder as it was passed in.
   */
  readonly holder: CardHolderData;
}

/**
 * Who boards with a card, to be typed or corrected:
 *
 *     modals.show('white', {
 *       childComponent: HolderFormComponent,
 *       cssClass: 'modal-100',
 *       parameters: { holder: holderOfCard(card), saving: (change) => saves.changeHolder(card, change) },
 *     })
 */
@Component({
  selector: 'corvenna-add-data-modal',
  imports: [
    DateComponent,
    DialogComponent,
    DocumentFieldsComponent,
    ExpiryFieldsComponent,
    FieldComponent,
    NameFieldsComponent,
    RadioFieldComponent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './holder-form.component.html',
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 16px;
    }
  `,
})
export class HolderFormComponent extends ModalBase<HolderFormEnd> implements OnInit {
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  private readonly language = currentLanguage(this.translate);

  /** Who it is as far as that is known. */
  readonly holder = input.required<CardHolderData>();
  readonly isMinor = input(false);
  /** For a guest, whose nationality stays as it is known. */
  readonly isInvited = input(false);
  /**
   * For the holder of a stored card, whose document stays as it is: gets what is corrected. The form waits
   * for it.
   */
  readonly saving = input<(change: Partial<CardHolderData>) => Observable<unknown>>();

  protected readonly form = createHolderForm();
  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  protected readonly errors = 'CHECKOUT.PASSENGER.VALIDATORS.';
  protected readonly missing = 'PERSONAL_DATA.ERRORS.';
  protected readonly entries = entriesOf(this.form);
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  protected readonly heading = computed(() =>
    this.saving() || this.holder().scanned ? 'ADD_DATA.TITLE2' : 'ADD_DATA.TITLE',
  );
  /** Children's documents run out, unless a scanner has read something else. */
  protected readonly mayBePermanent = computed(() => !this.isMinor() || !!this.holder().scanned);
  protected readonly genders = [
    { value: 'H', text: 'ADD_DATA.MAN' },
    { value: 'M', text: 'ADD_DATA.WOMAN' },
  ];
  protected readonly documentTypes = documentTypes;
  protected readonly nationalities = cardNationalities(this.language);
  protected readonly provinces = computed(() => {
    // A location that is no province is put in front as an option of its own, so that it can be
    // selected: 'FR' becomes the first entry, labelled as foreign.
    const { location } = this.holder();
    // A scanner has read the address of somebody who lives abroad.
    return !location || provinceOptions.some(({ value }) => value === location)
      ? provinceOptions
      : [{ value: location, text: 'SIGNUP_NEXT.PLACES.FOREIGN' }, ...provinceOptions];
  });
  protected readonly municipalities = requiredList(
    inject(MunicipalitiesService).getMunicipalities().pipe(map(islandMunicipalities)),
  );
  protected readonly proofs = computed(() => residenceProofs(this.entries()));

  /**
   * Taken once, when the form is created. For a minor on 15 June the earliest birth below is 16
   * June eighteen years before, as moveDay goes back 18 years and one day forward.
   */
  protected readonly today = DateUtils.today();
  /** Whoever turns 18 today is a minor no more. */
  protected readonly earliestBirth = computed(() =>
    this.isMinor() ? DateUtils.moveDay(this.today, { years: -18, days: 1 }) : '01/01/1913',
  );

  constructor() {
    super();
    // Some records hold the name of the municipality in place of its code.
    effect(() => {
      // The control is no signal, so typing doesn't bring this effect back, but the arrival of the
      // list does. A municipality found by name is then replaced by its codigo, which is what
      // holderFrom searches for.
      const { locationResident } = this.form.controls;
      const named = this.municipalities().find(({ descripcion }) =>
        StringUtils.isSameName(descripcion, locationResident.value),
      );
      // untracked keeps signals read by the control's listeners from becoming dependencies of this
      // effect.
      if (named) untracked(() => locationResident.setValue(named.codigo));
    });
  }

  ngOnInit(): void {
    // Has to precede the filling, since the listeners act on the values being set. It can't move
    // to the constructor, because the lock reads a required input.
    followHolderForm(this.form, this.lock).pipe(takeUntilDestroyed(this.destroyRef)).subscribe();
    fillHolderForm(this.form, this.holder(), this.lock);
    const { nationality } = this.form.controls;
    const isKnown = this.nationalities.some(({ value }) => value === nationality.value);
    // A nationality missing from the list is cleared so that it must be chosen again, except on a
    // stored card, where it is locked. A guest's is locked only if the holder came with one; the
    // 'ES' that the form starts with stays open to change.
    if (!isKnown && !this.saving()) nationality.setValue('');
    else if (this.isInvited() && this.holder().nationality) nationality.disable();
  }

  /**
   * The back key goes through leave, so in a wizard it asks first and on a stored card it cancels.
   */
  override onBackKey(): boolean {
    this.leave();
    return true;
  }

  protected save(): void {
    this.form.markAllAsTouched();
    // Disabled controls don't count for form.invalid, so the residence fields, required but
    // disabled for a non-resident, don't hold up saving.
    if (this.form.invalid) return focusMistake(this.element);
    const holder = this.entered();
    const saving = this.saving();
    if (!saving) this.close({ end: 'saved', holder });
    else {
      // holderParts tells changedParts which controls make up which fields of the change. The
      // dialog closes when the callback emits, so one that completes without a value would leave
      // it open.
      this.loading
        .during(saving(changedParts(this.form, holder, holderParts)))
        .subscribe(() => this.close({ end: 'saved', holder }));
    }
  }

  protected cancel(): void {
    this.close({ end: 'cancelled', holder: this.holder() });
  }

  /** Of a wizard there is more to lose than this form. */
  protected leave(): void {
    if (this.saving()) return this.cancel();
    this.modals
      .show('internalWhite', interruption)
      .pipe(filter(Boolean))
      .subscribe(() => this.close({ end: 'interrupted', holder: this.entered() }));
  }

  private entered(): CardHolderData {
    // Locked fields are included, since holderFrom reads disabled controls as well.
    return holderFrom(this.form, this.holder(), this.municipalities());
  }

  /** What a document or the club tells of the day of birth holds. A child's may have been typed here. */
  private get lock(): HolderLock {
    // The callback outranks the rest. Without it a known day of birth is locked for an adult, and
    // for a minor only if scanned: a minor's typed day gives 'none' and can still be corrected.
    if (this.saving()) return 'document';
    const { birthday, scanned } = this.holder();
    return birthday && (scanned || !this.isMinor()) ? 'birthday' : 'none';
  }
}
