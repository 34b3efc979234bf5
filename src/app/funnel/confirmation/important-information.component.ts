import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { calculateAdvanceTime } from '../../booking/rules/port-times';
import { needsPassport } from '../../booking/rules/routes';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** When to be at the port, and with which papers. */
@Component({
  selector: 'app-important-information',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    <ul class="points">
      <li><corvenna-icon name="corvenna-clock" /> {{ advTime() }}</li>
      <li>
        <corvenna-icon name="corvenna-id" />
        {{ texts + 'TEXT_3' | translate }}
        {{ texts + (needsPassport() ? 'TEXT_3_2' : 'TEXT_3_1') | translate }}
      </li>
      <li><corvenna-icon name="corvenna-ship-service-qr" /> {{ texts + 'TEXT_4' | translate }}</li>
    </ul>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
      padding: 16px;
    }
  `,
  host: { class: 'card' },
})
export class ImportantInformationComponent {
  private readonly translate = inject(TranslateService);

  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = 'CONFIRMATION.INPORTANT_INFORMATION.';
  private readonly route = computed(() => this.booking().ida.pasajeIda.rutaIda);
  protected readonly advTime = computed(() => {
    const { origenIda, destinoIda } = this.route();
    const hasVehicle = this.booking().ida.vehiculosIda.vehiculoIda.numVehiculos > 0;
    return calculateAdvanceTime(origenIda, destinoIda, hasVehicle, (key) =>
      this.translate.instant(key),
    );
  });
  protected readonly needsPassport = computed(() =>
    needsPassport(this.route().origenIda, this.route().destinoIda),
  );
}
