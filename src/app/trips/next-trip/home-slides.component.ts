/*
 * Shows the editors' slides in a carousel and hands the address behind a tapped button to its
 * parent through `opened`; it opens nothing itself. CompanyLinkService turns the `url` of a slide
 * into that address, and a slide that lacks either a button text or an address gets no button.
 */
import { Component, inject, input, output } from '@angular/core';
import type { ShownSlide } from '../../core/content/home-content.service';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { wantsLessMotion } from '../../core/utilities/motion';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SlidesComponent } from '../../ui-kit/slides/slides.component';

/** Ideas of the editors, one after the other. */
@Component({
  selector: 'app-home-slides',
  imports: [IconComponent, SlidesComponent],
  template: `
    <app-slides
      [options]="{
        slidesPerView: 'auto',
        spaceBetween: 12,
        speed: 300,
        loop: slides().length > 2,
        autoplay: !wantsLessMotion() && { delay: 3000 },
      }"
    >
      @for (slide of slides(); track $index) {
        <article class="swiper-slide card">
          @if (slide.imagenURL) {
            <img [attr.src]="slide.imageBase64" alt="" />
          }
          <h3>{{ slide.titulo }}</h3>
          <p class="quiet">{{ slide.texto }}</p>
          @if (slide.textoBoton && links.addressOf(slide.url); as address) {
            <button type="button" class="button text" (click)="opened.emit(address)">
              {{ slide.textoBoton }}
              <corvenna-icon name="corvenna-blue-arrow-right" />
            </button>
          }
        </article>
      }
    </app-slides>
  `,
  styleUrl: './home-slides.component.scss',
})
export class HomeSlidesComponent {
  /**
   * It loops from three slides on; with two, `length > 2` is false and the row has an end.
   */
  readonly slides = input.required<readonly ShownSlide[]>();
  /** Address of the page behind a slide. */
  readonly opened = output<string>();

  protected readonly links = inject(CompanyLinkService);
  /**
   * The function itself, not its answer: the template can call only what the class holds.
   */
  protected readonly wantsLessMotion = wantsLessMotion;
}
