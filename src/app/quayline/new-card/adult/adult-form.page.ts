/*
 * Asks for the name and identity document of the other adult and hands them to the wizard. The
 * form starts from what AdultDataService already holds, so coming back to this step shows the
 * earlier answers. On submit the values go into that service first, and then the wizard moves on.
 * The button stands in the footer outside the form and is tied to it by the form's id.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, type ValidatorFn } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { IdentityDocumentType } from '../../../booking/codes/document-codes';
import { DocumentFieldsComponent } from '../../../booking-view/person/document-fields.component';
import { NameFieldsComponent } from '../../../booking-view/person/name-fields.component';
import { AdultDataService } from '../../../core/quayline/wizard-holders';
import { FormUtils, textControl } from '../../../core/utilities/form-utils';
import { revalidateWith } from '../../../core/validators/document-validators';
import { notBlank } from '../../../core/validators/required';
import { documentTypes, dniPattern } from '../../cards/holder-form/holder-form';
import { CardWizard } from '../wizard/card-wizard';

/** Not everybody has one. Whoever has begun to type it is asked to go on. */
const notCleared: ValidatorFn = (control) => (control.dirty ? notBlank(control) : null);

/** Which other adult a new card is for. The rest they tell when they accept it. */
@Component({
  selector: 'corvenna-new-adult-card',
  imports: [
    DocumentFieldsComponent,
    IonContent,
    NameFieldsComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'NEW_CARD.WHOM_IT_IS' | translate }}</h2>
        <p class="quiet">{{ 'NEW_CARD.SELECT_NEXT_DATA' | translate }}</p>
        <form id="adult" class="card group" [formGroup]="form" (ngSubmit)="goOn()">
          <app-name-fields
            [controls]="[
              form.controls.name,
              form.controls.firstSurname,
              form.controls.secondSurname,
            ]"
          />
          <app-document-fields
            [type]="{
              control: form.controls.personalDocumentType,
              label: 'LOGIN_PAGE.TIPO' | translate,
            }"
            [types]="documentTypes"
            [number]="{
              control: form.controls.personalDocumentNumber,
              label: labels + 'NUMBER_DOCUMENT' | translate,
              messages: { required: errors + 'VALIDATOR_9', dniError: errors + 'VALIDATOR_19' },
            }"
          />
        </form>
      </div>
    </ion-content>
    <footer class="foot">
      <button class="button" form="adult" [disabled]="isInvalid()">
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class AdultFormPage {
  private readonly wizard = inject(CardWizard);
  private readonly adult = inject(AdultDataService);

  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  protected readonly errors = 'CHECKOUT.PASSENGER.VALIDATORS.';
  protected readonly documentTypes = documentTypes;

  /**
   * With nothing stored yet, the empty object leaves each field undefined instead of failing on
   * the missing data.
   */
  private readonly before = this.adult.data ?? {};
  /**
   * The second surname starts pristine, so left blank it passes; typed and then deleted it is
   * dirty and goes through `notBlank`. The document type falls back to DNI when none was stored.
   */
  protected readonly form = new FormGroup({
    name: textControl(this.before.name, notBlank),
    firstSurname: textControl(this.before.firstSurname, notBlank),
    secondSurname: textControl(this.before.secondSurname, notCleared),
    personalDocumentType: textControl(this.before.personalDocumentType ?? IdentityDocumentType.dni),
    personalDocumentNumber: textControl(this.before.personalDocumentNumber, notBlank, dniPattern),
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  constructor() {
    inject(AnalyticsService).logCreateOtherCardQuayline();
    const { personalDocumentType, personalDocumentNumber } = this.form.controls;
    // Angular reruns a control's validators when its own value changes, not when a sibling's does,
    // so the number has to be tied to the document type here. `takeUntilDestroyed` without
    // arguments needs an injection context, which the constructor gives.
    revalidateWith(personalDocumentNumber, [personalDocumentType])
      .pipe(takeUntilDestroyed())
      .subscribe();
  }

  protected goOn(): void {
    // `isInvalid` is undefined until `disabled$` emits, and that would leave the button enabled,
    // so the form itself is asked here.
    if (this.form.invalid) return;
    // The rest object `document` carries the type and number on as they were entered, while the
    // names lose their outer spaces.
    const { name, firstSurname, secondSurname, ...document } = this.form.getRawValue();
    this.adult.set({
      ...document,
      name: name.trim(),
      firstSurname: firstSurname.trim(),
      secondSurname: secondSurname.trim(),
    });
    // Must follow `set`: during a correction, `goOn` of AdultCardWizard confirms the data as
    // stored at that moment, and would otherwise confirm the old answers.
    this.wizard.goOn();
  }
}
