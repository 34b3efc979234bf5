import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { backAndClose } from '../../ui-kit/header/header-options';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { OptionCardComponent } from '../hub/option-card.component';

/** What can change for the travellers of a stored booking. */
@Component({
  selector: 'app-change-data-passenger',
  imports: [HeaderComponent, IconComponent, IonContent, OptionCardComponent, TranslatePipe],
  template: `
    <app-header
      [heading]="texts + 'HEADER' | translate"
      [options]="headerOptions"
      (buttonPressed)="close()"
    />
    <ion-content>
      <main class="page">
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
        <div class="notice">
          <corvenna-icon name="corvenna-info" />
          <p>
            <strong>{{ texts + 'BOTTOMTEXT_BOLD' | translate }}</strong>
            {{ texts + 'BOTTOMTEXT' | translate }}
          </p>
        </div>
      </main>
    </ion-content>
  `,
})
export class ChangeDataPassengerPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly navigation = inject(NavController);

  protected readonly texts = 'CHANGE_RESERVATION_PASSENGER.';
  protected readonly headerOptions = backAndClose;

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
