import { ChangeDetectionStrategy, Component, DestroyRef, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { SwiperOptions } from 'swiper/types';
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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InitialIntroPage {
  private readonly navigation = inject(NavController);

  private isTouched = false;
  private endTimer?: ReturnType<typeof setTimeout>;

  protected readonly options: SwiperOptions = {
    speed: 400,
    spaceBetween: 10,
    autoplay: { delay: STAY, stopOnLastSlide: true },
    on: { reachEnd: () => this.endSoon() },
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.endTimer));
  }

  /** Whoever takes the slides in hand leaves when they like. */
  protected touch(): void {
    this.isTouched = true;
    clearTimeout(this.endTimer);
  }

  protected end(): void {
    clearTimeout(this.endTimer);
    void this.navigation.navigateRoot('/tabs/next-trip', { queryParams: { initialIntro: true } });
  }

  private endSoon(): void {
    if (!this.isTouched) this.endTimer = setTimeout(() => this.end(), STAY);
  }
}
