import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../core/device/browser.service';

/** The way to the company's help centre. */
@Component({
  selector: 'app-help-centre',
  imports: [TranslatePipe],
  template: `
    <button type="button" class="button second" (click)="open()">
      {{ 'CONFIRMATION.QUESTIONS.BTN_1' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class HelpCentreComponent {
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  protected open(): void {
    this.browser.open(this.translate.instant('HOME.LINK_HELP_CENTER'));
  }
}
