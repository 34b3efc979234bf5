import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { getPortDescription } from '../../booking/rules/port-names';
import { TripSummaryComponent } from '../trip-summary/trip-summary.component';

/** Heads the extras of one leg: a way back goes between the same ports as the way out. */
@Component({
  selector: 'corvenna-leg-heading',
  imports: [TranslatePipe, TripSummaryComponent],
  template: `
    @let isGoing = leg() === 'ida';
    <corvenna-booking-trip-summary
      [icon]="isGoing ? 'corvenna-boat-right' : 'corvenna-boat-left'"
      [level]="3"
      [orientation]="(isGoing ? 'COMMON.TEXTS.TEXT_1' : 'COMMON.TEXTS.TEXT_3') | translate"
      [from]="isGoing ? origin() : destination()"
      [to]="isGoing ? destination() : origin()"
    />
  `,
})
export class LegHeadingComponent {
  private readonly translate = inject(TranslateService);
  private readonly reservation = toSignal(inject(ReservationPersService).reservationTrip$, {
    requireSync: true,
  });

  readonly leg = input.required<TripLeg>();

  protected readonly origin = computed(() => this.nameOf(this.reservation().ida.originPort));
  protected readonly destination = computed(() =>
    this.nameOf(this.reservation().ida.destinationPort),
  );

  private nameOf(port: string): string {
    return getPortDescription(port, (key) => this.translate.instant(key));
  }
}
