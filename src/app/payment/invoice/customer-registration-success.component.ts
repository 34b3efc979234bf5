import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';

@Component({
  selector: 'app-customer-registration-success',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-check-blue-circle" />
    <h3>{{ 'MODAL_INVOICE.TEXTS.TEXT_6' | translate }}</h3>
    <p>
      {{ 'MODAL_INVOICE.TEXTS.TEXT_7' | translate }} <strong>{{ email() }}</strong>
    </p>
    <p class="quiet">{{ 'MODAL_INVOICE.TEXTS.TEXT_8' | translate }}</p>
    <button type="button" class="button" (click)="okEventEmitter.emit()">
      {{ 'MODAL_INVOICE.BUTTONS.BUTTON_2' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
    }

    corvenna-icon {
      inline-size: 48px;
      block-size: 48px;
      color: var(--sea);
    }
  `,
})
export class CustomerRegistrationSuccessComponent {
  readonly email = input.required<string>();
  readonly okEventEmitter = output<void>();
}
