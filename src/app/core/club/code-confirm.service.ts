import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { catchError, map, type Observable, of } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { currentLanguage } from '../language/current-language';
import { UserDataPersService } from '../member/user-data-pers.service';
import { fullPhoneNumber } from '../reference/phone-prefixes';

/** What a code is for. In the points shop it is the number of the product. */
export const OtpReference = {
  personalData: 'DATOS',
  transfer: 'TRANFER',
  updatePhone: 'UPDATE-PHONE',
} as const;

/** "KO" refuses a code. Which status goes with it is for the company to tell: any may come. */
interface CodeCheck {
  readonly result?: string;
  readonly error?: unknown;
}

/** Sends the signed-in member a one-time code, and checks what they have typed. */
@Service()
export class CodeConfirmService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);
  private readonly users = inject(UserDataPersService);

  /** Whether codes go by SMS, not by e-mail. */
  getOtpConfig(): Observable<{ readonly smsOtpEnabled?: boolean }> {
    return this.communication.get(api`otp-config`);
  }

  /** The phone that codes go to, in full; empty where they go by e-mail. */
  getCodePhone(): Observable<string> {
    const { prefijoTelefono, telefono } = this.users.userData.userData;
    return this.getOtpConfig().pipe(
      map(({ smsOtpEnabled }) => (smsOtpEnabled ? fullPhoneNumber(prefijoTelefono, telefono) : '')),
    );
  }

  /** Sends it by e-mail. */
  getNewCode(reference: string): Observable<unknown> {
    const request = { ...this.request(reference), increment: '300' };
    return this.communication.post(api`verify-code-request`, request, 'json or nothing');
  }

  /** Sends it by SMS. With the hash an Android phone hands the message to the app. */
  sendCodeVerifyPhone(phone: string, reference: string, hashCode?: string): Observable<unknown> {
    const request = { phone, ...this.request(reference), increment: 300, hashCode };
    return this.communication.post(api`verify-sms-request`, request, 'text');
  }

  /** False for a wrong code. */
  checkCodeTipped(code: string, reference: string): Observable<boolean> {
    const { email } = this.request(reference);
    return this.communication
      .post<CodeCheck | null>(api`verify-code`, { code, email, reference }, 'json or nothing')
      .pipe(
        catchError((error: unknown) => {
          const answer = error instanceof HttpErrorResponse && (error.error as CodeCheck | null);
          if (answer && answer.result === 'KO') return of(answer);
          throw error;
        }),
        map((answer) => answer !== null && answer.result !== 'KO' && !answer.error),
      );
  }

  private request(reference: string) {
    const { userData, userLoginClub } = this.users.userData;
    return {
      email: userData.email,
      username: userLoginClub?.user ?? userData.numDoc,
      reference,
      langId: currentLanguage(this.translate),
    };
  }
}
