import { inject, Service } from '@angular/core';
import { Observable } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { api, CommunicationService } from './communication.service';
import { whole } from './whole-answer';

interface StopoverQuery {
  /** Port codes. */
  readonly origen: string;
  readonly destino: string;
  /** "DD/MM/YYYY" */
  readonly fecha: string;
  /** "HHmm" */
  readonly hora: string;
}

/** The one stop of a crossing. Names come in any letter case. */
export interface StopoverDetails {
  readonly origenPuerto: string;
  readonly origenHora: string;
  readonly duracioOrigenIntermedio: string;
  readonly intermedioLlegada: string;
  readonly intermedioLlegadaPuerto: string;
  readonly duracionIntermedio: string;
  readonly intermedioHoraSalida: string;
  readonly intermedioPuertoSalida: string;
  readonly duracioIntermedioLlegada: string;
  /** "mismo barco" when the same ship sails on. */
  readonly cambioBuque: string;
  readonly buqueFerry: string;
  readonly destinoHora: string;
  readonly destinoPuerto: string;
}

/** How travellers may add to cleaner fuel. */
export interface GnlConfig {
  /** Ships that sail on it. */
  readonly buquesGNL: readonly string[];
  /** Amounts to choose from, in euros. */
  readonly cantidadesGNL: readonly number[];
  readonly showFixedOptions: boolean;
  readonly showFreeOption: boolean;
  readonly gnlLinkES: string;
  readonly gnlLinkEN: string;
  readonly gnlLinkCA: string;
  readonly gnlLinkFR: string;
  readonly gnlLinkIT: string;
}

/** Where a member may sign in by biometrics. */
export interface LoginConfig {
  readonly enabledBiometricLoginIos: boolean;
  readonly enabledBiometricLoginAndroid: boolean;
}

export interface InvoiceRequest {
  /** The customer's tax number. */
  readonly id: string;
  readonly code: string;
  readonly locator: string;
}

/** Calls of the booking API that belong to no other service, and addresses that several pages need. */
@Service()
export class ApiService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  get apiDomain(): string {
    return this.configuration.get('apiDomain');
  }

  get corvennaApiDomain(): string {
    return this.configuration.get('corvennaApiDomain');
  }

  /** The club's page, to follow `corvennaApiDomain` and the language. */
  get discoverCorvenna(): string {
    return this.configuration.get('corvennaClub');
  }

  getLoginConfig(): Observable<LoginConfig> {
    return this.communication.get(api`login-config`);
  }

  /** "OK", or a word for what is wrong, such as "PHONE_EXIST". */
  singUp(request: object): Observable<string> {
    return this.communication.post(api`altaclub`, request, 'text');
  }

  /** "OK" when the message with the new password is on its way. */
  recoverPassword(query: { readonly documento: string }): Observable<string> {
    return this.communication.get(api`olvidopassword`, query);
  }

  /** Nothing for a crossing without a stop. */
  stopOvers({ origen, destino, fecha, hora }: StopoverQuery): Observable<StopoverDetails | null> {
    const query = { origen, destino, fecha, hora };
    return this.communication.get(api`escalas`, query, 'json or nothing');
  }

  showInsurance(): Observable<boolean> {
    return this.communication.get(api`serviciosAdicionales/show-insurance`);
  }

  getGnlConfig(): Observable<GnlConfig> {
    return this.communication
      .get<GnlConfig>(api`serviciosAdicionales/gnl-config`)
      .pipe(whole('gnl-config', ['buquesGNL', 'cantidadesGNL']));
  }

  invoiceSubmit(request: InvoiceRequest): Observable<{ readonly result: string }> {
    return this.communication.post(api`invoice/request`, request);
  }
}
