import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import { findAccommodationContent } from '../../../core/content/accommodation-product-content';
import { LiferayService } from '../../../core/content/liferay.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { UpgradeCardComponent } from './upgrade-card.component';

/** Offers something better than what was picked. Gives it, or null when the pick holds. */
@Component({
  selector: 'app-select-cabin-seat-2',
  imports: [DialogComponent, TranslatePipe, UpgradeCardComponent],
  template: `
    <corvenna-dialog
      [heading]="'ACCOMMODATION.MODAL_2.SELECT_SEAT' | translate"
      (closed)="close(null)"
    >
      <app-booking-item-card-2
        [product]="upgrade()"
        [productBack]="dataRateBack()"
        [buque]="buque()"
        [dataProductsLr]="content()"
        (selectedAccommodation)="close($event)"
      />
    </corvenna-dialog>
  `,
})
export class SelectUpgradeComponent extends ModalBase<AccommodationOffer | null> {
  private readonly contents = inject(LiferayService).lrProductsSectionPers;

  readonly upgrade = input.required<AccommodationOffer>();
  /** What the traveller has picked. */
  readonly dataRateBack = input.required<AccommodationOffer>();
  /** Code of the ship. */
  readonly buque = input.required<string>();

  protected readonly content = computed(() =>
    findAccommodationContent(this.contents(), this.buque(), this.upgrade().codAcomodacion),
  );

  /** Whoever goes back has still picked a seat. */
  override onBackKey(): boolean {
    this.close(null);
    return true;
  }
}
