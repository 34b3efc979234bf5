import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { currentLanguage } from '../../core/language/current-language';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** The booking is looked after on a web page only: tells which. */
@Component({
  selector: 'corvenna-error-eurod',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'ERROR_EUROD.DESCRIPTION' | translate" [closable]="false">
      <button type="button" class="button text" (click)="openLink()">{{ link }}</button>
      <button actions type="button" class="button" (click)="close(null)">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .text {
      overflow-wrap: anywhere;
    }
  `,
})
export class ErrorEurodComponent extends ModalBase<null> {
  private readonly browser = inject(BrowserService);

  protected readonly link = this.getLink();

  protected openLink(): void {
    this.browser.open(this.link);
  }

  private getLink(): string {
    const { es, en } = inject(AppConfigurationService).get('webOnlyBookings');
    const language = currentLanguage(inject(TranslateService));
    const address = ['fr', 'en', 'it'].includes(language) ? en : es;
    return new URL(address, document.baseURI).href;
  }
}
