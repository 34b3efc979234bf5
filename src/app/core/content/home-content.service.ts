import { inject, Service, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import {
  combineLatest,
  concat,
  defer,
  EMPTY,
  endWith,
  exhaustMap,
  filter,
  ignoreElements,
  map,
  merge,
  type Observable,
  startWith,
  Subject,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { NetworkService } from '../device/network.service';
import { CommunicationService } from '../http/communication.service';
import { languageInUse } from '../language/current-language';
import { FirstPage } from '../start/first-page';
import { wantsLessMotion } from '../utilities/motion';
import { optional } from '../utilities/streams';
import type { ClubAdvantages, HeroContent, HomeSlide, PracticalInformation } from './contents';
import { LiferayService } from './liferay.service';

interface HomeContent {
  /** Texts are on their way for the first time. All else may take longer. */
  readonly isLoading: boolean;
  readonly hero: HeroContent;
  readonly heroPicture?: string;
  readonly heroFilm?: string;
  readonly slides: readonly ShownSlide[];
  readonly clubAdvantages?: ClubAdvantages | null;
  readonly practicalInformation: readonly PracticalInformation[];
}

export interface ShownSlide extends HomeSlide {
  /** The picture itself, once it has arrived. */
  readonly imageBase64?: string;
}

const notYet = {
  isLoading: true,
  hero: {},
  slides: [],
  clubAdvantages: undefined,
  practicalInformation: [],
} satisfies Partial<HomeContent>;

const HALF_A_DAY = 12 * 60 * 60 * 1000;

/**
 * What the editors put on the home page, kept while the app runs: the page comes back complete and
 * without network. It follows the language. What can't be had is missing.
 */
@Service()
export class HomeContentService {
  private readonly contents = inject(LiferayService);
  private readonly communication = inject(CommunicationService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly network = inject(NetworkService);
  private readonly firstPage = inject(FirstPage);

  private readonly kept = signal<HomeContent>(notYet);
  readonly content = this.kept.asReadonly();

  /**
   * The page tells when it shows them. Not before that are their pictures and the film asked for: many
   * start the app for a boarding pass, with one bar of signal.
   */
  readonly isHeroSeen = signal(false);
  readonly areSlidesSeen = signal(false);
  private readonly heroSeen$ = toObservable(this.isHeroSeen).pipe(filter(Boolean), take(1));
  private readonly slidesSeen$ = toObservable(this.areSlidesSeen).pipe(filter(Boolean), take(1));

  private readonly refreshes = new Subject<void>();
  private loadedAt = 0;
  private filmAddress = '';

  constructor() {
    const language = languageInUse(inject(TranslateService));
    combineLatest([language, this.network.online$])
      .pipe(
        switchMap(() => {
          this.keep(notYet);
          return this.refreshes.pipe(
            startWith(undefined),
            exhaustMap(() => this.loadTexts()),
            switchMap(() => this.loadPictures()),
          );
        }),
      )
      .subscribe();
    this.network.returned$.subscribe(() => this.refresh());
  }

  /**
   * For each visit of the page, and each time that the network is back: asks again after half a day, or
   * when something could not be had.
   */
  refresh(): void {
    const isOld = Date.now() - this.loadedAt > HALF_A_DAY;
    // At sea, what is kept is all there is.
    if (isOld && this.network.getStatus()?.connected) this.refreshes.next();
  }

  /** Tells once that they are there, or can't be had. */
  private loadTexts(): Observable<unknown> {
    this.loadedAt = Date.now();
    this.contents.clearAllLiferayPers();
    return merge(
      this.orLater('the hero', this.loadHero()),
      this.orLater('the slides', this.loadSlides()),
      this.orLater('the club advantages', this.loadClubAdvantages()),
      this.orLater('the practical information', this.loadPracticalInformation()),
    ).pipe(
      ignoreElements(),
      endWith(null),
      tap(() => this.keep({ isLoading: false })),
    );
  }

  private loadPictures(): Observable<unknown> {
    const film$ = defer(() => this.loadHeroFilm()).pipe(optional('the film'));
    return merge(
      this.heroSeen$.pipe(switchMap(() => concat(this.loadHeroPicture(), film$))),
      this.slidesSeen$.pipe(
        switchMap(() => merge(...this.content().slides.map((slide) => this.loadPicture(slide)))),
      ),
      // The home page shows nothing of them, but a search soon does.
      this.firstPage.completed$.pipe(
        switchMap(() => this.orLater('the accommodations', this.loadAccommodations())),
      ),
    );
  }

  private orLater<T>(what: string, content: Observable<T>): Observable<T> {
    return content.pipe(tap({ error: () => (this.loadedAt = 0) }), optional(what));
  }

  private loadHero(): Observable<unknown> {
    return this.contents.getLrHeroContent().pipe(
      map((hero) => hero ?? {}),
      tap((hero) => this.keep({ hero })),
    );
  }

  private loadHeroPicture(): Observable<unknown> {
    const { image } = this.content().hero;
    return this.contents
      .toDataURLFromFileReader(image || this.configuration.get('videos').homePoster)
      .pipe(tap((picture) => picture && this.keep({ heroPicture: picture })));
  }

  /** Their texts don't wait for their pictures. */
  private loadSlides(): Observable<unknown> {
    return this.contents.getImages().pipe(tap((slides) => this.keep({ slides })));
  }

  private loadPicture(slide: HomeSlide): Observable<unknown> {
    return this.contents.toDataURLFromFileReader(slide.imagenURL).pipe(
      filter((picture) => picture !== null),
      tap((imageBase64) => {
        const { slides } = this.content();
        this.keep({
          slides: slides.map((one) => (one === slide ? { ...slide, imageBase64 } : one)),
        });
      }),
    );
  }

  private loadClubAdvantages(): Observable<unknown> {
    return this.contents
      .getClubAdvantatges()
      .pipe(tap((clubAdvantages) => this.keep({ clubAdvantages })));
  }

  private loadPracticalInformation(): Observable<unknown> {
    return this.contents
      .getPracticalInformation()
      .pipe(tap((practicalInformation) => this.keep({ practicalInformation })));
  }

  /** In a format that this phone plays. The file stays outside the page's memory. */
  private loadHeroFilm(): Observable<unknown> {
    const { hero, heroFilm } = this.content();
    const { homeWebm, homeMp4 } = this.configuration.get('videos');
    const playsWebM = document.createElement('video').canPlayType('video/webm') !== '';
    const address = playsWebM ? hero.videoWebM || homeWebm : hero.video || homeMp4;
    if (wantsLessMotion() || address === this.filmAddress) return EMPTY;
    return this.communication.get<Blob>(address, undefined, 'blob').pipe(
      tap((film) => {
        this.keep({ heroFilm: URL.createObjectURL(film) });
        this.filmAddress = address;
        if (heroFilm) URL.revokeObjectURL(heroFilm);
      }),
    );
  }

  private loadAccommodations(): Observable<unknown> {
    return this.contents
      .getAccommodationProducts()
      .pipe(tap((products) => this.contents.setLrProductsSection(products)));
  }

  private keep(change: Partial<HomeContent>): void {
    this.kept.update((content) => ({ ...content, ...change }));
  }
}
