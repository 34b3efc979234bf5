/*
 * Asks where a resident lives and which document proves it, has the residence checked, and sends
 * the wizard on with or without a discount. The form starts from the wizard's person and writes
 * place and document back there on each change. On submit the name and identity document go to the
 * check, its answer opens the result dialog, and the button pressed in that dialog decides whether
 * the member corrects the data or goes on.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { map, switchMap } from 'rxjs';
import { provinceOptions } from '../../../booking/codes/provinces';
import { ResidenceFieldsComponent } from '../../../booking-view/person/residence-fields.component';
import { ISLANDS } from '../../../club-view/cards/card-records';
import { LoadingService } from '../../../core/messages/loading.service';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { MunicipalitiesService } from '../../../core/reference/municipalities.service';
import { FormUtils, textControl } from '../../../core/utilities/form-utils';
import { requiredList } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { discountPlace, fullName } from '../../cards/card-texts';
import { islandMunicipalities, residenceProofs } from '../../cards/residence-proof';
import { PersonWizard } from '../wizard/person-wizard';
import { ResidenceResultComponent } from './residence-result.component';

/**
 * The one answer that counts as confirmed. It is compared strictly, as a string, so the leading
 * zeros matter; other answers open the dialog without a place.
 */
const CONFIRMED = '001';

/** Where a resident lives, and whether the register of residents says so too. */
@Component({
  selector: 'corvenna-bonus-resident',
  imports: [
    FieldComponent,
    IonContent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    SelectComponent,
    TranslatePipe,
  ],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION' | translate }}</p>
        <form id="residence" class="card group" [formGroup]="form" (ngSubmit)="validate()">
          <app-field [label]="labels + 'PROVINCE' | translate">
            <app-select formControlName="province" [options]="provinces" />
          </app-field>
          <app-residence-fields
            [municipality]="{
              control: form.controls.location,
              label: labels + 'LOCALITY' | translate,
            }"
            [municipalities]="municipalities()"
            [proof]="{
              control: form.controls.documentType,
              label: labels + 'TYPE_LOCALITY_DOC' | translate,
            }"
            [proofs]="proofs()"
          />
          <label class="option">
            <input type="checkbox" formControlName="authorization" />
            {{ labels + 'AUTHORIZATION' | translate }}
          </label>
        </form>
      </div>
    </ion-content>
    <footer class="foot">
      <button class="button" form="residence" [disabled]="isInvalid()">
        {{ 'COMMON.BUTTONS.VALIDATION_RESIDENT' | translate }}
      </button>
    </footer>
  `,
})
export class BonusResidentPage {
  private readonly wizard = inject(PersonWizard);
  private readonly cards = inject(UserCardsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  protected readonly texts = 'BONUS_RESIDENT.';
  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  /**
   * Follows the wizard's person, while the field below is a snapshot that only fills the form.
   */
  private readonly person = toSignal(this.wizard.person.data$);

  private readonly before = this.wizard.person.data ?? {};
  /**
   * A document kept from before is preselected only if residenceProofs still offers its code for
   * this person; otherwise find gives undefined. The disabled province takes no part in the form's
   * validity or in its valueChanges. The authorization must be ticked, since requiredTrue rejects
   * false.
   */
  protected readonly form = new FormGroup({
    // Only the islands have this discount.
    province: new FormControl({ value: ISLANDS, disabled: true }),
    location: textControl(this.before.locationResident, Validators.required),
    documentType: textControl(
      residenceProofs(this.before).find(({ code }) => code === this.before.documentResidentType)
        ?.code,
      Validators.required,
    ),
    authorization: new FormControl(this.before.bonusData?.hasAuthorization ?? false, {
      nonNullable: true,
      validators: Validators.requiredTrue,
    }),
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));
  protected readonly provinces = provinceOptions;
  /**
   * Only what islandMunicipalities lets through can be chosen. The same list is searched again on
   * submit for the name that belongs to the chosen code.
   */
  protected readonly municipalities = requiredList(
    inject(MunicipalitiesService).getMunicipalities().pipe(map(islandMunicipalities)),
  );
  /**
   * Worked out anew when the person changes, so the offered proofs fit the current data.
   */
  protected readonly proofs = computed(() => residenceProofs(this.person() ?? {}));

  /**
   * The initial values cause no event, so the person stays untouched until the member changes
   * something. The authorization isn't kept here: it reaches the wizard only inside bonusData,
   * after the check.
   */
  constructor() {
    // Whoever steps back finds it again.
    this.form.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(({ location: locationResident, documentType: documentResidentType }) =>
        this.wizard.person.set({ locationResident, documentResidentType }),
      );
  }

  protected validate(): void {
    if (this.form.invalid) return;
    const person = this.wizard.person.data ?? {};
    // Two different things are called location: the person's becomes the province of the proof,
    // the form's is the code of the municipality. The defaults replace undefined only, not null.
    const { name = '', firstSurname = '', secondSurname = '', location: province = '' } = person;
    const { location, documentType, authorization: hasAuthorization } = this.form.getRawValue();
    // If the list doesn't hold the code, the description becomes an empty text and the check still
    // goes ahead.
    const municipality = this.municipalities().find(({ codigo }) => codigo === location);
    const locationDescription = municipality?.descripcion ?? '';
    const place = discountPlace({ residenceLocalidad: location, localResidence: '' });

    // The loading service wraps the request alone; the dialog opens from switchMap, once the
    // answer is there. Place and proof were read before, so they are those of the moment of
    // submitting.
    this.loading
      .during(
        this.cards.validateResidence({
          dni: person.personalDocumentNumber ?? '',
          tipoDoc: person.personalDocumentType ?? '',
          apellido1: firstSurname,
          apellido2: secondSurname,
          nombre: name,
        }),
      )
      .pipe(
        switchMap((answer) =>
          this.modals.show('white', {
            childComponent: ResidenceResultComponent,
            parameters: {
              name: fullName(person),
              place: answer === CONFIRMED ? place : '',
            },
          }),
        ),
      )
      .subscribe((wayOn) => {
        // Returns before anything is stored, so bonusData stays as it was while the member
        // corrects the data.
        if (wayOn === 'review') return this.wizard.correct();
        const proof = { documentType, hasAuthorization, location, locationDescription, province };
        // With the answer '001' and a place, the dialog offers only 'with discount' and the proof
        // is stored. After 'without discount' null is stored, which also removes a proof from an
        // earlier check. This has to happen before the wizard goes on.
        this.wizard.person.set({ bonusData: wayOn === 'with discount' ? proof : null });
        this.wizard.goOn();
      });
  }
}
