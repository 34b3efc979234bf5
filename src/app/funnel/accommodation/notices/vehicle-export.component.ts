import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { BrowserService } from '../../../core/device/browser.service';
import { currentLanguage } from '../../../core/language/current-language';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** On the way to Algeria a vehicle that is only exported needs a permission first. */
@Component({
  selector: 'app-info-vehicle-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_INFO_VEHICLE.TITLE' | translate"
      (closed)="close({})"
    >
      <p class="quiet">
        {{ 'COMMON.MODALS.MODAL_INFO_VEHICLE.TEXT_1' | translate }}
        <strong>{{ 'COMMON.MODALS.MODAL_INFO_VEHICLE.NEGRITA_1' | translate }}</strong>
      </p>
      <p class="quiet">
        {{ 'COMMON.MODALS.MODAL_INFO_VEHICLE.TEXT_2' | translate }}
        <a [href]="article" (click)="onOpenBrowser($event)">{{ article }}</a>
      </p>
      <p class="quiet">{{ 'COMMON.MODALS.MODAL_INFO_VEHICLE.MORE_INFO' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_INFO_VEHICLE.BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class VehicleExportComponent extends ModalBase<object> {
  private readonly browser = inject(BrowserService);

  protected readonly article =
    inject(AppConfigurationService).get('helpCenterUrl') +
    `hc/${currentLanguage(inject(TranslateService))}/articles/200000000003`;

  /** Over the app: the notice stays open under the article. */
  protected onOpenBrowser(event: Event): void {
    event.preventDefault();
    this.browser.open(this.article);
  }
}
