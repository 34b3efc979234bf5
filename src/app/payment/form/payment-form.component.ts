import { Component, computed, inject, input, model, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { DeviceService } from '../../core/device/device.service';
import { GoogleWallet } from '../../core/device/google-wallet';
import { currentLanguage } from '../../core/language/current-language';
import { CompanySiteService } from '../../core/links/company-site.service';
import { optional } from '../../core/utilities/streams';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AmazonPayService } from '../amazon/amazon-pay.service';
import { paymentMarks } from './payment-marks';

let forms = 0;

/**
 * How to pay, the conditions and the button that starts it, for a new booking and for a change. What
 * else is asked for comes between:
 *
 *     <corvenna-payment-form [(method)]="method" [(isAccepted)]="isAccepted" (continuePaying)="pay($event)">
 *       <app-fuel-contribution />
 *     </corvenna-payment-form>
 */
@Component({
  selector: 'corvenna-payment-form',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './payment-form.component.html',
  styleUrl: './payment-form.component.scss',
})
export class PaymentFormComponent {
  private readonly device = inject(DeviceService);
  private readonly browser = inject(BrowserService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly site = inject(CompanySiteService);
  private readonly translate = inject(TranslateService);

  readonly method = model<PaymentMethodCode>();
  readonly isAccepted = model(false);
  /** Methods that aren't offered here. */
  readonly excluded = input<readonly PaymentMethodCode[]>([]);
  /** The trip is one of the partner operator's, who has conditions of its own. */
  readonly isVeldrun = input(false);
  /** Something else is still missing or under way. */
  readonly isBlocked = input(false);
  /** Key of what its button says. */
  readonly action = input('CHECKOUT.PAYMENT.BUTTONS.BUTTON_1');
  /** What went wrong with the last try. */
  readonly error = input('');
  readonly continuePaying = output<PaymentMethodCode>();

  private readonly hasGooglePay =
    this.device.isAndroid && inject(GoogleWallet, { optional: true }) !== null;

  /** Pages stay alive under others: each has names of its own. */
  protected readonly name = `payment-${++forms}`;
  private readonly hasAmazonPay = signal(false);

  protected readonly methods = computed(() => {
    const { creditCard, paypal, applePay, googlePay, amazonPay } = PaymentMethodCode;
    const offered = [
      creditCard,
      paypal,
      ...(this.device.isIOS ? [applePay] : []),
      ...(this.hasGooglePay ? [googlePay] : []),
      ...(this.hasAmazonPay() && !this.isVeldrun() ? [amazonPay] : []),
    ];
    return offered
      .filter((code) => !this.excluded().includes(code))
      .map((code) => ({ code, mark: paymentMarks[code] }));
  });

  constructor() {
    inject(AmazonPayService)
      .getAmazonPayConfig()
      .pipe(optional('Amazon Pay'), takeUntilDestroyed())
      .subscribe((config) => this.hasAmazonPay.set(config.enabled === true));
  }

  /** Over the app, which a link would leave. */
  protected open(click: Event): void {
    click.preventDefault();
    this.browser.open((click.target as HTMLAnchorElement).href);
  }

  protected pageOf(kind: 'terms' | 'politics'): string {
    if (this.isVeldrun() && kind === 'terms') {
      const { es, en } = this.configuration.get('veldrunLegalNotice');
      return currentLanguage(this.translate) === 'es' ? es : en;
    }
    const page = kind === 'terms' ? 'condiciones-de-uso' : 'privacidad-newsletter';
    return this.site.pageOf(page);
  }
}
