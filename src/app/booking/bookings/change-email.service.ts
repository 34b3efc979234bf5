import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { bookingEmail } from '../../core/validators/email-rules';

@Service()
export class ChangeEmailService {
  private readonly communication = inject(CommunicationService);

  /** Writes another address into a booking, and sends the confirmation there. */
  getChangeEmail(email: string, localizador: string): Observable<unknown> {
    const address = api`emailreserva?email=${bookingEmail(email)}&localizador=${localizador}`;
    // The body says nothing, and neither does the answer: it may be a bare word.
    return this.communication.post(address, 'text', 'text');
  }
}
