import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';

/** Somebody who wants invoices: self-employed, or a company, which has no surname. */
export interface InvoiceCustomerRegistration {
  readonly nombre: string;
  readonly apellidos: string;
  readonly cifnif: string;
  readonly email: string;
  readonly codigoPostal: number;
  readonly direccion: string;
  /** Code of the country. */
  readonly pais: string;
  readonly poblacion: string;
  readonly prefijoTelefono: number;
  readonly telefono: number;
  readonly sistema: string;
}

@Service()
export class CustomerRegistrationService {
  private readonly communication = inject(CommunicationService);

  /** The customer's code comes by e-mail. Any answer but a failure means that it is on its way. */
  customerRegistration(customer: InvoiceCustomerRegistration): Observable<unknown> {
    return this.communication.post(api`altacliente`, customer, 'text');
  }
}
