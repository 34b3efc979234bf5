import { Component, computed, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { BenefitCode } from '../../booking/codes/benefit-codes';
import { ResidentCertificateComponent } from '../help/resident-certificate.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Discounts for which a resident shows the certificate of their town hall. */
const residentDiscounts = [...'RCDEFGSTVW469'];

/** Says where the boarding passes are that can't be had in the app, and why. */
@Component({
  selector: 'app-ticket-office',
  imports: [IconComponent, ResidentCertificateComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-info" />
    <div>
      <p>{{ texts + 'TEXT_6' | translate }}</p>
      @if (hasDiscount()) {
        <p>{{ texts + 'TEXT_7' | translate }}</p>
      }
      @if (needsCertificate()) {
        <button type="button" class="button text small" (click)="isOpen.set(true)">
          {{ texts + 'TEXT_8' | translate }}
        </button>
        <app-modal-is-error [isModalOpen]="isOpen()" (newItemEvent)="isOpen.set($event)" />
      }
    </div>
  `,
  host: { class: 'notice small' },
})
export class TicketOfficeComponent {
  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = 'CONFIRMATION.PERSONAL_DATA_BTNS.';
  protected readonly isOpen = signal(false);

  private readonly discount = computed(() => this.booking().condiciones.bonificacion);
  protected readonly hasDiscount = computed(
    () => this.discount().codigoBonificacion !== BenefitCode.noBenefits,
  );
  protected readonly needsCertificate = computed(() => {
    const { codigoBonificacion, codigoResidente } = this.discount();
    return codigoResidente !== '' && residentDiscounts.includes(codigoBonificacion);
  });
}
