import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../core/device/browser.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** "Any questions?" */
@Component({
  selector: 'app-questions',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    <p>
      <corvenna-icon name="corvenna-chat" />
      {{ texts + 'TEXT_2' | translate }}
    </p>
    <button type="button" class="button second" (click)="openHelpCenter()">
      {{ texts + 'BTN_1' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
      padding: 16px;
    }

    p {
      display: flex;
      align-items: center;
      gap: 12px;
    }

    corvenna-icon {
      flex: none;
      color: var(--sea);
    }
  `,
  host: { class: 'card' },
})
export class QuestionsComponent {
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  protected readonly texts = 'CONFIRMATION.QUESTIONS.';

  protected openHelpCenter(): void {
    this.browser.open(this.translate.instant('HOME.LINK_HELP_CENTER'));
  }
}
