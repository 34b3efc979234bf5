import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '../../ui-kit/header/header.component';

/** What becomes of the traveller's data. */
@Component({
  selector: 'app-privacy-policies',
  imports: [HeaderComponent, IonContent, TranslatePipe],
  template: `
    <app-header [heading]="'BURGER_MENU.SCREENS.CONFIG.POLITICA' | translate" />
    <ion-content>
      <div class="page">
        @for (section of [1, 2, 3]; track section) {
          <section>
            <h2>{{ 'BURGER_MENU.SCREENS.PRIVACIDAD.' + section | translate }}</h2>
            <p>{{ 'BURGER_MENU.SCREENS.PRIVACIDAD.' + section + '_SUBTITLE' | translate }}</p>
          </section>
        }
      </div>
    </ion-content>
  `,
})
export class PrivacyPoliciesPage {}
