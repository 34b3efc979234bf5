import { Component, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map, type Observable, of } from 'rxjs';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { SavedVehicle } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { optional } from '../../../core/utilities/streams';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** The vehicles that the club keeps for a member, one tap away from the form. */
@Component({
  selector: 'app-saved-vehicles',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (vehicles()?.length) {
      <button type="button" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
        <corvenna-icon name="corvenna-car" />
        <span>{{ 'VEHICLE.CAR_SECTION.AUTOCOMPLETE' | translate }}</span>
        <corvenna-icon name="corvenna-more" [class.open]="isOpen()" />
      </button>
      @if (isOpen()) {
        <div class="list">
          @for (vehicle of vehicles(); track $index) {
            <button type="button" class="pill" (click)="choose(vehicle)">
              {{ vehicle.brand }} {{ vehicle.registration_number }}
            </button>
          }
        </div>
      }
    }
  `,
  styleUrl: './saved-vehicles.component.scss',
})
export class SavedVehiclesComponent {
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly club = inject(SavedDataService);

  readonly chosen = output<SavedVehicle>();

  protected readonly isOpen = signal(true);
  protected readonly vehicles = toSignal(this.offered());

  protected choose(vehicle: SavedVehicle): void {
    this.isOpen.set(false);
    this.chosen.emit(vehicle);
  }

  /** The one that the search was made with, else all of its kind. */
  private offered(): Observable<readonly SavedVehicle[]> {
    const searched = this.searches.getAutocompleteVehicle();
    if (searched) return of([searched.data]);
    if (!this.members.isLogged) return of([]);
    const { vehiculo } = this.searches.nextTripPlanningActual;
    return this.club.loadVehicles().pipe(
      map((items) => items.map(({ data }) => data)),
      map((vehicles) => vehicles.filter(({ vehicle_type }) => vehicle_type === vehiculo)),
      optional('saved vehicles'),
    );
  }
}
