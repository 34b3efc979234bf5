import { inject, Service } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import { NumberUtils } from '../../core/utilities/number-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { ChangeFinalPriceModalComponent } from './change-final-price-modal.component';

/** The company's sum may differ from the app's by two cents without the price having changed. */
export const isSamePrice = (one: number, other: number): boolean =>
  NumberUtils.getDifference(one, other) <= 0.02;

@Service()
export class PriceChangeService {
  private readonly modals = inject(ModalService);

  /** Asks whether to buy at the new price, if it is another one than the traveller has seen. */
  async isAccepted(oldPrice: number, newPrice: number): Promise<boolean> {
    if (isSamePrice(oldPrice, newPrice)) return true;
    return firstValueFrom(
      this.modals
        .show('white', {
          childComponent: ChangeFinalPriceModalComponent,
          cssClass: 'modal-100',
          parameters: { oldPrice, newPrice },
        })
        .pipe(map(({ accepted }) => accepted)),
    );
  }
}
