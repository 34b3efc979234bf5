import { inject, Service } from '@angular/core';
import { map, type Observable, of, switchMap } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import type { PaymentMethodKind } from '../../core/quayline/payment-method';
import { PaymentsService } from '../../core/quayline/payments.service';

/** "left" when the member closes the page before it has come to an end. */
export type RegistrationEnd = 'registered' | 'failed' | 'left';

/** Lets a member enter a bank card or an account on a page of the payment service: the app never sees it. */
@Service()
export class RegistrationService {
  private readonly payments = inject(PaymentsService);
  private readonly browser = inject(BrowserService);
  private readonly configuration = inject(AppConfigurationService);

  register(kind: PaymentMethodKind): Observable<RegistrationEnd> {
    return this.payments.createCardPaymentMethod(kind).pipe(
      map((address) => this.securePage(address)),
      switchMap((address) =>
        this.browser.visit(address, ({ url }) => (isReturnPage(url) ? url : undefined)),
      ),
      switchMap((returnPage) =>
        returnPage
          ? this.payments
              .getAddNewPaymentMethod(returnPage)
              .pipe(map((answer) => (answer === 'ERROR' ? 'failed' : 'registered')))
          : of('left' as const),
      ),
    );
  }

  /** Nobody else may read what is typed there. The sandbox has no such security, on this machine. */
  private securePage(address: string): string {
    const page = new URL(address);
    const server = new URL(this.configuration.get('apiDomain'), document.baseURI);
    if (page.protocol !== 'https:' && page.origin !== server.origin) {
      throw new Error('The page for a new payment method is not secure');
    }
    return page.href;
  }
}

/** By its path: other pages may hold its address in their query. */
const isReturnPage = (url: string) => /^[^?#]*\/quaylinepayment\/return\b/.test(url);
