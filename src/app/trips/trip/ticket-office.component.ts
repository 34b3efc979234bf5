import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { BenefitCode } from '../../booking/codes/benefit-codes';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Says where the boarding passes are that can't be had in the app, and why. */
@Component({
  selector: 'app-ticket-office',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-info" />
    <div>
      <p>{{ 'CONFIRMATION.PERSONAL_DATA_BTNS.TEXT_6' | translate }}</p>
      @if (hasDiscount()) {
        <p>{{ 'CONFIRMATION.PERSONAL_DATA_BTNS.TEXT_7' | translate }}</p>
      }
    </div>
  `,
  host: { class: 'notice small' },
})
export class TicketOfficeComponent {
  readonly booking = input.required<ConsultReservation>();

  protected readonly hasDiscount = computed(() => {
    const { codigoBonificacion } = this.booking().condiciones.bonificacion;
    return codigoBonificacion !== BenefitCode.noBenefits;
  });
}
