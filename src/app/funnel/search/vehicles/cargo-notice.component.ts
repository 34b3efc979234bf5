import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '../../../core/device/browser.service';
import { CompanySiteService } from '../../../core/links/company-site.service';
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
  private readonly site = inject(CompanySiteService);
  private readonly browser = inject(BrowserService);

  protected readonly texts = 'COMMON.MODALS.MODAL_CARGO.';

  protected goToUrl(): void {
    this.browser.open(this.site.pageOf('servicio-de-carga'));
  }
}
