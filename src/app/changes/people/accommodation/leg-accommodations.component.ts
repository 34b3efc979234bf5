import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, model, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AccommodationKind } from '../../../booking/codes/accommodation-codes';
import { AccommodationSheetComponent } from '../../../booking-view/accommodation-sheet/accommodation-sheet.component';
import { findAccommodationContent } from '../../../core/content/accommodation-product-content';
import { LiferayService } from '../../../core/content/liferay.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import type { LegAccommodations, SoldAccommodation } from './change-accommodation.service';

/** The seats or cabins of one crossing, and what else its travellers can have. */
@Component({
  selector: 'app-leg-accommodations',
  imports: [
    AboutPipe,
    AccommodationSheetComponent,
    IconComponent,
    NgTemplateOutlet,
    RenderPricePipe,
    TranslatePipe,
  ],
  templateUrl: './leg-accommodations.component.html',
  styleUrl: './leg-accommodations.component.scss',
  host: { class: 'card' },
})
export class LegAccommodationsComponent {
  private readonly contents = inject(LiferayService).lrProductsSectionPers;

  readonly accommodations = input.required<LegAccommodations>();
  readonly passengers = input.required<number>();
  readonly chosen = model.required<SoldAccommodation>();
  /** What it costs from now on, since the other way has none. */
  readonly priceWithoutOffer = input<number>();

  protected readonly texts = 'CHANGE_DATA_ACCOMMODATION.';
  protected readonly isOpen = signal(false);
  protected readonly described = signal<SoldAccommodation | null>(null);

  protected readonly offerTexts = computed(() => {
    const way = this.accommodations().leg === 'ida' ? 'GO' : 'LAP';
    return {
      conflict: `COMMON.MODALS.MODAL_NEW_PRICE.BODY_${way}_1`,
      price: `COMMON.MODALS.MODAL_NEW_PRICE.NEW_PRICE_${way}`,
    };
  });
  protected readonly isChanged = computed(() => this.chosen() !== this.accommodations().booked);
  protected readonly icon = computed(() =>
    this.chosen().offer.tipoNombre.startsWith(AccommodationKind.camaroteCL)
      ? 'corvenna-bed'
      : 'corvenna-seat',
  );
  protected readonly content = computed(() => {
    const code = this.described()?.offer.codAcomodacion ?? '';
    return findAccommodationContent(
      this.contents(),
      this.accommodations().sailing.codigoBuque,
      code,
    );
  });

  /** A second tap gives the choice up. */
  protected tap(one: SoldAccommodation): void {
    if (one === this.chosen()) this.chosen.set(this.accommodations().booked);
  }
}
