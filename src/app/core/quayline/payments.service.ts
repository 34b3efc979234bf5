import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { readableRows, wholeRows } from '../http/whole-answer';
import { withNumbers } from '../http/with-numbers';
import { UserDataPersService } from '../member/user-data-pers.service';
import { cardNumberOf, type PaymentMethodKind, type QuaylinePaymentMethod } from './payment-method';
import type { UnpaidTrip } from './unpaid-trip';

/** What pays the signed-in member's boardings with the card service, and what could not be charged. */
@Service()
export class PaymentsService {
  private readonly communication = inject(CommunicationService);
  private readonly users = inject(UserDataPersService);

  getPaymentMethods(): Observable<readonly QuaylinePaymentMethod[]> {
    const { customerId } = this.users.userData;
    return this.communication
      .get<readonly QuaylinePaymentMethod[]>(
        api`quaylinepayment/payments/${customerId}`,
        undefined,
        'list',
      )
      .pipe(
        wholeRows('quaylinepayment/payments', ['quaylinePaymentId']),
        map((methods) =>
          methods.map((method) => ({ ...method, cardNumber: cardNumberOf(method.cardNumber) })),
        ),
      );
  }

  /** Gives the address of the page on which the member registers the new method. */
  createCardPaymentMethod(tipoPago: PaymentMethodKind): Observable<string> {
    const { customerId, userData } = this.users.userData;
    const request = {
      memberId: customerId,
      tipoPago,
      emailAddress: userData.email,
      phoneNumber: userData.telefono,
    };
    return this.communication.post(api`quaylinepayment/create`, request, 'text');
  }

  /** What came of a registration stands on the page that ended it, in whatever form: only "ERROR" is a failure. */
  getAddNewPaymentMethod(returnAddress: string): Observable<string> {
    return this.communication.get(returnAddress, undefined, 'page');
  }

  /** The cards that it pays for go with it. */
  removeCardPaymentMethod(paymentId: number): Observable<string> {
    return this.communication.delete(api`quaylinepayment/remove/${paymentId}`, undefined, 'text');
  }

  /** Null where the answer is empty: there may be none, or what was told of them is lost. */
  getUnPaid(): Observable<readonly UnpaidTrip[] | null> {
    const { customerId, userData } = this.users.userData;
    const path = api`quaylinepayment/error-payment-data/${userData.numDoc}/${customerId}`;
    const isReadable = ({ amount }: UnpaidTrip) => amount !== null;
    return this.communication
      .get<readonly UnpaidTrip[] | null>(path, undefined, 'list or nothing')
      .pipe(
        map((trips) => withNumbers(trips, /^amount$/)),
        map((trips) => trips && readableRows(path.path, trips, isReadable)),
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
