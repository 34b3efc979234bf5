import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { ChangeMenuPage } from './change-menu-page';
import { ChangeMenuComponent } from './change-menu.component';
import { OptionCardComponent } from './option-card.component';

const cards = [
  { icon: 'corvenna-email', id: 'data-contact', route: '/data-contact' },
  { icon: 'corvenna-boat', id: 'change-my-trip', route: '/change-my-trip' },
  { icon: 'corvenna-passenger', id: 'change-data-passengers', route: '/change-data-passenger' },
  { icon: 'corvenna-pet', id: 'manage-pets', route: '/manage-pets' },
  { icon: 'corvenna-car', id: 'manage-vehicle', route: '/manage-vehicle' },
  { icon: 'corvenna-card', id: 'extras-services', route: '/edit-extra-services' },
] as const;

/** What can be changed of a stored booking, which the stores hold. */
@Component({
  selector: 'app-change-reservation',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu heading="CHANGE_RESERVATION.HEADER" (left)="close()">
      @for (card of cards; track card.id) {
        <app-option-card
          [icon]="card.icon"
          [title]="'CHANGE_RESERVATION.TITLES.TITLE_' + ($index + 1) | translate"
          [subtitle]="'CHANGE_RESERVATION.SUBTITLES.SUBTITLE_' + ($index + 1) | translate"
          [id]="card.id"
          (click)="open(card.route)"
        />
      }
    </app-change-menu>
  `,
})
export class ChangeReservationPage extends ChangeMenuPage {
  private readonly bookings = inject(NavigateReserDataService);

  protected readonly cards = cards;

  protected override close(): void {
    this.bookings.returnToBooking();
  }
}
