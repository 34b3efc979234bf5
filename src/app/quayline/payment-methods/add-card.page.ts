/*
 * Registers a payment method as soon as the page is created and shows how that ended. The address
 * tells the kind, `RegistrationService` does the work, and its outcome goes into `state`, by which
 * the template chooses between loading, success and failure. If the member left the registration,
 * no outcome is shown and the page is left as by its button.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { loggable } from '../../core/errors/loggable';
import type { PaymentMethodKind } from '../../core/quayline/payment-method';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { NavigationService } from '../shell/navigation.service';
import { type RegistrationEnd, RegistrationService } from './registration.service';

/** Opens the payment service's page and tells what came of it. */
@Component({
  selector: 'corvenna-add-card',
  imports: [IconComponent, InPlaceDirective, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        @switch (state()) {
          @case ('registered') {
            <corvenna-icon class="ring large" name="corvenna-check-circle" />
            <h2 appInPlace>{{ 'ADD_CARDS.TITLE_SUCCESS' | translate }}</h2>
            <p class="quiet">{{ 'ADD_CARDS.YOUR_INFO_IS_SAVED' | translate }}</p>
          }
          @case ('failed') {
            <corvenna-icon class="ring large bad" name="corvenna-warning" />
            <h2 appInPlace>{{ 'ADD_CARDS.TITLE_ERROR' | translate }}</h2>
            <p class="quiet">{{ 'ADD_CARDS.ERROR_INFO' | translate }}</p>
          }
          @default {
            <h2>{{ 'ADD_CARDS.LOADING' | translate }}</h2>
          }
        }
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" class="button" (click)="navigation.leaveAddingPayment()">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </footer>
  `,
})
export class AddCardPage {
  protected readonly navigation = inject(NavigationService);
  /**
   * Undefined until an outcome is there, which the template's default case shows as loading.
   */
  protected readonly state = signal<RegistrationEnd | undefined>(undefined);

  /**
   * All of this has to stay in the constructor: `inject()` and `takeUntilDestroyed()` without an
   * argument need the injection context.
   */
  constructor() {
    // Read once. Only the exact text 'PAYPAL' gives that kind; 'paypal', another word or no
    // parameter at all gives 'CARD'.
    const { queryParamMap } = inject(ActivatedRoute).snapshot;
    const kind: PaymentMethodKind = queryParamMap.get('kind') === 'PAYPAL' ? 'PAYPAL' : 'CARD';
    inject(RegistrationService)
      .register(kind)
      .pipe(takeUntilDestroyed())
      .subscribe({
        next: (end) => {
          if (end === 'left') this.navigation.leaveAddingPayment();
          else this.state.set(end);
        },
        // A thrown error looks to the member like the outcome 'failed'; what happened is only told
        // in the console.
        error: (error: unknown) => {
          console.warn('No payment method was added', loggable(error));
          this.state.set('failed');
        },
      });
  }
}
