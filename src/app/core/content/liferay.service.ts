/*
 * Asks the content server for texts, lists and sheets, and strips from the answers what editors
 * left empty. Public methods go through byName or byPath to ask, which adds the language and
 * cleans the answer; most then check that the required fields are there. Three things are kept:
 * the accommodations, the list of ships and the sheets already opened. The list of ships is loaded
 * by the constructor's subscription, and getShip finds nothing before that or another call of
 * getShips has succeeded.
 */
import { inject, Service, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import {
  catchError,
  concat,
  defer,
  exhaustMap,
  filter,
  forkJoin,
  map,
  type Observable,
  of,
  switchMap,
  take,
  tap,
} from 'rxjs';
import type { ContentPaths } from '../configuration/app-configuration';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { NetworkService } from '../device/network.service';
import { type AnswerType, CommunicationService, type Query } from '../http/communication.service';
import { wholeRows } from '../http/whole-answer';
import { currentLanguage } from '../language/current-language';
import { languageOf } from '../language/languages';
import { FirstPage } from '../start/first-page';
import { dataUrlOf } from '../utilities/data-url';
import { filled } from '../utilities/filled';
import { optional } from '../utilities/streams';
import type { AccommodationProductContent } from './accommodation-product-content';
import { article, articleOf, written } from './article';
import type {
  ClubAdvantages,
  ClubBannerContent,
  ClubRegistration,
  FoodExtrasContent,
  HeroContent,
  HomeSlide,
  PointsInfoContent,
  PortSheet,
  PracticalInformation,
  ShipSheet,
} from './contents';

type Products = readonly AccommodationProductContent[];

/** Contents that have one path for everybody. */
type ContentName = {
  /**
   * A name stays only if its value is a plain string, so `points` and `ports`, which hold several
   * paths, can't be passed to byName. Their paths go to byPath.
   */
  [Name in keyof ContentPaths]: ContentPaths[Name] extends string ? Name : never;
}[keyof ContentPaths];

/**
 * Cleaning removes lists that are empty, and withPictures would fail on a missing 'imgs-cabecera'.
 */
const emptyShip: Partial<ShipSheet> = { 'imgs-cabecera': [], servicios: [], serviciosSmart: [] };

/**
 * Goes with what byPath asks for. byName puts a timestamp in the address instead.
 */
const withoutCache = {
  'Cache-Control': 'no-cache, no-store, must-revalidate',
  Pragma: 'no-cache',
  Expires: '0',
};

/**
 * The editorial content of the app, in the traveller's language. Sheets of ships and ports open a
 * second time without network.
 */
@Service()
export class LiferayService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  private readonly products = signal<Products>([]);
  /** The accommodations loaded last. */
  readonly lrProductsSectionPers = this.products.asReadonly();

  /** Records of one key each: a ship's code and the path of its sheet. */
  private readonly ships = signal<readonly Readonly<Record<string, string>>[]>([]);
  /**
   * By culture and path. Sheets of ships and of ports share it, hence the unknown type.
   */
  private readonly sheets = new Map<string, unknown>();

  /**
   * A change of status during a request is ignored. A failed attempt has to end without a value:
   * take(1) would count one as success, and the next connection would no longer try again.
   */
  constructor() {
    const { status$ } = inject(NetworkService);
    // The home page names none.
    inject(FirstPage)
      .completed$.pipe(
        switchMap(() => status$),
        filter(({ connected }) => connected),
        // Until it has come once.
        exhaustMap(() => this.getShips().pipe(optional('the list of ships'))),
        take(1),
      )
      .subscribe();
  }

  get liferayDomain(): string {
    return this.configuration.get('liferayDomain');
  }

  getLrHeroContent(): Observable<HeroContent | null> {
    return this.byName('contenidoHero').pipe(article());
  }

  getImages(): Observable<readonly HomeSlide[]> {
    return this.byPath<HomeSlide[]>(this.configuration.get('liferay').images, 'list').pipe(
      wholeRows('the slides', ['titulo', 'texto']),
    );
  }

  getClubAdvantatges(): Observable<ClubAdvantages | null> {
    return this.byName('clubAdvantatges').pipe(article(['title', 'advantatge']));
  }

  getPracticalInformation(): Observable<readonly PracticalInformation[]> {
    return this.byName<PracticalInformation[]>('practicalInformationContent', 'list').pipe(
      wholeRows('the practical information', ['title', 'link']),
    );
  }

  getRegisterClubContent(): Observable<ClubRegistration | null> {
    return this.byName('registerClubContent').pipe(article());
  }

  getLrMyClubBanner(): Observable<ClubBannerContent | null> {
    return this.byName('myClubBanner').pipe(article(['title', 'subtitle', 'btnText']));
  }

  /** A piece of a page, as markup. */
  getClubInviteFriends(): Observable<string> {
    return this.byName('clubInviteFriends', 'text');
  }

  getFoodExtrasDescriptions(): Observable<FoodExtrasContent | null> {
    return this.byName('foodExtrasDescriptions').pipe(article());
  }

  /** Addresses of maps by port code. */
  getMapsPortsUrls(): Observable<Readonly<Record<string, string | undefined>> | null> {
    return this.byName('portsMaps').pipe(article());
  }

  /** `path` is one of the configuration's `points`. */
  getPoints(path: string): Observable<PointsInfoContent | null> {
    return this.byPath(path).pipe(articleOf(['text', 'subText']));
  }

  /** `path` is one of the configuration's `ports`. */
  getGenericDetailsScreenContent(path: string): Observable<PortSheet | null> {
    // An article without a usable item is null and isn't kept, so the next visit asks again.
    return this.once(path, this.byPath(path).pipe(articleOf(['title', 'content'])));
  }

  getShips(): Observable<unknown> {
    return this.byPath<Readonly<Record<string, string>>[]>(
      this.configuration.get('liferay').ships,
      'list',
    ).pipe(tap((ships) => this.ships.set(ships)));
  }

  /** The path of a ship's sheet; empty when the ship has none, or while that is not known. */
  getShip(code: string): string {
    // The first record with a path for this code wins: of { ABR: 'old' } and { ABR: 'new' } it is
    // "old", until insteadOf drops that record.
    return this.ships().find((ship) => ship[code])?.[code] ?? '';
  }

  /** Comes at once, and a second time with its pictures, to be kept. */
  getGenericScreenContentBoat(path: string): Observable<ShipSheet | null> {
    const sheet = this.byPath(path).pipe(
      article<ShipSheet>(['nombreBuque']),
      map((sheet) => sheet && filled(emptyShip, sheet)),
      switchMap((sheet) =>
        sheet ? concat(of(sheet), this.withPictures(sheet)) : this.insteadOf(path),
      ),
    );
    // Each value replaces the one kept before, so the sheet with pictures takes the place of the
    // one without. A sheet found by insteadOf is kept under the lost path too.
    return this.once(path, sheet);
  }

  /** The booking API serves them, but they are content like the rest. */
  getAccommodationProducts(): Observable<Products> {
    const langId = currentLanguage(this.translate);
    const path = this.configuration.get('liferay').accommodationProd;
    const address = this.configuration.get('apiDomain') + path;
    return this.ask(address, { langId, timestamp: Date.now() }, 'list');
  }

  /**
   * Loading alone keeps nothing: whoever calls getAccommodationProducts has to hand the result
   * over here.
   */
  setLrProductsSection(products: Products): void {
    this.products.set(products);
  }

  /** Null when the picture cannot be had. */
  toDataURLFromFileReader(url: string | undefined): Observable<string | null> {
    // No address, no request.
    if (!url) return of(null);
    // A failure becomes null and not an error, because withPictures joins several of these and one
    // error would cost the whole sheet.
    return this.communication.get<Blob>(url, undefined, 'blob').pipe(
      switchMap(dataUrlOf),
      catchError(() => of(null)),
    );
  }

  /** What was kept may have changed meanwhile. */
  clearAllLiferayPers(): void {
    // The list of ships stays, since the constructor's subscription ends with the first list and
    // wouldn't fetch another.
    this.products.set([]);
    this.sheets.clear();
  }

  getCultureFromLanguage(language: string): string {
    return languageOf(language).culture;
  }

  /**
   * Worked out for each request, so a change of language counts from the next one on.
   */
  private get language(): { readonly 'Accept-Language': string } {
    return { 'Accept-Language': this.getCultureFromLanguage(currentLanguage(this.translate)) };
  }

  private byName<T>(name: ContentName, answerType?: AnswerType): Observable<T> {
    const address = this.addressOf(this.configuration.get('liferay')[name]);
    return this.ask(address, { timestamp: Date.now() }, answerType);
  }

  private byPath<T>(path: string, answerType?: AnswerType): Observable<T> {
    return this.ask(this.addressOf(path), undefined, answerType, withoutCache);
  }

  private ask<T>(
    address: string,
    query: Query | undefined,
    answerType: AnswerType = 'json or nothing',
    headers = {},
  ): Observable<T> {
    // The language comes last and so wins over a header of the same name. When cleaning leaves
    // nothing, as with { items: null }, a 'list' becomes [] and any other type null.
    return this.communication
      .get<T>(address, query, answerType, { ...headers, ...this.language })
      .pipe(map((content) => written(content) ?? ((answerType === 'list' ? [] : null) as T)));
  }

  private addressOf(path: string): string {
    return this.configuration.get('liferayApiDomain') + path;
  }

  /**
   * The key holds the culture, as in "en-GB port", so a sheet in one language is never shown in
   * another. The map is looked into on subscription, not when the method is called.
   */
  private once<T>(path: string, sheet: Observable<T>): Observable<T> {
    const key = `${this.language['Accept-Language']} ${path}`;
    return defer(() =>
      this.sheets.has(key)
        ? of(this.sheets.get(key) as T)
        : sheet.pipe(tap((loaded) => loaded && this.sheets.set(key, loaded))),
    );
  }

  /** A sheet that isn't there is offered no more, and the ship may have another one in the list. */
  private insteadOf(path: string): Observable<ShipSheet | null> {
    const isItsOwn = (ship: Readonly<Record<string, string>>) => Object.values(ship).includes(path);
    // When no record has this path, the code is undefined, getShip finds nothing and the result is
    // null.
    const [code] = Object.keys(this.ships().find(isItsOwn) ?? {});
    // Has to happen before getShip, which would otherwise return the same path again and never
    // come to an end. Each round removes a record, so the search stops when the ship has none
    // left.
    this.ships.update((ships) => ships.filter((ship) => !isItsOwn(ship)));
    const other = this.getShip(code);
    return other ? this.getGenericScreenContentBoat(other) : of(null);
  }

  private withPictures(sheet: ShipSheet): Observable<ShipSheet> {
    // A picture that can't be had leaves its record as it was, without imagenB64.
    const pictures = sheet['imgs-cabecera'].map((picture) =>
      this.toDataURLFromFileReader(this.liferayDomain + picture.imagen).pipe(
        map((imagenB64) => (imagenB64 ? { ...picture, imagenB64 } : picture)),
      ),
    );
    // Waits for all pictures and keeps their order. With no pictures forkJoin completes without a
    // value, and the sheet sent before remains the only one.
    return forkJoin(pictures).pipe(map((loaded) => ({ ...sheet, 'imgs-cabecera': loaded })));
  }
}
