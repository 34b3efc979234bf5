import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { SystemBrowser } from '../../../core/device/system-browser';
import { ModalBase } from '../../../shell/dialogs/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** On the way to Algeria a vehicle that is only exported needs a permission first. */
@Component({
  selector: 'app-info-vehicle-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close({})">
      <p class="quiet">
        {{ texts + 'TEXT_1' | translate }} <strong>{{ texts + 'NEGRITA_1' | translate }}</strong>
      </p>
      <p class="quiet">
        {{ texts + 'TEXT_2' | translate }}
        <a [href]="article" (click)="onOpenBrowser($event)">{{ article }}</a>
      </p>
      <p class="quiet">{{ texts + 'MORE_INFO' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ texts + 'BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VehicleExportComponent extends ModalBase<object> {
  private readonly browser = inject(SystemBrowser);

  protected readonly texts = 'COMMON.MODALS.MODAL_INFO_VEHICLE.';
  protected readonly article =
    inject(AppConfigurationService).get('helpCenterUrl') +
    `hc/${inject(TranslateService).getCurrentLang()}/articles/200000000003`;

  /** Over the app: the notice stays open under the article. */
  protected onOpenBrowser(event: Event): void {
    event.preventDefault();
    void this.browser.open(this.article);
  }
}
