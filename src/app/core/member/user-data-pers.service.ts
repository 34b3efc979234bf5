import { computed, ErrorHandler, inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  BehaviorSubject,
  concatMap,
  filter,
  map,
  type Observable,
  pairwise,
  share,
  Subject,
} from 'rxjs';
import type { MemberLogin } from '../login/auth-data';
import { Documents } from '../device/documents';
import { PushNotificationService } from '../outside/push-notification.service';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { StringUtils } from '../utilities/string-utils';
import { type User, userOf } from './user';
import {
  completeUserData,
  createEmptyUserData,
  type MemberProfile,
  type UserData,
} from './user-data';

interface StorageEvent {
  readonly action: 'set' | 'remove';
  /** The member when the event was asked for. */
  readonly record: UserData;
}

/** Who asks the club or the card service, and what shows that they may. */
export interface ClubAccess {
  /** Some calls name it `memberId`. */
  readonly customerId: number;
  readonly tokenLoyalty: string;
}

/** The signed-in member, in memory and on the device. */
@Service()
export class UserDataPersService {
  private readonly storage = inject(StorageService);
  private readonly push = inject(PushNotificationService);
  private readonly documents = inject(Documents);
  private readonly errors = inject(ErrorHandler);

  private readonly record = new BehaviorSubject(createEmptyUserData());
  private readonly view = new BehaviorSubject(userOf(this.record.value));
  private readonly storageEvents = new Subject<StorageEvent>();
  private bookingsKnown = false;

  readonly userData$ = this.record.asObservable();
  readonly user$ = this.view.asObservable();
  /** For screens, which follow who signs in and out. */
  readonly member = toSignal(this.userData$, { requireSync: true });
  readonly isSignedIn = computed(() => this.member().customerId !== '');
  /** As one greets them; the company keeps names in capitals. */
  readonly firstName = computed(() => StringUtils.personName(this.member().userData.nombre.trim()));
  /** Nothing of a member may stay for the next one, whether they sign out or another one signs in. */
  readonly memberLeft$: Observable<unknown> = this.record.pipe(
    map(({ customerId }) => customerId),
    pairwise(),
    filter(([before, now]) => before !== '' && before !== now),
  );

  /** One after the other: a member who is stored too late would be the wrong one. */
  readonly listeningStorageEvents = this.storageEvents.pipe(
    concatMap((event) => this.carryOut(event)),
    share(),
  );

  constructor() {
    // From the first moment, so that no login is lost and no password stays after a logout.
    this.listeningStorageEvents.subscribe();
    this.memberLeft$.subscribe(() => this.push.forgetMember());
  }

  get userData(): UserData {
    return this.record.value;
  }

  get user(): User {
    return this.view.value;
  }

  get isLogged(): boolean {
    return this.userData.customerId !== '';
  }

  /** What every call of the club carries. Read it for each call: tokens are renewed every hour. */
  get clubAccess(): ClubAccess {
    const { customerId, token } = this.userData;
    return { customerId: Number(customerId), tokenLoyalty: token };
  }

  /** Known once the home page has asked for the bookings. */
  get hasBookings(): boolean {
    return this.bookingsKnown;
  }

  setHasBookings(hasBookings: boolean): void {
    this.bookingsKnown = hasBookings;
  }

  setUserData(record: UserData): void {
    console.log('User Service - setUserData(data)');
    console.log('User Service - isLogged()', this.isLogged);
    this.keep(record);
    this.push.setUserPoints(this.userData.userData.puntos);
  }

  /** What a page has changed at the club, so that no page has to sign the member in again to show it. */
  changeProfile(change: Partial<MemberProfile>, picture?: string): void {
    if (!this.isLogged) return;
    const { userData, imgProfileB64 } = this.userData;
    this.keep({
      ...this.userData,
      userData: { ...userData, ...change },
      imgProfileB64: picture ?? imgProfileB64,
    });
    if (change.puntos !== undefined) this.push.setUserPoints(change.puntos);
  }

  /** The member stays the same, their token doesn't, nor perhaps their picture. */
  renewLogin({ token, imgProfileB64 }: MemberLogin): void {
    if (!this.isLogged) return;
    this.keep({ ...this.userData, token, imgProfileB64 });
  }

  clearData(): void {
    this.publish(createEmptyUserData());
    this.setHasBookings(false);
    this.ask('remove');
  }

  private keep(record: UserData): void {
    this.publish(completeUserData(record));
    this.ask('set');
  }

  private publish(record: UserData): void {
    const view = userOf(record);
    this.record.next(record);
    this.view.next(view);
  }

  private ask(action: StorageEvent['action']): void {
    this.storageEvents.next({ action, record: this.userData });
  }

  private async carryOut({ action, record }: StorageEvent): Promise<void> {
    try {
      if (action === 'set') await this.store(record);
      if (action === 'remove') await this.forget();
    } catch (error) {
      this.errors.handleError(error);
    }
    console.log(`User Service - listeningStorageEvents() ${action}`);
  }

  private async store(record: UserData): Promise<void> {
    const before = await this.storage.getReplaceableObject<UserData>(StorageKey.loginUserData);
    if (before && before.customerId !== record.customerId) await this.forget();
    await Promise.all([
      this.storage.setObject(StorageKey.loginUserData, record),
      record.userLoginClub && this.storage.setObject(StorageKey.loginData, record.userLoginClub),
    ]);
  }

  private async forget(): Promise<void> {
    await Promise.all([
      this.storage.removeItem(StorageKey.loginUserData),
      this.storage.removeItem(StorageKey.loginData),
      this.storage.removeItem(StorageKey.boardingPasses),
      this.storage.removeItem(StorageKey.attachedBookings),
      this.storage.removeItem(StorageKey.bookingList),
      this.storage.removeItem(StorageKey.deepLinkData),
      this.documents.remove(),
    ]);
  }
}
