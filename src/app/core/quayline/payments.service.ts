import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import type { UnpaidTrip } from './unpaid-trip';

/** What members pay for their trips with the card service. */
@Service()
export class PaymentsService {
  private readonly communication = inject(CommunicationService);
  private readonly members = inject(UserDataPersService);

  getUnPaid(): Observable<UnpaidTrip[]> {
    const { customerId, userData } = this.members.userData;
    return this.communication.get(
      api`quaylinepayment/error-payment-data/${userData.numDoc}/${customerId}`,
      undefined,
      'list',
    );
  }

  /** Until then the trip counts as unpaid: the card service hears of a payment from the app alone. */
  deleteErrPayment({ paymentResponseId, quaylinePayRegistryId }: UnpaidTrip): Observable<unknown> {
    const settled = { paymentId: paymentResponseId, paymentStatus: '9', quaylinePayRegistryId };
    return this.communication.post(
      api`quaylinepayment/update-error-payment`,
      settled,
      'json or nothing',
    );
  }
}
