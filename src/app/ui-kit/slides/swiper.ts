import { Swiper } from 'swiper';
import { A11y, Autoplay, Keyboard, Pagination, Scrollbar } from 'swiper/modules';
import type { SwiperOptions } from 'swiper/types';

export function createSwiper(frame: HTMLElement, options: SwiperOptions): Swiper {
  return new Swiper(frame, {
    modules: [A11y, Autoplay, Keyboard, Pagination, Scrollbar],
    ...options,
  });
}
