import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** An invoice was asked for, and will come. */
@Component({
  selector: 'corvenna-modal-final-status',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'MODAL_INVOICE.TITLE' | translate" (closed)="onCloseModal()">
      <corvenna-icon name="corvenna-success" />
      <h3>{{ 'MODAL_INVOICE_CONFIRM.TITLE' | translate }}</h3>
      <p class="quiet">{{ 'MODAL_INVOICE_CONFIRM.SUBTITLE' | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="onOpenBrowser()">
          {{ 'MODAL_INVOICE_CONFIRM.BUTTON_1' | translate }}
        </button>
        <button type="button" class="button second" (click)="onCloseModal()">
          {{ 'COMMON.MODALS.MODAL_CHANGES_CONFIRMATION.BUTTON' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
  styles: `
    corvenna-icon {
      inline-size: 48px;
      block-size: 48px;
    }
  `,
})
export class ModalFinalStatusComponent extends ModalBase<object> {
  private readonly browser = inject(BrowserService);
  private readonly portal = inject(AppConfigurationService).get('invoicePortalUrl');

  protected onCloseModal(): void {
    this.close({});
  }

  protected onOpenBrowser(): void {
    this.browser.open(this.portal);
  }
}
