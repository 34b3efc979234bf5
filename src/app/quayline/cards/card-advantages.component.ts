/*
 * Lists the advantages it is given, each with an icon, a title and a text, then the help centre
 * element and a button to confirm. It holds no state of its own: the parent learns of the click
 * through understood and closes the sheet itself.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { Advantage } from './advantages';
import { CardHelpCenterComponent } from './help-center.component';

/** What a kind of card offers, to be shown in a sheet. */
@Component({
  selector: 'corvenna-card-advantages',
  imports: [CardHelpCenterComponent, IconComponent, TranslatePipe],
  template: `
    <ul class="points">
      @for (advantage of advantages(); track advantage.title) {
        <li>
          <corvenna-icon [name]="advantage.icon ?? 'corvenna-check-circle'" />
          <div>
            <strong>{{ advantage.title | translate }}</strong>
            <p class="quiet">{{ advantage.text | translate }}</p>
          </div>
        </li>
      }
    </ul>
    <app-card-help-center />
    <button type="button" class="button" (click)="understood.emit()">
      {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class CardAdvantagesComponent {
  /**
   * Titles must differ within a list, as they are the keys by which its rows are tracked.
   */
  readonly advantages = input.required<readonly Advantage[]>();
  readonly understood = output<void>();
}
