import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { catchError, map, type Observable, of, ReplaySubject, tap } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { currentLanguage } from '../language/current-language';
import { endsWithMember } from '../member/ends-with-member';
import { UserDataPersService } from '../member/user-data-pers.service';
import { fullPhoneNumber } from '../reference/phone-prefixes';

/** What a code is for. In the points shop it is the number of the product. */
export const OtpReference = {
  personalData: 'DATOS',
  transfer: 'TRANFER',
  updatePhone: 'UPDATE-PHONE',
} as const;

/** Milliseconds before another code can be asked for. */
export const CODE_PAUSE = 300_000;

/** The last one for each purpose, until it is accepted. */
interface SentCode {
  readonly reference: string;
  /** An e-mail address or a phone. */
  readonly receiver: string;
  readonly at: number;
  /** Whether it could be sent. */
  readonly answer$: Observable<unknown>;
}

/** "KO" refuses a code. To ask the company: with which status? Any will do. */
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
  private readonly sentCodes = endsWithMember<readonly SentCode[]>([]);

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

  /** One that was sent so short a time ago that the member may still be looking for it. */
  codeUnderWay(reference: string, phone: string): SentCode | undefined {
    const receiver = phone || this.request(reference).email;
    return this.sentCodes.value.find(
      (code) =>
        code.reference === reference &&
        code.receiver === receiver &&
        Date.now() < code.at + CODE_PAUSE,
    );
  }

  /** Sends it by e-mail. */
  getNewCode(reference: string): Observable<unknown> {
    const request = { ...this.request(reference), increment: '300' };
    return this.send(
      reference,
      request.email,
      this.communication.post(api`verify-code-request`, request, 'json or nothing'),
    );
  }

  /** Sends it by SMS. With the hash an Android phone hands the message to the app. */
  sendCodeVerifyPhone(phone: string, reference: string, hashCode?: string): Observable<unknown> {
    const request = { phone, ...this.request(reference), increment: 300, hashCode };
    return this.send(
      reference,
      phone,
      this.communication.post(api`verify-sms-request`, request, 'text'),
    );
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
        tap((isRight) => isRight && this.forget((code) => code.reference === reference)),
      );
  }

  /** To its end, also when nobody waits for it any more: the code may be on its way already. */
  private send(
    reference: string,
    receiver: string,
    request$: Observable<unknown>,
  ): Observable<unknown> {
    const answer$ = new ReplaySubject<unknown>(1);
    this.forget((one) => one.reference === reference);
    const code = { reference, receiver, at: Date.now(), answer$ };
    this.sentCodes.next([...this.sentCodes.value, code]);
    request$.pipe(tap({ error: () => this.forget((one) => one === code) })).subscribe(answer$);
    return answer$;
  }

  private forget(isOver: (code: SentCode) => boolean): void {
    this.sentCodes.next(this.sentCodes.value.filter((code) => !isOver(code)));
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
