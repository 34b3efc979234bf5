import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import type { AccommodationProductContent } from '../../../core/content/accommodation-product-content';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { ConditionsLinkComponent } from '../../../booking-view/fare-conditions/conditions-link.component';
import { AccommodationDescriptionComponent } from './accommodation-description.component';

/** The better version of a seat or cabin, with what it costs on top. */
@Component({
  selector: 'app-booking-item-card-2',
  imports: [
    AccommodationDescriptionComponent,
    ConditionsLinkComponent,
    RenderPricePipe,
    TranslatePipe,
  ],
  template: `
    @if (dataProductsLr(); as content) {
      <div class="pitch">
        <h3>{{ content.descripcionNivel2 }}</h3>
        <p class="quiet">{{ content.detalleNivel2 }}</p>
      </div>
    }
    <app-accommodation-description
      [offer]="product()"
      [ship]="buque()"
      [content]="dataProductsLr()"
      [featureIcon]="dataProductsLr()?.iconoNivel2 || 'corvenna-description-pet'"
    />
    <div class="choice">
      <div class="fare">
        <p>
          <span class="price">{{ isDearer() ? '+' : '' }}{{ supplement() | renderPrice }}</span>
          {{ 'ACCOMMODATION.MODAL_2.BY_TRAVEL' | translate }}
        </p>
        <app-conditions-link [offer]="product()" />
      </div>
      <button type="button" class="button" (click)="selectedAccommodation.emit(product())">
        {{ 'ACCOMMODATION.MODAL_2.BUTTON' | translate }} {{ product().tipoNombre }}
      </button>
      <button type="button" class="button text" (click)="selectedAccommodation.emit(null)">
        {{ 'ACCOMMODATION.MODAL_2.BUTTON_BACK' | translate }} {{ productBack().tipoNombre }}
      </button>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .pitch {
      padding: 14px 16px;
    }

    .fare {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
    }

    .choice {
      display: grid;
      gap: 8px;
      padding: 12px 16px;
    }
  `,
  host: { class: 'card' },
})
export class UpgradeCardComponent {
  readonly product = input.required<AccommodationOffer>();
  /** What the traveller has picked. */
  readonly productBack = input.required<AccommodationOffer>();
  /** Code of the ship. */
  readonly buque = input.required<string>();
  readonly dataProductsLr = input<AccommodationProductContent>();
  /** Null: the traveller keeps to their pick. */
  readonly selectedAccommodation = output<AccommodationOffer | null>();

  protected readonly supplement = computed(() => {
    const [rate] = this.product().tarifas;
    const [picked] = this.productBack().tarifas;
    return rate && picked ? rate.importeTarifa - picked.importeTarifa : 0;
  });
  protected readonly isDearer = computed(() => this.supplement() > 0);
}
