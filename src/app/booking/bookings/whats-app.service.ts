import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';

@Service()
export class WhatsAppService {
  private readonly communication = inject(CommunicationService);

  /** Sends the notices of a booking to a phone: calling code and number, all digits. */
  getWhatsAppNotiRest(phone: string, locator: string): Observable<string> {
    return this.communication.get(api`whatsapp/${phone}/${locator}/appbooking`, undefined, 'text');
  }
}
