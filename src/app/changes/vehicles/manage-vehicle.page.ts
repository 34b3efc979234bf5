import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ChangeMenuPage } from '../hub/change-menu-page';
import { ChangeMenuComponent } from '../hub/change-menu.component';
import { OptionCardComponent } from '../hub/option-card.component';
import { offeredChanges } from './offered-changes';

const cards = [
  { number: 1, id: 'update-car-registration', icon: 'corvenna-car', change: 'registration' },
  { number: 2, id: 'update-car-change', icon: 'corvenna-update-arrow', change: 'change' },
  { number: 3, id: 'update-car-add', icon: 'corvenna-add-rounded', change: 'add' },
  { number: 4, id: 'update-car-trailer', icon: 'corvenna-trailer', change: 'trailer' },
] as const;

/** What can be changed about the vehicles of a stored booking. */
@Component({
  selector: 'app-manage-vehicle',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu
      heading="MANAGE_VEHICLES.TITLE"
      noticeStart="MANAGE_VEHICLES.BOTTOM_TEXT_BOLD"
      notice="MANAGE_VEHICLES.BOTTOM_TEXT"
      (left)="close()"
    >
      @for (card of cards(); track card.id) {
        <app-option-card
          [icon]="card.icon"
          [title]="'MANAGE_VEHICLES.CARD' + card.number | translate"
          [subtitle]="'MANAGE_VEHICLES.DESCRIPTION' + card.number | translate"
          [id]="card.id"
          (click)="openChange(card.id)"
        />
      }
    </app-change-menu>
  `,
})
export class ManageVehiclePage extends ChangeMenuPage {
  private readonly reservation = inject(ReservationPersService).reservation;

  protected readonly cards = computed(() => {
    const offered = offeredChanges(this.reservation());
    return cards.filter(({ change }) => offered[change]);
  });

  protected openChange(id: (typeof cards)[number]['id']): void {
    // The company is told of this change by a code of its own.
    if (id === 'update-car-change') this.changes.begin('vehicle');
    const route = id === 'update-car-trailer' ? 'update-car-add-trailer' : id;
    this.open(`/${route}`);
  }
}
