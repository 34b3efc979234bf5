import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraBlockComponent } from '../../../booking-view/extras/extra-block.component';
import { ExtraCardComponent } from '../../../booking-view/extras/extra-card.component';
import { PortCode } from '../../../booking/codes/port-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../../../booking/search/planning-request';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { type FareUpgrade, fareUpgrades } from './fare-upgrades';

/** Lets the chosen fares be exchanged for more flexible ones. */
@Component({
  selector: 'corvenna-flexibilities',
  imports: [ExtraBlockComponent, ExtraCardComponent, IconComponent, TranslatePipe],
  template: `
    @if (upgrades().length) {
      <corvenna-extra-block
        #block
        [caption]="texts + 'SUBTITLE' | translate"
        [heading]="texts + 'TITLE' | translate"
        [infoPack]="texts + 'MODAL_INFO'"
      >
        <p class="quiet">{{ texts + 'RESUME' | translate }}</p>
        @for (upgrade of upgrades(); track upgrade.ida.codFlexibilidad) {
          <corvenna-extra-card
            comesOnTop
            [heading]="texts + upgrade.ida.codFlexibilidad | translate"
            [price]="upgrade.price"
            [isAdded]="upgrade.ida.codFlexibilidad === added()"
            [addText]="texts + 'BUTTONS.BUTTON_1' | translate"
            (added)="choose(upgrade)"
            (deleted)="choose(undefined)"
          >
            <corvenna-icon name="corvenna-price-tag-euro-1" (click)="block.toggleInfo()" />
            <p class="small quiet">{{ texts + 'RESUME2' | translate }}</p>
          </corvenna-extra-card>
        }
      </corvenna-extra-block>
    }
  `,
  styles: `
    :host:empty {
      display: none;
    }
  `,
})
export class FlexibilitiesComponent {
  private readonly reservations = inject(ReservationPersService);
  private readonly reservation = this.reservations.reservation;

  protected readonly texts = 'IMPROVE_EXPERIENCE.FLEXIBILITIES.';
  /** Fares to Melilla are regulated, and a promotion code holds for the fare it was given for. */
  private readonly isForSale = this.isSoldFor(inject(NextTripPersService).nextTripPlanningActual);
  protected readonly upgrades = computed(() =>
    this.isForSale ? fareUpgrades(this.reservation()) : [],
  );
  protected readonly added = computed(() => this.reservation().ida.extra.rate?.codFlexibilidad);

  /** A leg that doesn't have the fare goes back to its chosen one. */
  protected choose(upgrade: FareUpgrade | undefined): void {
    this.reservations.setExtraFlexibility(upgrade?.ida, 'ida');
    this.reservations.setExtraFlexibility(upgrade?.vuelta, 'vuelta');
  }

  private isSoldFor({ codigoOrigen, codigoDestino, promoCode }: PlanningRequest): boolean {
    return (
      !this.reservations.getModifyinbReservation().isModification &&
      !promoCode &&
      ![codigoOrigen, codigoDestino].includes(PortCode.melilla)
    );
  }
}
