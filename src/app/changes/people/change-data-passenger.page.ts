import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangeSessionService } from '../../booking/session/change-session.service';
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
        (click)="showOption('/change-data-accommodation')"
      />
      <app-option-card
        icon="corvenna-wheelchair"
        [title]="texts + 'TITLES.TITLE_4' | translate"
        [subtitle]="texts + 'SUBTITLES.SUBTITLE_4' | translate"
        [id]="'special-assistance'"
        (click)="showOption('/change-data-special-assistance')"
      />
    </app-change-menu>
  `,
})
export class ChangeDataPassengerPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly navigation = inject(NavController);

  protected readonly texts = 'CHANGE_RESERVATION_PASSENGER.';

  ionViewWillEnter(): void {
    this.changes.leave();
  }

  protected showOption(route: string): void {
    void this.navigation.navigateForward(route);
  }

  protected close(): void {
    void this.navigation.navigateBack('/change-reservation');
  }
}
