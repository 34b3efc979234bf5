/*
 * Lets a member edit their club data and photo. Opening the page loads the member's record and two
 * reference lists together, fills the form from them and keeps the record in a signal beside it. A
 * save, whether of the form or of a photo from one of the dialogs, goes through updateLoyalty,
 * which may ask for a one-time code first and then puts the changed record into the signal. The
 * form's dirty flags decide what is sent, so filling must leave them alone and a save that
 * included the form has to clear them.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter, forkJoin, of, switchMap, tap } from 'rxjs';
import { ResidencePlaceId } from '../../../booking/codes/residence-codes';
import { DocumentFieldsComponent } from '../../../booking-view/person/document-fields.component';
import { ExpiryFieldsComponent } from '../../../booking-view/person/expiry-fields.component';
import { NameFieldsComponent } from '../../../booking-view/person/name-fields.component';
import { ResidenceFieldsComponent } from '../../../booking-view/person/residence-fields.component';
import { AvatarComponent } from '../../../club-view/avatar/avatar.component';
import { CodeQuestionService } from '../../../club-view/code-entry/code-question.service';
import { OtpReference } from '../../../core/club/code-confirm.service';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';
import { LoyaltyPersService } from '../../../core/club/loyalty-pers.service';
import { currentLanguage } from '../../../core/language/current-language';
import { CompanySiteService } from '../../../core/links/company-site.service';
import { memberAnswer } from '../../../core/member/member-answer';
import { LoadingService } from '../../../core/messages/loading.service';
import { PopMessageService } from '../../../core/messages/pop-message.service';
import {
  clubNationalities,
  MasterDimensionService,
} from '../../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../../core/reference/municipalities.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { RadioFieldComponent } from '../../../ui-kit/field/radio-field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { backAndClose } from '../../../ui-kit/header/header-options';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PhoneFieldsComponent } from '../../../ui-kit/phone-fields/phone-fields.component';
import { MarkedPipe } from '../../../ui-kit/punctuation/marked.pipe';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { PhotoModalComponent } from '../photo/photo-modal.component';
import {
  changeOf,
  createMemberForm,
  fillMemberForm,
  followMemberForm,
  hasNewNumber,
} from './member-form';

/** The code of a refusal that the club explains to the member. */
const REFUSED = '409.24';

