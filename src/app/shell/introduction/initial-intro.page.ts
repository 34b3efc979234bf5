import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { Swiper, SwiperOptions } from 'swiper/types';
import { DeepLinkService } from '../../core/links/deep-link.service';
import { ConsentService } from '../../core/outside/consent.service';
import { wantsLessMotion } from '../../core/utilities/motion';
import { SlidesComponent } from '../../ui-kit/slides/slides.component';

/** Milliseconds that each slide stays. */
const STAY = 2000;

/** What the app is good for, in three slides that run by themselves. Shown once. */
@Component({
  selector: 'app-initial-intro',
  imports: [SlidesComponent, TranslatePipe],
  template: `
    <app-slides pager [options]="options" (pointerdown)="touch()">
      @for (step of [1, 2, 3]; track step) {
        <section class="swiper-slide">
          <img [src]="'assets/icons/corvenna-splash-info-' + step + '.svg'" alt="" />
          <h1>{{ 'INFO_INIT_SPLASH.TITLES.TITLE_' + step | translate }}</h1>
          <p class="quiet">{{ 'INFO_INIT_SPLASH.TEXTS.TEXT_' + step | translate }}</p>
          <button type="button" class="button text" (click)="end()">
            {{ 'INFO_INIT_SPLASH.LINKS.LINK_1' | translate }}
          </button>
        </section>
      }
    </app-slides>
  `,
  styleUrl: './initial-intro.page.scss',
  host: { role: 'main' },
})
export class InitialIntroPage {
  private readonly navigation = inject(NavController);
  private readonly consent = inject(ConsentService);
  private readonly links = inject(DeepLinkService);
  private readonly destroyRef = inject(DestroyRef);

  /** Nor does anything move by itself where the phone asks for less motion. */
  private isInHand = wantsLessMotion();
  private endTimer?: ReturnType<typeof setTimeout>;

  protected readonly options: SwiperOptions = {
    speed: 400,
    spaceBetween: 10,
    autoplay: !this.isInHand && {
      ...{ delay: STAY, stopOnLastSlide: true, disableOnInteraction: true },
    },
    on: { init: (slides) => this.runWhileSeen(slides), reachEnd: () => this.endSoon() },
  };

  constructor() {
    this.destroyRef.onDestroy(() => clearTimeout(this.endTimer));
  }

  /** Whoever takes the slides in hand leaves when they like. */
  protected touch(): void {
    this.isInHand = true;
    clearTimeout(this.endTimer);
  }

  protected end(): void {
    clearTimeout(this.endTimer);
    // Many install the app by a link, and want to go where it leads.
    const { page } = this.links;
    if (page) void this.navigation.navigateRoot([...page]);
    else
      void this.navigation.navigateRoot('/tabs/next-trip', { queryParams: { initialIntro: true } });
  }

  /** On a first start the question for consent lies over them. */
  private runWhileSeen(slides: Swiper): void {
    this.consent.isAsking$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((isAsking) => {
      clearTimeout(this.endTimer);
      if (isAsking) slides.autoplay.stop();
      else if (slides.isEnd) this.endSoon();
      else if (!this.isInHand) slides.autoplay.start();
    });
  }

  private endSoon(): void {
    if (!this.isInHand) this.endTimer = setTimeout(() => this.end(), STAY);
  }
}
