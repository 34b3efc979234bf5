/*
 * Takes a document number and asks the club to send its e-mail. An empty entry is ignored, and an
 * invalid one leads straight to the result dialog without a request. A valid one goes through
 * askByDocument to the API under the loading indicator. Then this dialog gives way to the result,
 * or the general error is shown over it.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { tap } from 'rxjs';
import { askByDocument } from '../../../booking-view/person/tidy-document';
import { isPassing } from '../../../core/errors/refusal';
import { ApiService } from '../../../core/http/api.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { documentIdRules } from '../../../core/validators/document-validators';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { TidyTextDirective, trimmed } from '../../../ui-kit/tidy-text/tidy-text.directive';
import { RecoverPasswordResultComponent } from './recover-password-result.component';

/** Has the club send a member the way back into their account, to the e-mail address it knows. */
@Component({
  selector: 'app-recover-password',
  imports: [DialogComponent, ReactiveFormsModule, TidyTextDirective, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close({})">
      <p class="quiet">{{ texts + 'DESCRIPTION' | translate }}</p>
      <p class="quiet">{{ texts + 'THANKS' | translate }}</p>
      <form id="recovery" [formGroup]="form" (ngSubmit)="goToSend()">
        <label class="field">
          <span>{{ texts + 'DOCUMENT' | translate }}</span>
          <input
            id="document-id"
            formControlName="documentId"
            [corvennaTidy]="trimmed"
            autocomplete="username"
            autocapitalize="characters"
            enterkeyhint="send"
            spellcheck="false"
          />
        </label>
      </form>
      <button actions class="button" id="send" form="recovery">
        {{ texts + 'SEND' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class RecoverPasswordComponent extends ModalBase<object> {
  private readonly api = inject(ApiService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly generalError = inject(GeneralErrorService);

  protected readonly texts = 'LOGIN_PAGE.RECOVER_PASSWORD.';
  protected readonly trimmed = trimmed;
  protected readonly form = inject(NonNullableFormBuilder).group({
    documentId: ['', documentIdRules],
  });

  protected goToSend(): void {
    // The emptiness check stands before the validity check, so pressing the button on an untouched
    // form does nothing, whereas an entry that breaks the rules is answered with the "invalid"
    // result.
    const { documentId } = this.form.getRawValue();
    if (!documentId) return;
    if (this.form.invalid) return this.endWith({ isSent: false });

    // Handed over as a function, because askByDocument settles which spelling of the document goes
    // into the request.
    const send = (documento: string) =>
      this.api.recoverPassword({ documento }).pipe(
        tap((answer) => {
          // The request itself may succeed with another answer than 'OK'. Throwing inside tap
          // turns that into an error of the stream, so the success dialog can't follow from it.
          if (answer !== 'OK') throw new Error('The club has sent no e-mail');
        }),
      );
    this.loading.during(askByDocument(documentId, send, (error) => !isPassing(error))).subscribe({
      next: () => this.endWith({ isSent: true }),
      // This dialog stays open here, unlike in the other two endings, so the entry is still there
      // for another try.
      error: () => this.generalError.show(),
    });
  }

  /**
   * Replaces this dialog by the result. The flag goes in as the input isSent of the result
   * component, so its name has to match that input.
   */
  private endWith(parameters: { readonly isSent: boolean }): void {
    // First, so that the focus finds its way back to the page in the end.
    this.close({});
    this.modals.show('internalWhite', {
      childComponent: RecoverPasswordResultComponent,
      parameters,
    });
  }
}
