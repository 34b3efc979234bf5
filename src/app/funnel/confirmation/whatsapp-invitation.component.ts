import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { NotificationPhoneComponent } from '../../booking-view/whatsapp/notification-phone.component';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

@Component({
  selector: 'app-notification-whatsapp',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-ship-service-whatsapp" />
    <div>
      <h3>{{ texts + 'TEXT_1' | translate }}</h3>
      <p class="small quiet">{{ texts + 'TEXT_2' | translate }}</p>
    </div>
    <button type="button" class="button second" (click)="notificationPhone()">
      {{ texts + 'TEXT_BTN' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: 12px;
      padding: 16px;
    }

    corvenna-icon {
      color: var(--sea);
    }

    .button {
      grid-column: 1 / -1;
    }
  `,
  host: { class: 'card' },
})
export class WhatsappInvitationComponent {
  private readonly modals = inject(ModalService);

  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = 'CONFIRMATION.NOTIFICATION.';

  protected notificationPhone(): void {
    const { reserva, titular } = this.booking();
    this.modals.show('white', {
      childComponent: NotificationPhoneComponent,
      cssClass: 'modal-100',
      parameters: {
        localizador: reserva.localizadorReserva,
        prefix: titular.prefijoTelefonoPais,
        phone: titular.tlfMovil,
      },
    });
  }
}
