import { Component, inject, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../../core/device/browser.service';
import { WarningComponent } from '../../../ui-kit/warning/warning.component';

/** On busy days the discounts for the young and for people over 60 don't hold. */
@Component({
  selector: 'app-age-discount-warning',
  imports: [TranslatePipe, WarningComponent],
  template: `
    <app-warning icon="corvenna-info-primary-light" [heading]="texts + 'TXT_1' | translate">
      <p class="quiet">{{ texts + 'WARNING' | translate }}</p>
      <button type="button" class="button text" (click)="openLinkDescription()">
        {{ texts + 'URL_TEXT' | translate }} {{ texts + 'URL_TEXT_LINK' | translate }}
      </button>
      <button type="button" class="button" (click)="goToSearchWithoutBonus.emit()">
        {{ texts + 'REPETIR_BUSQUEDA_SIN_DESCUENTO' | translate }}
      </button>
    </app-warning>
  `,
})
export class AgeDiscountWarningComponent {
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  readonly goToSearchWithoutBonus = output<void>();

  protected readonly texts = 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL_DISCOUNT_AGE.';

  protected openLinkDescription(): void {
    this.browser.open(this.translate.instant('DISCOUNT_LINK.LINK_1'));
  }
}
