import { inject, Service, signal } from '@angular/core';
import { map, type Observable, tap } from 'rxjs';
import { UserDataPersService } from '../member/user-data-pers.service';
import {
  CustomerDataForm,
  type CustomerDataItem,
  type SavedVehicle,
  type TravelCompanion,
} from './customer-data';
import { LoyaltyService } from './loyalty.service';

/** What the club keeps for the signed-in member. */
@Service()
export class SavedDataService {
  private readonly club = inject(LoyaltyService);

  private readonly lastVehicles = signal<readonly CustomerDataItem<SavedVehicle>[] | null>(null);
  /** As last read, so that they are there at once on the next visit; null before that. */
  readonly vehicles = this.lastVehicles.asReadonly();

  constructor() {
    inject(UserDataPersService).memberLeft$.subscribe(() => this.lastVehicles.set(null));
  }

  /** All items, of every form. */
  getItems(): Observable<readonly CustomerDataItem[]> {
    return this.club.data({ dataId: 0 });
  }

  getCompanions(): Observable<readonly TravelCompanion[]> {
    return this.getItems().pipe(
      map((items) =>
        items
          .filter(({ formSd }) => formSd === CustomerDataForm.companion)
          .map(({ data }) => data as TravelCompanion),
      ),
    );
  }

  loadVehicles(): Observable<readonly CustomerDataItem<SavedVehicle>[]> {
    return this.getItems().pipe(
      map((items) => items.filter(isVehicle)),
      tap((vehicles) => this.lastVehicles.set(vehicles)),
    );
  }
}

/** Told by its type: older vehicles stand under other forms too. */
const isVehicle = (item: CustomerDataItem): item is CustomerDataItem<SavedVehicle> =>
  Boolean((item.data as Partial<SavedVehicle> | null)?.vehicle_type);
