import { inject, Service } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { DevicePlatform } from '../../core/device/device-info';
import { DeviceService } from '../../core/device/device.service';
import { api, CommunicationService } from '../../core/http/communication.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import type {
  PaymentTransaction,
  PaymentTransactionRequest,
  PayMode,
  TransactionResultV2,
  TransactionResultV3,
} from './transaction';

/** What the hub calls each method. For a card it wants to be told that there is nothing to tell. */
const products: Partial<Record<PaymentMethodCode, string | null>> = {
  [PaymentMethodCode.creditCard]: null,
  [PaymentMethodCode.paypal]: '840',
  [PaymentMethodCode.applePay]: '302',
  [PaymentMethodCode.googlePay]: '320',
};

/** The payment hub: it opens a page on which to pay, and tells what came of it. */
@Service()
export class ConexflowService {
  private readonly communication = inject(CommunicationService);
  private readonly device = inject(DeviceService);
  private readonly members = inject(UserDataPersService);

  getPayMode(): Observable<string> {
    return this.communication.get(api`version/pay-mode`, { updatedVersion: '1' }, 'text');
  }

  createTransaction(request: PaymentTransactionRequest): Observable<PaymentTransaction> {
    const { type, merchantTransactionId, localizador, isQuayline = false } = request;
    const transactionAmount = cents(request.transactionAmount);
    const common = { transactionAmount, transactionOrigin: 'web' };
    if (type === 'V2') {
      return this.communication.post(api`paymenthub/create`, { merchantTransactionId, ...common });
    }
    if (type === 'V3') {
      const isUnmarked = isQuayline && !merchantTransactionId.includes('QUAYLINE');
      return this.communication.post(api`paymenthub/v3/create`, {
        merchantTransactionId: isUnmarked ? `QUAYLINE-${localizador}` : merchantTransactionId,
        ...common,
        localizador,
        platform: this.getPlatform(isQuayline),
        tipoPago: request.paymentMethodValue ? products[request.paymentMethodValue] : undefined,
        nif: request.nifUser,
        socio: this.members.isLogged,
        isVeldrun: request.isVeldrun,
      });
    }
    return throwError(() => 'No option available');
  }

  getTransactionResult(
    transactionId: string,
    mode: 'V2',
    isQuayline?: boolean,
  ): Observable<TransactionResultV2>;
  getTransactionResult(
    transactionId: string,
    mode: 'V3',
    isQuayline?: boolean,
  ): Observable<TransactionResultV3>;
  getTransactionResult(
    transactionId: string,
    mode: PayMode,
    isQuayline = false,
  ): Observable<unknown> {
    return this.communication.get(
      mode === 'V2'
        ? api`paymenthub/transactionresult/${transactionId}`
        : api`paymenthub/v3/transactionresult/${transactionId}/${this.getPlatform(isQuayline)}`,
    );
  }

  /** Payments of the card service have platforms of their own. */
  getPlatform(isQuayline: boolean): string {
    const platform = this.device.getPlatformByDefault();
    if (!isQuayline) return platform;
    return platform === DevicePlatform.android ? 'AndroidE' : 'iOSE';
  }
}

/** 12.345 euros are "1235". */
const cents = (euros: number) => String(Math.round(Number((euros * 100).toPrecision(12))));
