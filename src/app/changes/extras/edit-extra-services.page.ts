import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PortCode } from '../../booking/codes/port-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ChangeMenuPage } from '../hub/change-menu-page';
import { ChangeMenuComponent } from '../hub/change-menu.component';
import { OptionCardComponent } from '../hub/option-card.component';
import { LegOffersService } from './leg-offers.service';

const cards = {
  menus: { id: 'add-food', icon: 'corvenna-meal', texts: 'CARD_2', route: '/add-food-bonus' },
  moreDays: {
    id: 'edit-parking',
    icon: 'corvenna-parking',
    texts: 'CARD_4',
    route: '/edit-parking',
  },
  parking: { id: 'add-parking', icon: 'corvenna-parking', texts: 'CARD_7', route: '/add-parking' },
} as const;

/** The extras that can be added to a stored booking, or extended. */
@Component({
  selector: 'app-edit-extra-services',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu heading="EDIT_EXTRAS.TITLE" (left)="close()">
      @for (card of offered(); track card.id) {
        <app-option-card
          [icon]="card.icon"
          [title]="'EDIT_EXTRAS.CARDS.' + card.texts + '.TITLE' | translate"
          [subtitle]="'EDIT_EXTRAS.CARDS.' + card.texts + '.DESCRIPTION' | translate"
          [id]="card.id"
          (click)="open(card.route)"
        />
      }
    </app-change-menu>
  `,
})
export class EditExtraServicesPage extends ChangeMenuPage {
  private readonly reservation = inject(ReservationPersService).reservation;

  protected readonly offered = computed(() => {
    const { originPort, extra } = this.reservation().ida;
    if (Number(extra.parking.numberDays) > 0) return [cards.menus, cards.moreDays];
    return originPort === PortCode.denia ? [cards.menus, cards.parking] : [cards.menus];
  });

  constructor() {
    super();
    // No card depends on the answer: whoever can't reach the company hears of it here already.
    inject(LegOffersService).ask().pipe(takeUntilDestroyed()).subscribe();
  }
}
