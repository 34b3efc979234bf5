import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangeMenuPage } from '../hub/change-menu-page';
import { ChangeMenuComponent } from '../hub/change-menu.component';
import { OptionCardComponent } from '../hub/option-card.component';

/** What can change for the travellers of a stored booking. */
@Component({
  selector: 'app-change-data-passenger',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu
      [heading]="texts + 'HEADER'"
      [noticeStart]="texts + 'BOTTOMTEXT_BOLD'"
      [notice]="texts + 'BOTTOMTEXT'"
      (left)="close()"
    >
      <app-option-card
        icon="corvenna-seat"
        [title]="texts + 'TITLES.TITLE_1' | translate"
        [subtitle]="texts + 'SUBTITLES.SUBTITLE_1' | translate"
        [id]="'change-accommodation'"
        (click)="open('/change-data-accommodation')"
      />
      <app-option-card
        icon="corvenna-wheelchair"
        [title]="texts + 'TITLES.TITLE_4' | translate"
        [subtitle]="texts + 'SUBTITLES.SUBTITLE_4' | translate"
        [id]="'special-assistance'"
        (click)="open('/change-data-special-assistance')"
      />
    </app-change-menu>
  `,
})
export class ChangeDataPassengerPage extends ChangeMenuPage {
  protected readonly texts = 'CHANGE_RESERVATION_PASSENGER.';
}
