import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import {
  BehaviorSubject,
  defer,
  filter,
  map,
  merge,
  Observable,
  share,
  Subject,
  takeUntil,
  tap,
} from 'rxjs';
import { AppEvents } from '../device/app-events';
import { SystemBrowser } from '../device/system-browser';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';

/** What a link such as `corvenna://trayecto/IBZ-FOR/adultos/2` tells: keys and values in turn. */
export type DeepLinkData = Readonly<Record<string, string | undefined>>;

const SCHEME = 'corvenna://';
const AMAZON_RETURN = 'amazon-return-url';

/** Where a link leads by its first part. Any other first part is the name of a page. */
const ROUTES = new Map([
  ['trayecto', '/tabs/trip-resume'],
  ['quaylineAddData', '/tabs/next-trip'],
  // Only the bar of tabs leads on from these.
  ['next-trip', '/tabs/next-trip'],
  ['bookings', '/tabs/bookings'],
  ['shop', '/tabs/shop'],
  ['coupons', '/tabs/coupons'],
  ['my-account', '/tabs/my-account'],
]);

/** Follows the links that open the app, and keeps what they tell until a page has used it. */
@Service()
export class DeepLinkService {
  private readonly events = inject(AppEvents);
  private readonly storage = inject(StorageService);
  private readonly navigation = inject(NavController);
  private readonly systemBrowser = inject(SystemBrowser);

  private readonly data = new BehaviorSubject<DeepLinkData | undefined>(undefined);
  private readonly tapped = new Subject<string>();
  private readonly amazonReturns = new Subject<string>();
  private lastRoute: string | undefined;
  private lastPage: readonly string[] | undefined;

  readonly deepLinkDataAsync = this.data.asObservable();
  /** `amazon-return-url?…`: the traveller is back from paying there. No page reads data of it. */
  readonly amazonReturns$ = this.amazonReturns.asObservable();

  get deepLinkData(): DeepLinkData | undefined {
    return this.data.value;
  }

  /** Where the last link has led. */
  get route(): string | undefined {
    return this.lastRoute;
  }

  /** The same for the router, where it is a part of a path and never a query. */
  get page(): readonly string[] | undefined {
    return this.lastPage;
  }

  /** Follows links while somebody listens. The last one of an earlier start only gives its data back. */
  initialize(): Observable<unknown> {
    const links$ = merge(this.events.openedLinks$, this.tapped).pipe(
      filter((url) => url.startsWith(SCHEME)),
      map(splitUrl),
      share(),
    );
    const earlier$ = defer(() => this.storage.getList<string>(StorageKey.deepLinkData)).pipe(
      takeUntil(links$),
    );
    return merge(
      links$.pipe(tap((segments) => this.follow(segments))),
      earlier$.pipe(tap((segments) => this.publish(segments))),
    );
  }

  /** For a link on one of the app's own pages. */
  open(url: string): void {
    this.tapped.next(url);
  }

  resetDeepLinkData(): void {
    void this.storage.removeItem(StorageKey.deepLinkData);
    this.data.next(undefined);
  }

  private follow(segments: readonly string[]): void {
    void this.storage.setObject(StorageKey.deepLinkData, segments);
    const [first] = segments;
    if (first.startsWith(AMAZON_RETURN)) {
      this.amazonReturns.next(first);
      return;
    }
    this.publish(segments);
    // The link may have stood on one of the company's pages, which would stay over the app.
    void this.systemBrowser.close();
    this.goToRoute(first);
  }

  /** What is known already stays when a link tells nothing. */
  private publish(segments: readonly string[]): void {
    const data = getDataFromUrl(segments);
    if (data) this.data.next(data);
  }

  private goToRoute(name: string): void {
    const route = ROUTES.get(name);
    this.lastRoute = route ?? name;
    // Anybody can write a link. As a part of a path a "?" is a letter, as an address it would begin a
    // query, and pages obey theirs.
    this.lastPage = route ? [route] : ['/', name];
    this.navigation.navigateForward([...this.lastPage], { animated: false }).catch((error) => {
      // The page is there, and what it opens with isn't.
      if (error instanceof HttpErrorResponse) throw error;
      console.warn('Deep Link Service - goToRoute()', error.code);
    });
  }
}

/** Mail programs and campaigns add a query or a slash to the end, which tell nothing. */
function splitUrl(url: string): string[] {
  const link = url.slice(SCHEME.length);
  if (link.startsWith(AMAZON_RETURN)) return [link];
  return link
    .replace(/[?#].*$/, '')
    .replace(/\/+$/, '')
    .split('/')
    .map(decoded);
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text; // such as "100%"
  }
}

/** A key without a value makes the whole link unreadable. */
function getDataFromUrl(segments: readonly string[]): DeepLinkData | undefined {
  if (segments.length === 0 || segments.length % 2 === 1) return undefined;
  return Object.fromEntries(
    segments.flatMap((key, at) => (at % 2 ? [] : [[key, segments[at + 1]]])),
  );
}
