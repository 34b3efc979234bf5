import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { api, CommunicationService } from '../../core/http/communication.service';

interface AmazonPayRequest {
  readonly localizador: string;
  /** Euros. */
  readonly amount: number;
  /** Sales channel; the card service has its own. */
  readonly sistema: 'XMLA2' | 'XMLI2' | 'QUAYA' | 'QUAYI';
}

/** Amazon's own script, which puts itself there on a page that loads it. */
declare const amazon: {
  readonly Pay: { renderButton(selector: string, settings: object): void };
};

@Service()
export class AmazonPayService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  getAmazonPayConfig(): Observable<{ readonly enabled?: boolean }> {
    return this.communication.get(api`amazon-pay-config`);
  }

  /** Gives the page on which to pay. */
  getPayload({ localizador, amount, sistema }: AmazonPayRequest): Observable<{
    readonly url?: string;
  }> {
    return this.communication.get(api`amazonpay/url/build`, { localizador, amount, sistema });
  }

  /** Asks the page on which a payment has ended: "OK" means that the booking is paid and confirmed. */
  confirmReservation(completionAddress: string): Observable<string> {
    return this.communication.get(completionAddress, undefined, 'text');
  }

  /** Draws Amazon's own button into the element with this identifier. */
  amazonPay(element: string, payloadJSON: string, signature: string): void {
    amazon.Pay.renderButton(`#${element}`, {
      ...this.configuration.get('amazonPay'),
      ledgerCurrency: 'EUR',
      checkoutLanguage: 'es_ES',
      productType: 'PayOnly',
      placement: 'Checkout',
      buttonColor: 'Gold',
      createCheckoutSessionConfig: {
        payloadJSON,
        signature,
        algorithm: 'AMZN-PAY-RSASSA-PSS-V2',
      },
    });
  }
}
