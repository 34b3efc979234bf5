import { Swiper } from 'swiper';
import { A11y, Autoplay, Keyboard, Pagination, Scrollbar } from 'swiper/modules';
import type { SwiperOptions } from 'swiper/types';

export function createSwiper(frame: HTMLElement, options: SwiperOptions): Swiper {
  return new Swiper(frame, {
    modules: [A11y, Autoplay, Keyboard, Pagination, Scrollbar],
    // Screen readers would speak a whole slide whenever anything in it changes.
    a11y: { wrapperLiveRegion: false },
    ...options,
  });
}
