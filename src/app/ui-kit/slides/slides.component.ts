import {
  afterNextRender,
  booleanAttribute,
  Component,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  Injector,
  input,
  model,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import type { Swiper, SwiperOptions } from 'swiper/types';
import { wantsLessMotion } from '../../core/utilities/motion';
import { comesOnScreen } from '../../core/utilities/on-screen';

/**
 * Slides to swipe through. They stand in their places before the carousel's code has arrived:
 *
 *     <app-slides pager>
 *       @for (picture of pictures(); track picture) {
 *         <img class="swiper-slide" [src]="picture" alt="" />
 *       }
 *     </app-slides>
 *
 * Slides narrower than the frame get their width from the page's styles, and `slidesPerView: 'auto'`.
 */
@Component({
  selector: 'app-slides',
  template: `
    <div #frame class="swiper">
      <div class="swiper-wrapper"><ng-content /></div>
      @if (pager()) {
        <div class="swiper-pagination" aria-hidden="true"></div>
      }
      @if (scrollbar()) {
        <div class="swiper-scrollbar" aria-hidden="true"></div>
      }
    </div>
  `,
  styleUrl: './slides.component.scss',
  // The carousel draws parts of its own, and the slides are the page's.
  encapsulation: ViewEncapsulation.None,
})
export class SlidesComponent {
  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');

  /** One dot for each slide. */
  readonly pager = input(false, { transform: booleanAttribute });
  /** A bar below that tells which part of the slides is seen. */
  readonly scrollbar = input(false, { transform: booleanAttribute });
  /** As they are when the slides appear. */
  readonly options = input<SwiperOptions>({});
  /** The place of the slide on screen. Carousels that share it move together. */
  readonly shown = model(0);

  constructor() {
    const destroyRef = inject(DestroyRef);
    const injector = inject(Injector);
    const start = ({ createSwiper }: typeof import('./swiper')) => {
      const frame = this.frame().nativeElement;
      const swiper = createSwiper(frame, {
        initialSlide: this.shown(),
        observer: true,
        pagination: this.pager() && { el: '.swiper-pagination' },
        scrollbar: this.scrollbar() && { el: '.swiper-scrollbar', draggable: true },
        ...this.options(),
        ...(wantsLessMotion() && { speed: 0 }),
      });
      frame.scrollLeft = 0;
      effect(
        () => {
          swiper.slideTo(this.shown());
          // The browser has scrolled to a slide that was tapped halfway out of sight.
          swiper.el.scrollLeft = 0;
        },
        { injector },
      );
      swiper.on('slideChange', () => this.shown.set(swiper.activeIndex));
      const sight = restOutOfSight(swiper);
      sight.observe(frame);
      destroyRef.onDestroy(() => {
        sight.disconnect();
        // One that goes round and round turns back to its first slide as it goes.
        swiper.off('slideChange');
        swiper.destroy();
      });
    };
    afterNextRender(() => {
      const frame = this.frame().nativeElement;
      scrollToSlide(frame, this.shown());
      comesOnScreen(frame)
        .pipe(
          switchMap(() => import('./swiper')),
          takeUntilDestroyed(destroyRef),
        )
        .subscribe(start);
    });
  }
}

/** The slide that the carousel will begin with is seen before its code has arrived. */
function scrollToSlide(frame: HTMLElement, place: number): void {
  const slides = frame.querySelectorAll<HTMLElement>('.swiper-slide');
  if (place && slides[place]) frame.scrollLeft = slides[place].offsetLeft - slides[0].offsetLeft;
}

/** Slides that move by themselves ask for every frame, also under another page. */
function restOutOfSight({ autoplay }: Swiper): IntersectionObserver {
  let rests = false;
  return new IntersectionObserver((changes) => {
    const isSeen = changes.at(-1)?.isIntersecting === true;
    if (isSeen ? !rests : !autoplay.running) return;
    rests = !isSeen;
    if (rests) autoplay.stop();
    else autoplay.start();
  });
}
