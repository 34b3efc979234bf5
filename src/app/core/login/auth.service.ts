import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import {
  asapScheduler,
  BehaviorSubject,
  catchError,
  defaultIfEmpty,
  defer,
  EMPTY,
  finalize,
  lastValueFrom,
  map,
  MonoTypeOperatorFunction,
  Observable,
  observeOn,
  of,
  retry,
  share,
  shareReplay,
  Subject,
  switchMap,
  takeUntil,
  tap,
  throwError,
  timeout,
  timer,
} from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AppInfo } from '../device/app-info';
import { isPassing, isRefusal } from '../errors/refusal';
import { api, CommunicationService } from '../http/communication.service';
import { TIME_LIMIT } from '../http/time-limit';
import { DataUserService } from '../member/data-user.service';
import type { MemberProfile, UserData } from '../member/user-data';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { optional, triedAgain } from '../utilities/streams';
import type { AuthData, LoginCredentials, MemberLogin } from './auth-data';
import { BiometricPairService } from './biometric-pair.service';
import { refusalOf } from './login-refusal';
import { getExpirationDate, isExpiredTOKEN } from './token-expiry';

/** Who is signed in, for how long, and how they stay so without typing their password again. */
@Service()
export class AuthService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);
  private readonly appInfo = inject(AppInfo);
  private readonly storage = inject(StorageService);
  private readonly users = inject(UserDataPersService);
  private readonly profiles = inject(DataUserService);
  private readonly navigation = inject(NavController);
  private readonly biometricPair = inject(BiometricPairService);
  /** For a login: the splash and other requests wait for it. */
  private readonly timeLimit = inject(TIME_LIMIT);

  private readonly loggedInClub = new BehaviorSubject(false);
  /** Ends what still runs in the background for somebody else, or for nobody any more. */
  private readonly overtaken = new Subject<void>();
  private readonly sessionEnded = new Subject<'left the club' | 'refused'>();
  private readonly comeback = signal<'awaited' | 'delayed' | 'failed' | undefined>(undefined);
  /**
   * How far the servers are with a member who is signed in on this phone: "delayed" by a lost answer, they
   * are asked once more. Undefined for a guest.
   */
  readonly memberComeback = this.comeback.asReadonly();
  private token: AuthData | null = null;
  /** By the phone's clock it had run out already when it came: only the servers can tell when it does. */
  private isClockAhead = false;
  /** By a server, which may have called it out of date before the phone's clock does. */
  private isRefused = false;
  /** The member has asked to leave the club, its answer was lost, and it hasn't told of them since. */
  private mayHaveLeft = false;
  /** What the same member had before the token was renewed. */
  private formerToken: string | undefined;
  private renewal: Observable<MemberLogin | null> | null = null;

  readonly loggedInClub$ = this.loggedInClub.asObservable();
  /** A server has signed the member out, who has to be told why. */
  readonly sessionEnded$ = this.sessionEnded.asObservable();

  /** One for everybody who asks. After a failure, say for want of a network, the next one tries again. */
  private readonly startUpLogin$ = defer(() => this.pairToComeBackWith()).pipe(
    switchMap((pair) => (pair ? this.comeBack(pair) : EMPTY)),
    this.unlessOvertaken(),
    shareReplay(1),
  );

  get authData(): AuthData | null {
    return this.token;
  }

  get requestRefreshTokenInProcess(): boolean {
    return this.renewal !== null;
  }

  hasToRefresh(): boolean {
    if (!this.token) return false;
    return this.isRefused || (!this.isClockAhead && hasRunOut(this.token));
  }

  /**
   * Signs in whoever has just typed their password or shown their finger. From then on no earlier
   * member can come back from a login that still runs in the background.
   */
  signIn(pair: LoginCredentials): Observable<UserData> {
    return this.comeIn(pair).pipe(tap(() => this.overtaken.next()));
  }

  /**
   * Learns who the member is too, and fails as a whole: without their profile the app would hold a
   * token, but no member, so whoever was signed in before stays so.
   */
  private comeIn(pair: LoginCredentials, timeLimit = this.timeLimit): Observable<UserData> {
    return this.requestLogin(pair, timeLimit).pipe(
      switchMap((login) =>
        this.profiles.getUserLoginClub(login).pipe(
          timeout(timeLimit),
          map((userData) => ({ ...login, userData, userLoginClub: pair })),
        ),
      ),
      againAfterSleep(),
      tap((record) => {
        // Whoever hears of the member may send a request at once.
        const token = this.take(record.token);
        this.users.setUserData(record);
        this.keep(token);
      }),
    );
  }

  private comeBack(pair: LoginCredentials): Observable<UserData> {
    this.comeback.set('awaited');
    let tries = 0;
    // Nobody waits for a later one any more. It may take its time, as whole crowds start the app at once.
    return defer(() => this.comeIn(pair, this.timeLimit * ++tries)).pipe(
      tap({ error: () => this.comeback.set('delayed') }),
      triedAgain(),
      tap({ error: () => this.comeback.set('failed') }),
      this.orEndSession(pair),
    );
  }

  /** A new token for a member who is known already. */
  loginClub(pair: LoginCredentials): Observable<MemberLogin> {
    return this.requestLogin(pair).pipe(
      tap((login) => {
        const former = this.token?.token;
        this.users.renewLogin(login);
        this.keep(this.take(login.token));
        this.formerToken = former;
        this.renewProfile(login);
      }),
    );
  }

  /** Another phone may have changed it days ago. No request waits for this one. */
  private renewProfile(login: MemberLogin): void {
    const before = this.users.userData.userData;
    this.profiles
      .getUserLoginClub(login)
      .pipe(
        timeout(this.timeLimit),
        optional('the member as they are now'),
        this.unlessOvertaken(),
        takeUntil(this.users.memberLeft$),
      )
      .subscribe((profile) => {
        const { userData } = this.users.userData;
        // What this phone has changed meanwhile is newer.
        const changed = Object.entries(profile).filter(([name]) => {
          const [now, then] = [userData, before].map((one) => one[name as keyof MemberProfile]);
          return JSON.stringify(now) === JSON.stringify(then);
        });
        this.users.changeProfile(Object.fromEntries(changed));
      });
  }

  /** Whether the club has a member with this login. Nobody is signed in by asking. */
  isMember(pair: LoginCredentials): Observable<boolean> {
    return this.requestLogin(pair).pipe(
      map(() => true),
      catchError((error: unknown) =>
        isRefusedPair(error) || isLoginAnswer(error, [401]) ? of(false) : throwError(() => error),
      ),
    );
  }

  private requestLogin(
    { user, password }: LoginCredentials,
    timeLimit = this.timeLimit,
  ): Observable<MemberLogin> {
    const serviceAccount = {
      username: this.configuration.get('apiUsername'),
      password: this.configuration.get('apiPassword'),
    };
    return this.communication
      .post<{ jwtRefreshToken?: string }>(api`auth/login`, serviceAccount)
      .pipe(
        switchMap(async (answer) => {
          if (!answer.jwtRefreshToken) throw new Error('The service account got no token');
          const version = await this.appInfo.version();
          return { version, headers: { Authorization: `Bearer ${answer.jwtRefreshToken}` } };
        }),
        switchMap(({ version, headers }) =>
          this.communication.post<MemberLogin>(
            api`loginclub?version=${version}`,
            { data1: btoa(user), data2: btoa(password) },
            'json',
            headers,
          ),
        ),
        timeout(timeLimit),
        againAfterSleep(),
        map((login) => {
          if (!login.customerId || getExpirationDate(login.token) === -1) {
            throw new HttpErrorResponse({ url: 'loginclub', status: 200, error: login });
          }
          return { ...login, customerId: String(login.customerId) };
        }),
      );
  }

  /** Joins the renewal that is running. Gives nothing when no password is known or a logout comes between. */
  refreshTokens(): Observable<MemberLogin | null> {
    this.renewal ??= defer(() => this.knownPair()).pipe(
      switchMap((pair) => (pair ? this.loginClub(pair).pipe(this.orEndSession(pair)) : of(null))),
      this.unlessOvertaken(),
      defaultIfEmpty(null),
      finalize(() => (this.renewal = null)),
      share(),
    );
    return this.renewal;
  }

  /** Signs the device's member in again when the app starts. Ends without a value for a guest. */
  refreshUserData(): Observable<UserData> {
    return this.startUpLogin$;
  }

  /** Whether a member is signed in, as far as that can be had without asking them. */
  async validateClubToken(): Promise<boolean> {
    if (!this.users.isLogged) {
      await lastValueFrom(this.startUpLogin$, { defaultValue: null }).catch(() => null);
    }
    const signedIn = this.users.isLogged && (await this.validateToken());
    this.loggedInClub.next(signedIn);
    return signedIn;
  }

  /** Whether the servers will take the token; one that has run out is renewed first. */
  async validateToken(): Promise<boolean> {
    if (!this.hasToRefresh()) return this.token !== null;
    return (await lastValueFrom(this.refreshTokens()).catch(() => null)) !== null;
  }

  logout(): void {
    this.token = null;
    this.comeback.set(undefined);
    void this.storage.removeItem(StorageKey.authData);
    this.users.clearData();
    this.loggedInClub.next(false);
    this.overtaken.next();
    void this.navigation.navigateRoot('/login');
  }

  /**
   * After a server has refused a token: true when that may only mean that it has run out, which the phone
   * can't tell by its clock. From then on it has to be renewed.
   */
  mayHaveRunOut(token: string): boolean {
    const isCurrent = token === this.token?.token;
    if (isCurrent) this.isRefused = true;
    return isCurrent || token === this.formerToken;
  }

  /** A server takes this token no more. A late answer may be about the member before. */
  refuseToken(token: string): void {
    if (token === this.token?.token) this.endSession();
  }

  /**
   * Leaves the club. The answer "OK" signs the member out and forgets their fingers too; any other is
   * the server's objection.
   */
  dropOut(cause: number, otroMessage: string): Observable<string> {
    const { customerId, token, userData, userLoginClub } = this.users.userData;
    const request = { memberId: customerId, token, cause, otroMessage, docId: userData.numDoc };
    return this.communication.post<string>(api`bajaclub`, request, 'text').pipe(
      tap({
        next: (answer) => {
          if (answer !== 'OK') return;
          void this.forgetBiometricPair(userLoginClub?.user ?? userData.numDoc);
          this.logout();
        },
        error: (error: unknown) => {
          if (isRefusal(error)) this.mayHaveLeft = false;
          else this.findOutWhetherLeft();
        },
        unsubscribe: () => this.findOutWhetherLeft(),
      }),
    );
  }

  /** Whoever is a member still isn't told farewell when their session ends later, for another reason. */
  private findOutWhetherLeft(): void {
    // Their token may have told already that they have left.
    if (!this.users.isLogged) return;
    this.mayHaveLeft = true;
    timer(this.timeLimit)
      .pipe(
        switchMap(() => this.profiles.getUserLoginClub(this.users.userData)),
        retry({
          delay: (error: unknown) => (isPassing(error) ? of(null) : throwError(() => error)),
        }),
        optional('whether the member has left'),
        this.unlessOvertaken(),
      )
      .subscribe(() => (this.mayHaveLeft = false));
  }

  private take(token: string): AuthData {
    this.token = { token };
    this.formerToken = undefined;
    this.isClockAhead = hasRunOut(this.token);
    this.isRefused = false;
    this.mayHaveLeft = false;
    return this.token;
  }

  private keep(token: AuthData): void {
    void this.storage.setObject(StorageKey.authData, token);
    this.loggedInClub.next(true);
  }

  private endSession(): void {
    const cause = this.mayHaveLeft ? 'left the club' : 'refused';
    this.mayHaveLeft = false;
    this.logout();
    this.sessionEnded.next(cause);
  }

  /** For logins that nobody has typed: a member whose stored password is refused is signed out. */
  private orEndSession<T>({ user }: LoginCredentials) {
    return tap<T>({
      error: (error: unknown) => {
        const isRefused = isRefusedPair(error);
        // Tried again with each finger on the phone, it would lock the account.
        if (isRefused) void this.forgetBiometricPair(user);
        // Servers that fail or can't be reached have ended nobody's session.
        if (isRefused || isLoginAnswer(error, [401])) this.endSession();
      },
    });
  }

  private async forgetBiometricPair(user: string): Promise<void> {
    if ((await this.biometricPair.owner()) === user) await this.biometricPair.forget();
  }

  /** What is still on its way when a member signs out or in must not bring an earlier one back. */
  private unlessOvertaken<T>() {
    // A moment later, so that a refusal, which signs out too, still reaches who asked.
    return takeUntil<T>(this.overtaken.pipe(observeOn(asapScheduler)));
  }

  /**
   * The token's place on the device tells that somebody was signed in. It is kept while the servers
   * can't be asked: a start without network must not cost the member their login.
   */
  private async pairToComeBackWith(): Promise<LoginCredentials | null> {
    const stored = await this.storage.getReadableObject<AuthData>(StorageKey.authData);
    if (!stored) return null;
    const pair = await this.storedPair();
    if (!pair) await this.storage.removeItem(StorageKey.authData);
    return pair;
  }

  private async knownPair(): Promise<LoginCredentials | null> {
    return this.users.userData.userLoginClub ?? (await this.storedPair());
  }

  private async storedPair(): Promise<LoginCredentials | null> {
    const pair = await this.storage.getReadableObject<LoginCredentials>(StorageKey.loginData);
    return pair?.user && pair.password ? pair : null;
  }
}

