/*
 * Offers the kinds of payment method that are switched on, each as a link to the form with its
 * `kind` in the query. The flags come from storage as a signal, and the list of kinds follows
 * them. The links merge their query into the present one, so a `for` parameter in the address
 * survives the step to the form, where the way back reads it.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { StorageService } from '../../core/storage/storage.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { paymentKinds } from './payment-kinds';

/** Asks what the new payment method is. */
@Component({
  selector: 'corvenna-select-payment-method',
  imports: [IconComponent, IonContent, RouterLink, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'ADD_METHOD_PAY.SELECT_METHOD.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'ADD_METHOD_PAY.SELECT_METHOD.DESCRIPTION' | translate }}</p>
        <div class="card">
          @for (offered of kinds(); track offered.kind) {
            <a
              class="row"
              routerLink="../add/card"
              [queryParams]="{ kind: offered.kind }"
              queryParamsHandling="merge"
            >
              <corvenna-icon [name]="offered.icon" />
              <strong class="grow">{{ offered.text | translate }}</strong>
              <corvenna-icon name="corvenna-arrow-right" />
            </a>
          }
        </div>
      </div>
    </ion-content>
  `,
})
export class SelectPaymentMethodPage {
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  /**
   * Until the flags have come `flags()` is undefined and no kind is offered. A kind whose flag is
   * missing or false is left out too.
   */
  protected readonly kinds = computed(() =>
    paymentKinds.filter(({ flag }) => this.flags()?.[flag]),
  );
}
