import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { HelpCentreComponent } from './help-centre.component';

/** "Any questions?" */
@Component({
  selector: 'app-questions',
  imports: [HelpCentreComponent, IconComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    <p>
      <corvenna-icon name="corvenna-chat" />
      {{ texts + 'TEXT_2' | translate }}
    </p>
    <app-help-centre />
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
  protected readonly texts = 'CONFIRMATION.QUESTIONS.';
}
