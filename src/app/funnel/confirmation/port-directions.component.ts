import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { bookedLeg, datedLegs } from '../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { PortNamePipe } from '../../booking/ports/port-name.pipe';
import { PuertosService } from '../../booking/ports/puertos.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Leads to the port from which each leg departs. */
@Component({
  selector: 'app-how-come',
  imports: [IconComponent, PortNamePipe, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    @for (way of ways(); track way.title) {
      <button type="button" class="row" (click)="ports.openMap(way.port)">
        <corvenna-icon [name]="way.icon" />
        <span class="grow">
          <strong>{{ texts + way.title | translate }}</strong>
          <span> {{ texts + 'TEXT_4' | translate }} {{ way.port | portName }} </span>
          <span class="link">{{ texts + 'BTN_1' | translate }}</span>
        </span>
        <corvenna-icon name="corvenna-map" />
      </button>
    }
  `,
  styles: `
    h2 {
      padding: 16px 16px 4px;
    }

    .grow > * {
      display: block;
    }

    .link {
      color: var(--sea-700);
      font-weight: 650;
    }
  `,
  host: { class: 'card' },
})
export class PortDirectionsComponent {
  protected readonly ports = inject(PuertosService);

  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = 'CONFIRMATION.HOW_COME.';
  protected readonly ways = computed(() =>
    datedLegs(this.booking()).map((leg) => ({
      port: bookedLeg(this.booking(), leg).pasaje.ruta.origen,
      ...(leg === 'ida'
        ? { title: 'TEXT_2', icon: 'corvenna-boat-right' }
        : { title: 'TEXT_3', icon: 'corvenna-boat-left' }),
    })),
  );
}
