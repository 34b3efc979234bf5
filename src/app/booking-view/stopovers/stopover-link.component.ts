import { Component, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { Sailing } from '../../booking/planning/planning-day';
import { ApiService, type StopoverDetails } from '../../core/http/api.service';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { StopoversComponent } from './stopovers.component';

/** Leads to the stop of a crossing, as soon as it is known. */
@Component({
  selector: 'app-stopover-link',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (stops(); as stops) {
      <button type="button" (click)="stopovers(stops)">
        {{ 'ACCOMMODATION.HOUR_PRICE.SCALE' | translate }}
        <corvenna-icon name="corvenna-arrow-simple-down-blue" />
      </button>
    }
  `,
  styles: `
    /* Nothing moves when the link appears. */
    :host {
      display: block;
      min-block-size: 22px;
    }

    button {
      display: inline-flex;
      align-items: center;
      gap: 4px;
      min-block-size: 44px;
      margin-block: -8px -14px;
      padding: 0 8px;
      border: 0;
      background: none;
      color: var(--sea-700);
      font-weight: 650;
    }

    corvenna-icon {
      inline-size: 16px;
      block-size: 16px;
    }
  `,
})
export class StopoverLinkComponent implements OnInit {
  private readonly api = inject(ApiService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);

  readonly planning =
    input.required<
      Pick<Sailing, 'puertoOrigen' | 'puertoDestino' | 'fechaSalida' | 'horaSalida' | 'buque'>
    >();

  protected readonly stops = signal<StopoverDetails | null>(null);

  ngOnInit(): void {
    const { puertoOrigen, puertoDestino, fechaSalida, horaSalida } = this.planning();
    this.api
      .stopOvers({
        origen: puertoOrigen,
        destino: puertoDestino,
        fecha: fechaSalida,
        hora: horaSalida.replace(':', ''),
      })
      // The crossing can be booked without.
      .pipe(optional('the stop of a crossing'), takeUntilDestroyed(this.destroyRef))
      .subscribe((stops) => this.stops.set(stops));
  }

  protected stopovers(stops: StopoverDetails): void {
    this.modals.show('white', {
      childComponent: StopoversComponent,
      cssClass: 'modal-100',
      parameters: { stops, buque: this.planning().buque },
    });
  }
}
