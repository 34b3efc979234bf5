import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { PortCode } from '../../booking/codes/port-codes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ChangeMenuPage } from '../hub/change-menu-page';
import { ChangeMenuComponent } from '../hub/change-menu.component';
import { OptionCardComponent } from '../hub/option-card.component';
import { PortAlternativesService } from './port-alternatives.service';

const texts = 'CHANGE_MY_TRIP.';

/** How the crossing of a stored booking can change. */
@Component({
  selector: 'app-change-my-trip',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu
      [heading]="texts + 'TITLE'"
      [noticeStart]="texts + 'PROMO_1'"
      [notice]="texts + 'PROMO_2'"
      (left)="close()"
    >
      @if (!isPalNadorTravel()) {
        <app-option-card
          icon="corvenna-calendar"
          [title]="texts + 'CARDS.TITLE_1' | translate"
          [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
          [id]="'change-date'"
          (click)="goTo('dates')"
        />
      }
      <app-option-card
        icon="corvenna-clock"
        [title]="texts + 'CARDS.TITLE_2' | translate"
        [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
        [id]="'change-hour'"
        (click)="goTo('hour')"
      />
      @if (hasOtherPorts()) {
        <app-option-card
          icon="corvenna-location"
          [title]="texts + 'CARDS.TITLE_6' | translate"
          [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
          [id]="'change-route'"
          (click)="goTo('route')"
        />
      }
    </app-change-menu>
  `,
})
export class ChangeMyTripPage extends ChangeMenuPage {
  private readonly search = inject(NextTripPersService).planning;

  protected readonly texts = texts;

  protected readonly isPalNadorTravel = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search();
    const ends: readonly string[] = [codigoOrigen, codigoDestino];
    return ends.includes(PortCode.palma) && ends.includes(PortCode.nador);
  });
  protected readonly hasOtherPorts = toSignal(
    inject(PortAlternativesService)
      .load()
      .pipe(map(({ origins, destinations }) => origins.length > 1 || destinations.length > 1)),
  );

  protected goTo(kind: 'dates' | 'hour' | 'route'): void {
    this.changes.begin(kind);
    void this.navigation.navigateRoot(`/change-my-trip-${kind}`);
  }
}