const hasRunOut = ({ token }: AuthData) => isExpiredTOKEN(getExpirationDate(token));

/** Milliseconds that no phone is awake between two requests of a login. */
const SLEEP = 60_000;

/**
 * A phone that fell asleep between the requests of a login sends the later ones hours after the first, with
 * a token that has run out meanwhile. That it is refused says nothing of the member.
 */
const againAfterSleep =
  <T>(): MonoTypeOperatorFunction<T> =>
  (login$) =>
    defer(() => {
      const begun = Date.now();
      return login$.pipe(
        catchError((error: unknown) => {
          const isRefusedToken =
            error instanceof HttpErrorResponse && error.status === 401 && !refusalOf(error);
          const hasSlept = Date.now() - begun > SLEEP;
          return isRefusedToken && hasSlept
            ? login$.pipe(againAfterSleep())
            : throwError(() => error);
        }),
      );
    });

/** The club knows the member no more, or not with this password. */
export const isRefusedPair = (error: unknown): boolean =>
  refusalOf(error) !== undefined || isLoginAnswer(error, [400, 403]);

function isLoginAnswer(error: unknown, statuses: readonly number[]): boolean {
  return (
    error instanceof HttpErrorResponse &&
    error.url?.includes('loginclub') === true &&
    statuses.includes(error.status)
  );
}
