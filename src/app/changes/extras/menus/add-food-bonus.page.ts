import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isMeal } from '../../../booking/codes/extra-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { isSameExtra } from '../../../booking/extras/extra-units.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { euros } from '../../../booking/reservation/reservation-totals';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { ExtraCardComponent } from '../../../booking-view/extras/extra-card.component';
import { LegHeadingComponent } from '../../../booking-view/extras/leg-heading.component';
import { NoExtrasComponent } from '../../../booking-view/extras/no-extras.component';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { LegOffersService } from '../leg-offers.service';

const mostUnits = 99;

/** More menus on board for a stored booking, on each leg. Those that are booked can be exchanged. */
@Component({
  selector: 'app-add-food-bonus',
  imports: [
    ChangePageComponent,
    CounterComponent,
    ExtraCardComponent,
    LegHeadingComponent,
    NoExtrasComponent,
    TranslatePipe,
  ],
  template: `
    <app-change-page
      [heading]="'ADD_FOOD.TITLE' | translate"
      [price]="price()"
      [isReady]="price() > 0"
      [change]="change"
      (paymentLeft)="added.set(none)"
    >
      <h2 class="question">{{ 'EDIT_FOOD.TEXT1' | translate }}</h2>
      @for (leg of legs(); track leg.key) {
        <corvenna-leg-heading [leg]="leg.key" />
        @for (menu of leg.menus; track menu) {
          @let units = count(menu, leg.key);
          <section class="card" [class.chosen]="units > 0">
            <corvenna-extra-card [heading]="menu.descripcion" [price]="menu.precio">
              <app-counter
                [name]="menu.descripcion"
                [lessId]="leg.prefix + 'less' + leg.offered.indexOf(menu)"
                [moreId]="leg.prefix + 'more' + leg.offered.indexOf(menu)"
                [value]="units"
                [canRemove]="units > 0"
                [canAdd]="units < mostUnits"
                (added)="add(menu, 1)"
                (removed)="add(menu, -1)"
              />
            </corvenna-extra-card>
          </section>
        }
      } @empty {
        <app-no-extras [offer]="offers" icon="corvenna-meal" />
      }
    </app-change-page>
  `,
  styles: `
    section {
      padding: 14px 16px;
    }

    .chosen {
      outline: 2px solid var(--sea);
      outline-offset: -2px;
    }
  `,
})
export class AddFoodBonusPage {
  private readonly reservations = inject(ReservationPersService);
  private readonly booked = this.reservations.reservationTripActual;

  protected readonly mostUnits = mostUnits;
  protected readonly offers = inject(LegOffersService).follow(4);
  protected readonly legs = computed(() => {
    if (!this.offers.hasValue()) return [];
    const { ida, vuelta } = this.offers.value();
    return [
      { key: 'ida', prefix: '', offered: ida, menus: ida.filter(isMeal) },
      { key: 'vuelta', prefix: 'return-', offered: vuelta, menus: vuelta.filter(isMeal) },
    ].filter(({ menus }) => menus.length > 0) as readonly MenusOfLeg[];
  });

  protected readonly none: ReadonlyMap<AdditionalService, number> = new Map();
  /** Units more than are booked, or less. Each leg has menus of its own. */
  protected readonly added = signal(this.none);
  protected readonly price = computed(() => {
    const prices = [...this.added()].map(([{ precio }, units]) => precio * units);
    return euros(prices.reduce((sum, price) => sum + price, 0));
  });

  protected readonly change = () => {
    for (const { key, menus } of this.legs()) {
      for (const menu of menus) {
        const added = this.added().get(menu) ?? 0;
        for (let unit = 0; unit < Math.abs(added); unit++) {
          if (added > 0) this.reservations.setAddAdditionalServiceChange(menu, key);
          else this.reservations.setRemoveAdditionalServiceChange(menu, key);
        }
      }
    }
  };

  protected count(menu: AdditionalService, leg: TripLeg): number {
    const { additionalService } = this.booked[leg].extra;
    const booked = additionalService.filter((unit) => isSameExtra(unit, menu)).length;
    return booked + (this.added().get(menu) ?? 0);
  }

  protected add(menu: AdditionalService, units: number): void {
    this.added.update((added) => new Map(added).set(menu, (added.get(menu) ?? 0) + units));
  }
}

interface MenusOfLeg {
  readonly key: TripLeg;
  /** Of the ids of its buttons. */
  readonly prefix: string;
  readonly offered: readonly AdditionalService[];
  readonly menus: readonly AdditionalService[];
}
