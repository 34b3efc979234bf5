/*
 * Draws the given cards as a list of radio buttons and holds no choice of its own. A click emits
 * the card's vehicle, and the mark moves once the parent hands that vehicle back as `chosen`. The
 * template asks `standsFor` about each card to find the one to mark.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { SearchVehicle } from '../../booking/search/new-booking-search.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { VehicleCard } from './vehicle-card';

/** Vehicles to choose from, with the chosen one marked. */
@Component({
  selector: 'app-vehicle-cards',
  imports: [IconComponent, TranslatePipe],
  template: `
    @for (card of cards(); track card.vehicle.saved?.dataId ?? card.vehicle.kind) {
      @let isChosen = standsFor(card.vehicle, chosen());
      <button
        type="button"
        role="radio"
        class="row"
        [attr.id]="card.vehicle.saved?.dataId"
        [class.chosen]="isChosen"
        [attr.aria-checked]="isChosen"
        [disabled]="card.isRefused"
        (click)="choose.emit(card.vehicle)"
      >
        <corvenna-icon [name]="card.icon" />
        <span class="grow">
          <strong>{{ card.title | translate }}</strong>
          <span class="quiet small">{{ card.registration }}</span>
          @if (card.isRefused) {
            <span class="small">{{ 'VEHICLE.NOT_OFFERED' | translate }}</span>
          }
        </span>
        @if (isChosen) {
          <corvenna-icon name="corvenna-checkmark-circle" />
        }
      </button>
    }
  `,
  styles: `
    .grow > * {
      display: block;
    }

    strong {
      font-weight: 620;
    }

    .row:disabled {
      color: var(--ink-2);
      cursor: default;

      > corvenna-icon {
        color: var(--line-strong);
      }
    }
  `,
  host: { class: 'card' },
})
export class VehicleCardsComponent {
  /**
   * The list is tracked by the saved vehicle's `dataId`, or else by the kind, so those keys have
   * to differ within one list.
   */
  readonly cards = input.required<readonly VehicleCard[]>();
  readonly chosen = input.required<SearchVehicle>();
  /**
   * A refused card is a disabled button, so a click on it emits nothing.
   */
  readonly choose = output<SearchVehicle>();

  /** A saved vehicle is marked as what it is; among the kinds, it is one of its kind. */
  protected standsFor({ kind, saved }: SearchVehicle, chosen: SearchVehicle): boolean {
    // Two saved cars share a kind, so only `dataId` tells them apart. A card without `saved` looks
    // at the kind alone and is marked for a chosen saved vehicle of that kind too.
    return saved ? saved.dataId === chosen.saved?.dataId : kind === chosen.kind;
  }
}
