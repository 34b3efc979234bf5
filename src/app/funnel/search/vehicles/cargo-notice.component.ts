import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { BrowserService } from '../../../core/device/browser.service';
import { currentLanguage } from '../../../core/language/current-language';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Large vans and caravans that carry goods are booked elsewhere. */
@Component({
  selector: 'app-cargo-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'CONDITIONS_TITLE' | translate" (closed)="close({})">
      <h3>{{ texts + 'TITLE' | translate }}</h3>
      <p class="quiet">{{ texts + 'TEXT1' | translate }}</p>
      <p class="quiet">{{ texts + 'TEXT2' | translate }}</p>
      <p class="quiet">{{ texts + 'TEXT3' | translate }}</p>
      <ng-container actions>
        <button type="button" class="button text" (click)="goToUrl()">
          {{ texts + 'LINK' | translate }}
        </button>
        <button type="button" class="button" (click)="close({})">
          {{ texts + 'BTN' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class CargoNoticeComponent extends ModalBase<object> {
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  protected readonly texts = 'COMMON.MODALS.MODAL_CARGO.';

  protected goToUrl(): void {
    const site = this.configuration.get('corvennaApiDomain');
    this.browser.open(`${site}${currentLanguage(this.translate)}/servicio-de-carga`);
  }
}
