import { Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { currentLanguage } from '../../core/language/current-language';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import type { IconName } from '../../ui-kit/icon/icon.component';

const texts = 'COMMON.MODALS.MODAL_ACCOMMODATION_NOT_AVAILABLE.';

/** A change can't be made: the hold is full, nothing fits, or only the booking team can help. */
@Component({
  selector: 'corvenna-accommodation-not-available',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [icon]="icon()" [heading]="heading() | translate" (closed)="closeModal()">
      @if (isCar()) {
        <p class="strong">{{ texts + 'TITLE_2' | translate }}</p>
        <p class="quiet">{{ texts + 'MAIN_3' | translate }}</p>
      } @else {
        @if (notPlaning()) {
          <p class="strong">{{ texts + 'TITLE_2' | translate }}</p>
          <p class="quiet">{{ texts + 'MAIN_2' | translate }}</p>
        } @else {
          <p class="quiet">{{ texts + 'MAIN' | translate }}</p>
          <p class="quiet">
            <strong>{{ texts + 'LINK1' | translate }}</strong>&ngsp;
            <a [href]="requestForm" (click)="seeTerms($event)">{{ texts + 'LINK2' | translate }}</a>
          </p>
        }
        <p class="quiet">{{ texts + 'APOLOGIZE' | translate }}</p>
      }
      <button actions type="button" class="button" [class.second]="isCar()" (click)="closeModal()">
        {{ texts + (isCar() ? 'BUTTON_2' : 'BUTTON') | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class AccommodationNotAvailableComponent extends ModalBase<object> {
  private readonly browser = inject(BrowserService);

  protected readonly texts = texts;

  /** What was to be changed: of vehicles, unless it is said otherwise. */
  readonly heading = input(texts + 'HEADER');
  readonly icon = input<IconName>('corvenna-blue-car-big');
  /** No crossing fits the change. */
  readonly notPlaning = input(false);
  /** There is no room in the hold. */
  readonly isCar = input(false);

  /** Of the help centre, where the booking team is written to. */
  protected readonly requestForm =
    inject(AppConfigurationService).get('helpCenterUrl') +
    `hc/${currentLanguage(inject(TranslateService))}/requests/new`;

  protected closeModal(): void {
    this.close({});
  }

  /** Over the app: the notice stays open under the page. */
  protected seeTerms(event: Event): void {
    event.preventDefault();
    this.browser.open(this.requestForm);
  }
}