/** What members can change of their data. */
@Component({
  selector: 'app-change-user-data',
  imports: [
    AvatarComponent,
    DocumentFieldsComponent,
    ExpiryFieldsComponent,
    FieldComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    MarkedPipe,
    NameFieldsComponent,
    PhoneFieldsComponent,
    PlaceholderComponent,
    RadioFieldComponent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './change-user-data.page.html',
  styleUrl: './change-user-data.page.scss',
})
export class ChangeUserDataPage {
  private readonly club = inject(LoyaltyPersService);
  private readonly dimensions = inject(MasterDimensionService);
  private readonly places = inject(MunicipalitiesService);
  private readonly codes = inject(CodeQuestionService);
  private readonly loading = inject(LoadingService);
  private readonly messages = inject(PopMessageService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);

  protected readonly texts = 'PERSONAL_DATA.TEXTS.';
  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  protected readonly errors = 'PERSONAL_DATA.ERRORS.';
  protected readonly headerOptions = { ...backAndClose, centerTitle: false };

  protected readonly privacyPage = inject(CompanySiteService).pageOf('privacidad-newsletter');

  protected readonly form = createMemberForm();
  /**
   * Kept apart from the loaded answer, because a save replaces the record without loading again.
   * Null until the first load is through.
   */
  protected readonly member = signal<LoyaltyMember | null>(null);
  /**
   * forkJoin gives its one answer when all three requests have completed, and fails as a whole if
   * one of them fails. So the form is never filled from a record without its reference lists.
   */
  protected readonly known = memberAnswer('the data of the member', () =>
    forkJoin({
      member: this.club.loadMember(),
      nationalities: this.dimensions.getNationalities(),
      municipalities: this.places.getMunicipalities(),
    }).pipe(
      tap(({ member, nationalities }) => {
        // The nationalities have to be there already: the record's country codes are translated
        // through them, and a code they don't know leaves its field empty.
        fillMemberForm(this.form, member, nationalities);
        this.member.set(member);
      }),
    ),
  );

  /**
   * valueChanges tells nothing of the value a control starts with, so this is undefined until the
   * form is filled. It has to stand below the form, as fields are initialised in order.
   */
  private readonly home = toSignal(this.form.controls.home.valueChanges);
  /**
   * The id is made a text because the control holds a text and === converts nothing.
   */
  protected readonly isBalearic = computed(() => this.home() === `${ResidencePlaceId.baleares}`);
  /**
   * An empty list until the answer is there, so that readers need no check for null.
   */
  protected readonly municipalities = computed(() => this.known.value()?.municipalities ?? []);
  protected readonly nationalities = computed(() =>
    clubNationalities(this.known.value()?.nationalities ?? [], currentLanguage(this.translate)),
  );
  /**
   * Read once, when the page is created: instant does not follow a later change of language. The
   * translations must be loaded by then, since a missing key would come back as a plain text,
   * which has no map.
   */
  protected readonly documentTypes = (
    this.translate.instant('DOCUMENTS_TYPE') as readonly { code: string; name: string }[]
  ).map(({ code, name }) => ({ value: code, text: name }));
  /**
   * An old record may hold something else, such as '0'. Neither option matches it then, and gender
   * is sent only if the member picks one.
   */
  protected readonly genders = [
    { value: '1', text: 'PERSONAL_DATA.VALUES.MAN' },
    { value: '2', text: 'PERSONAL_DATA.VALUES.WOMAN' },
  ];
  /**
   * The keys are names of validation errors: required comes from Angular's validator, phoneInUse
   * from tellRefusal. A key renamed on one side only would leave its error without a text.
   */
  protected readonly phoneMessages = {
    required: this.errors + 'ERROR_20',
    phoneNumberError: this.errors + 'ERROR_19',
    phoneInUse: this.errors + 'ERROR_32',
  };
  /**
   * Texts, not booleans, as largeFamily holds them: filling falls back to 'false', and changeOf
   * compares with 'true'.
   */
  protected readonly yesAndNo = [
    { value: 'true', text: this.labels + 'YES' },
    { value: 'false', text: this.labels + 'NO' },
  ];

  constructor() {
    // Followed before anything is loaded, so that filling the form already passes through these
    // rules. takeUntilDestroyed without an argument works only in an injection context such as
    // this constructor.
    followMemberForm(this.form).pipe(takeUntilDestroyed()).subscribe();
    // Loaded here and not on each entry, since every load fills the form again and would overwrite
    // what has been typed.
    this.known.refresh();
  }

  /** A photo is saved with whatever else is changed, unless something of that is still wrong. */
  protected updateLoyalty(member: LoyaltyMember, photo?: string, stays = false): void {
    // Read once, before any question for a code, so that the later steps agree on whether the
    // form's data go along.
    const isComplete = this.form.valid;
    // A function, so that the form is compared with the record updateMember hands over, not with
    // the one on display. Without a valid form only the photo is left in it. An empty photo is
    // sent too, as that is how the dialog says "none"; only undefined leaves profileImg out.
    const change = (current: LoyaltyMember) => ({
      ...(isComplete && changeOf(this.form, current)),
      ...(photo !== undefined && { profileImg: photo }),
    });
    // With 600100001 on record, typing 600100009 asks for a code, while a new name alone does not.
    // An invalid form sends no number, so it needs no code either.
    const asksCode = isComplete && hasNewNumber(this.form, member);
    // Both cases share the pipe below. A falsy answer stops at its filter: nothing is sent and the
    // form stays as it was.
    const isConfirmed$ = asksCode ? this.codes.confirm(OtpReference.personalData) : of(true);
    isConfirmed$
      .pipe(
        filter(Boolean),
        switchMap(() => this.loading.during(this.club.updateMember(change))),
      )
      .subscribe({
        next: (changed) => {
          // Later photo dialogs and comparisons start from this record, no longer from the loaded
          // one.
          this.member.set(changed);
          // The dirty flags mark what is still to be sent. If only a photo went through, they
          // stay, and the form's changes go with a later save.
          if (isComplete) this.form.markAsPristine();
          // A cropped photo keeps the member on the page, and so does a form that still has
          // errors. Any other successful save leads back.
          if (isComplete && !stays) this.close();
        },
        error: (error: unknown) => this.tellRefusal(error),
      });
  }

  /**
   * The answer 'edit' opens the cropper, an object is saved at once, and null from a closed dialog
   * does nothing. Deleting gives { photo: '' }, which is still an object and so gets saved.
   */
  protected openModalPhoto(member: LoyaltyMember): void {
    this.modals
      .show('white', {
        childComponent: PhotoModalComponent,
        parameters: { defaultPhoto: !member.profileImg },
      })
      .subscribe((answer) => {
        if (answer === 'edit') void this.cropPhoto(member);
        else if (answer) this.updateLoyalty(member, answer.photo);
      });
  }

  /**
   * Reached only through 'edit', which the dialog offers when there is a photo to cut. The import
   * on demand keeps the cropping library from loading until somebody uses it. Cancelling gives
   * null, which the filter drops.
   */
  private async cropPhoto(member: LoyaltyMember): Promise<void> {
    const { ImageCropperModalComponent } = await import('../photo/image-cropper.component');
    this.modals
      .show('white', {
        childComponent: ImageCropperModalComponent,
        parameters: { photo: member.profileImg },
        cssClass: 'modal-100',
      })
      .pipe(filter((photo) => photo !== null))
      .subscribe((photo) => this.updateLoyalty(member, photo, true));
  }

  protected close(): void {
    void this.navigation.navigateBack('/personal-data');
  }

  /**
   * The body of a refusal comes in two shapes: the bare text PHONE_EXIST, which belongs to the
   * phone field, or an object with a code and a message to show. Whatever else went wrong is
   * thrown on instead of being swallowed.
   */
  private tellRefusal(error: unknown): void {
    const refusal = error instanceof HttpErrorResponse ? error.error : null;
    if (refusal === 'PHONE_EXIST') {
      // This error lasts until the field is validated again, as typing in it does. Until then the
      // form counts as invalid, so a photo saved meanwhile goes without the form's data.
      this.form.controls.phoneNumber.setErrors({ phoneInUse: true });
    } else if (refusal?.code === REFUSED) {
      this.messages.open(refusal.message, 'COMMON.MESSAGE_ERRORS.ERROR_3');
    } else throw error;
  }
}
