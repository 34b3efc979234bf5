import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '../../core/device/browser.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** What travellers pay for emissions, and why. */
@Component({
  selector: 'corvenna-ets-charge-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    @let texts = 'ACCOMMODATION.ETS_CHARGE.';
    @let page = texts + 'URL' | translate;
    <corvenna-dialog
      icon="corvenna-info"
      [heading]="texts + 'TITLE' | translate"
      (closed)="close({})"
    >
      <p class="quiet">{{ texts + 'BODY' | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="close({})">
          {{ texts + 'BUTTONS.OK' | translate }}
        </button>
        <button type="button" class="button text" (click)="openExternalPage(page)">
          {{ texts + 'BUTTONS.MORE' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class EtsChargeComponent extends ModalBase<object> {
  private readonly browser = inject(BrowserService);

  protected openExternalPage(address: string): void {
    this.browser.open(address);
  }
}
