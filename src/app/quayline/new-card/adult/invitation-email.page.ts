/*
 * Asks for the email address to which the other adult's invitation goes. The field starts with the
 * address stored earlier, if there is one; on submit the new one is stored and the wizard moves
 * on.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AdultDataService } from '../../../core/quayline/wizard-holders';
import { FormUtils } from '../../../core/utilities/form-utils';
import { emailRules } from '../../../core/validators/email-rules';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { CardWizard } from '../wizard/card-wizard';

const error = 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_4_1';

/** Where the other adult is invited to the new card. */
@Component({
  selector: 'corvenna-invitation-email',
  imports: [FieldComponent, IonContent, ReactiveFormsModule, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate: { name } }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION' | translate }}</p>
        <form id="invitation" class="card group" [formGroup]="form" (ngSubmit)="goOn()">
          <app-field [label]="'QUAYLINE_INFO.PASSENGER_MAIL' | translate" [messages]="messages">
            <input type="email" inputmode="email" autocomplete="off" formControlName="email" />
          </app-field>
        </form>
      </div>
    </ion-content>
    <footer class="foot">
      <button class="button" form="invitation" [disabled]="isInvalid()">
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class InvitationEmailPage {
  private readonly wizard = inject(CardWizard);
  private readonly adult = inject(AdultDataService);

  protected readonly texts = 'FOR_OTHER_ADULT.INVITATION.';
  /**
   * Each key is the name of a validation error. All five lead to the same text, so a missing
   * address and a malformed one read alike.
   */
  protected readonly messages = {
    required: error,
    minlength: error,
    maxlength: error,
    email: error,
    pattern: error,
  };
  /**
   * Read once when the page is built, for the title; undefined if no data is stored.
   */
  protected readonly name = this.adult.data?.name;
  /**
   * The non-nullable builder types the value as a string, so `getRawValue` gives an email that is
   * never null.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    email: [this.adult.data?.email ?? '', emailRules],
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  protected goOn(): void {
    if (this.form.invalid) return;
    this.adult.set(this.form.getRawValue());
    // Comes after `set`, since a correction in AdultCardWizard confirms whatever is stored at this
    // moment.
    this.wizard.goOn();
  }
}
