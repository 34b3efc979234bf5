/*
 * Puts a common header above the outlet in which the list, the selection and the page for adding a
 * method appear. It stays while the member moves between these child pages, so the visit is logged
 * once, when the frame is created, and not for each page.
 */
import { Component, inject } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { NavigationService } from '../shell/navigation.service';

/** The frame of the stored payment methods and of the way to a new one. */
@Component({
  selector: 'corvenna-payment-methods',
  imports: [HeaderComponent, InPlaceDirective, RouterOutlet, TranslatePipe],
  template: `
    <app-header
      [heading]="'ADD_METHOD_PAYMENT.YOUR_PAYMENT_PAY' | translate"
      [options]="options"
      (buttonPressed)="press($event)"
    />
    <router-outlet appInPlace />
  `,
})
export class PaymentMethodsComponent {
  private readonly navigation = inject(NavigationService);

  protected readonly options: HeaderOptions = { disabledBackNavigation: true };

  constructor() {
    inject(AnalyticsService).logChoosePaymentMethodQuayline();
  }

  /**
   * The header reports its buttons here, and going back is left to the navigation service. Other
   * buttons do nothing.
   */
  protected press(button: HeaderButton): void {
    if (button === HeaderButton.back) this.navigation.redirectToPreviusNavigation();
  }
}
