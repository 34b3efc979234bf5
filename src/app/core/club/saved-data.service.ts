import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { defaultIfEmpty, map, type Observable, of, switchMap, tap } from 'rxjs';
import { RecordGone } from '../errors/record-gone';
import { UserDataPersService } from '../member/user-data-pers.service';
import { filled } from '../utilities/filled';
import { optional } from '../utilities/streams';
import { ResultKeyword } from './club-codes';
import {
  asWritten,
  type CustomerDataChange,
  CustomerDataForm,
  type CustomerDataItem,
  CustomerDataMethod,
  emptyItems,
  type FavouriteJourney,
  itemsOf,
  type SavedVehicle,
} from './customer-data';
import { LoyaltyService } from './loyalty.service';

/** What the club keeps for the signed-in member. All of it is read and written here. */
@Service()
export class SavedDataService {
  private readonly club = inject(LoyaltyService);

  private readonly last = signal<readonly CustomerDataItem[] | null>(null);
  /** Those of every form as last read, so that they are there at once; null before that. */
  readonly items = this.last.asReadonly();
  private readonly failed = signal(false);
  /** They could not be read, after a change too. */
  readonly hasFailed = this.failed.asReadonly();
  readonly vehicles = computed(() => this.last()?.filter(isVehicle) ?? null);
  /** Null for none, undefined until that is known. */
  readonly favouriteRoute = computed(() => {
    const items = this.last();
    if (!items) return undefined;
    const route = itemsOf(items, CustomerDataForm.favouriteJourney).at(-1)?.data;
    return route?.port_from && route.port_to ? route : null;
  });

  constructor() {
    inject(UserDataPersService).memberLeft$.subscribe(() => this.last.set(null));
  }

  load(): Observable<readonly CustomerDataItem[]> {
    return this.club.data({ dataId: 0 }).pipe(
      map((items) => items.map(completeItem)),
      tap({
        subscribe: () => this.failed.set(false),
        next: (items) => this.last.set(items),
        error: () => this.failed.set(true),
      }),
    );
  }

  loadVehicles(): Observable<readonly CustomerDataItem<SavedVehicle>[]> {
    return this.load().pipe(map((items) => items.filter(isVehicle)));
  }

  /** In place of the one before. */
  saveFavouriteRoute(route: FavouriteJourney): Observable<unknown> {
    return this.saveOnTop((items) => [
      {
        data: route,
        form_sd: CustomerDataForm.favouriteJourney,
        method: CustomerDataMethod.put,
        customer_data_id: itemsOf(items, CustomerDataForm.favouriteJourney).at(-1)?.dataId,
      },
    ]);
  }

  /** Adds an item. Whoever has changed something since an earlier try tells what was `tried`. */
  add(form_sd: string, data: object, tried = data): Observable<unknown> {
    return this.saveOnTop((items) => {
      const item = items.find((one) => one.formSd === form_sd && isStored(tried, one));
      const method = item ? CustomerDataMethod.put : CustomerDataMethod.post;
      return [{ data, form_sd, method, customer_data_id: item?.dataId }];
    });
  }

  /** Changes these parts of an item, and leaves the others as they are by now. */
  change<Data>({ dataId }: CustomerDataItem<Data>, change: Partial<Data>): Observable<unknown> {
    return this.saveOnTop((items) => {
      const item = items.find((one) => one.dataId === dataId);
      if (!item) throw new RecordGone();
      if (!Object.keys(change).length) return [];
      const data = asWritten(item.formSd, { ...(item.data as Data), ...change });
      return [
        { data, form_sd: item.formSd, method: CustomerDataMethod.put, customer_data_id: dataId },
      ];
    });
  }

  remove({ dataId }: CustomerDataItem): Observable<unknown> {
    return this.saveOnTop((items) =>
      items
        .filter((one) => one.dataId === dataId)
        .map(({ formSd }) => ({
          data: emptyItems[formSd] ?? {},
          form_sd: formSd,
          method: CustomerDataMethod.delete,
          customer_data_id: dataId,
        })),
    );
  }

  /**
   * Saves what follows from the items that the club holds now, so that nothing is there twice: of an earlier
   * try only the answer may have been lost.
   */
  saveOnTop(
    changesOf: (items: readonly CustomerDataItem[]) => CustomerDataChange,
  ): Observable<unknown> {
    return this.load().pipe(
      switchMap((items) => {
        const changes = changesOf(items);
        return changes.length ? this.save(changes) : of(null);
      }),
    );
  }

  /** Fails when the club doesn't take the changes. Afterwards the items are read anew. */
  private save(changes: CustomerDataChange): Observable<unknown> {
    return this.club.dataAll(changes).pipe(
      tap(({ status }) => {
        if (status !== ResultKeyword.oK) throw new HttpErrorResponse({ status: 200 });
      }),
      switchMap(() => this.load().pipe(optional('the saved data'), defaultIfEmpty(null))),
      // Better none than those from before the change.
      tap((items) => this.last.set(items)),
    );
  }
}

/** The checkout, the web and this app have never written quite the same. */
const completeItem = (item: CustomerDataItem): CustomerDataItem => ({
  ...item,
  data: filled(emptyItems[item.formSd] ?? {}, item.data),
});

/** Whatever was sent comes back as text. */
const isStored = (sent: object, { data }: CustomerDataItem) =>
  Object.entries(sent).every(
    ([key, value]) => String(value ?? '') === String((data as Record<string, unknown>)[key] ?? ''),
  );

/** Told by its type: older vehicles stand under other forms too. */
const isVehicle = (item: CustomerDataItem): item is CustomerDataItem<SavedVehicle> =>
  Boolean((item.data as Partial<SavedVehicle>).vehicle_type);
