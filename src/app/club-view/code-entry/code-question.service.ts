import { inject, Service } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { CodeConfirmService, OtpReference } from '../../core/club/code-confirm.service';
import { LoadingService } from '../../core/messages/loading.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { CodeConfirmComponent } from './code-confirm.component';
import { VerificationCodeComponent } from './verification-code.component';

/** Asks the member for a one-time code. Gives whether they have entered the right one. */
@Service()
export class CodeQuestionService {
  private readonly codes = inject(CodeConfirmService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  /** Before a change or points are sent; see `OtpReference`. */
  confirm(reference: string): Observable<boolean> {
    return this.codePhone().pipe(
      switchMap((phone) =>
        this.modals.show('white', {
          childComponent: CodeConfirmComponent,
          parameters: { reference, phone },
          cssClass: 'modal-100',
        }),
      ),
    );
  }

  /** Before personal data are shown. */
  confirmMember(): Observable<boolean> {
    return this.codePhone().pipe(
      switchMap((phone) => this.verify(OtpReference.personalData, phone)),
    );
  }

  /** Whether a new number is the member's. */
  confirmPhone(phone: string): Observable<boolean> {
    return this.verify(OtpReference.updatePhone, phone);
  }

  private codePhone(): Observable<string> {
    return this.loading.during(this.codes.getCodePhone());
  }

  private verify(reference: string, phone: string): Observable<boolean> {
    return this.modals.show('white', {
      childComponent: VerificationCodeComponent,
      parameters: { reference, phone },
    });
  }
}
