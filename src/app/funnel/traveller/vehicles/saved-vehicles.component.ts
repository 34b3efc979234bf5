import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map, type Observable, of } from 'rxjs';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { SavedVehicle } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { optional } from '../../../core/utilities/streams';
import { FillListComponent } from '../../../ui-kit/fill-list/fill-list.component';

/** The vehicles that the club keeps for a member, one tap away from the form. */
@Component({
  selector: 'app-saved-vehicles',
  imports: [FillListComponent, TranslatePipe],
  template: `
    @if (vehicles().length) {
      <app-fill-list
        icon="corvenna-car"
        [heading]="'VEHICLE.CAR_SECTION.AUTOCOMPLETE' | translate"
        [entries]="names()"
        [isOpen]="true"
        (chosen)="chosen.emit(vehicles()[$event])"
      />
    }
  `,
  styles: `
    :host:empty {
      display: none;
    }
  `,
})
export class SavedVehiclesComponent {
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly club = inject(SavedDataService);

  readonly chosen = output<SavedVehicle>();

  protected readonly vehicles = toSignal(this.offered(), { initialValue: [] });
  protected readonly names = computed(() =>
    this.vehicles().map(({ brand, registration_number }) => `${brand} ${registration_number}`),
  );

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
