import { inject, Service } from '@angular/core';
import { defer, map, type Observable, of, switchMap, tap } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { ApiService } from '../../core/http/api.service';
import { AuthService } from '../../core/login/auth.service';
import { EnrolmentChannel } from '../codes/booking-codes';
import { RegistrationStatus, type SignUpDetails, type SignUpRequest } from './sign-up';

interface PendingSignUp {
  readonly password: string;
  /** Code of the kind of document. */
  readonly docSelected: string;
  readonly numberDocument: string;
  readonly name: string;
  readonly email: string;
}

/** Takes new members into the club, and keeps what one page of the sign-up hands to the next. */
@Service()
export class SignUpService {
  private readonly api = inject(ApiService);
  private readonly auth = inject(AuthService);
  private readonly configuration = inject(AppConfigurationService);

  private user: PendingSignUp = {
    password: '',
    docSelected: '',
    numberDocument: '',
    name: '',
    email: '',
  };
  /** Whose sign-up was sent, as long as the club hasn't answered. */
  private unanswered = '';

  getPassword(): string {
    return this.user.password;
  }

  setPassword(password: string): void {
    this.user = { ...this.user, password };
  }

  getDocSelected(): string {
    return this.user.docSelected;
  }

  setDocSelected(docSelected: string): void {
    this.user = { ...this.user, docSelected };
  }

  getDocument(): string {
    return this.user.numberDocument;
  }

  setDocument(numberDocument: string): void {
    this.user = { ...this.user, numberDocument };
  }

  getName(): string {
    return this.user.name;
  }

  setName(name: string): void {
    this.user = { ...this.user, name };
  }

  getEmail(): string {
    return this.user.email;
  }

  setEmail(email: string): void {
    this.user = { ...this.user, email };
  }

  /** With the password and the document that were set before. See `RegistrationStatus`. */
  singUp(details: SignUpDetails): Observable<string> {
    const { agente, agentePassword } = this.configuration.get('SingUpData');
    const request: SignUpRequest = {
      nombre: details.name,
      apellido1: details.lastName1,
      apellido2: details.lastName2,
      tipoDoc: details.docSelected,
      numDoc: this.user.numberDocument,
      sexo: details.gender,
      fechaExpiracion: details.expiryDateDocument ?? '',
      fechaNacimiento: details.birthDate,
      coms: details.checkWhatsApp,
      email: details.email,
      password: this.user.password,
      municipioResidencia: details.municipality,
      nacionalidad: details.nationality,
      agente,
      agentePassword,
      enrolador: details.enrollerCode || EnrolmentChannel.appCorvenna,
      origen: details.origin,
      destino: details.destination,
      telefono: details.phoneNumber,
      prefijoTelefono: details.selectedCou,
      residencia: details.home,
    };
    return this.sendOnce(request);
  }

  /** Of an earlier try only the answer may have been lost: the club then refuses its own new member. */
  private sendOnce(request: SignUpRequest): Observable<string> {
    const { numDoc: user, password } = request;
    return defer(() => {
      const wasSent = this.unanswered === user;
      this.unanswered = user;
      return this.api.singUp(request).pipe(
        switchMap((answer) => {
          if (answer === RegistrationStatus.success || !wasSent) return of(answer);
          return this.auth
            .isMember({ user, password })
            .pipe(map((hasJoined) => (hasJoined ? RegistrationStatus.success : answer)));
        }),
        tap(() => (this.unanswered = '')),
      );
    });
  }
}
