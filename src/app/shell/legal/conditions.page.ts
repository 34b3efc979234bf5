import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '../../ui-kit/header/header.component';

/** What whoever uses the app agrees to. */
@Component({
  selector: 'app-conditions',
  imports: [HeaderComponent, IonContent, TranslatePipe],
  template: `
    <app-header [heading]="'BURGER_MENU.SCREENS.CONFIG.TERMINOS' | translate" />
    <ion-content>
      <div class="page">
        @for (clause of clauses; track clause) {
          <p>{{ 'BURGER_MENU.SCREENS.TERMINOS.' + clause | translate }}</p>
        }
      </div>
    </ion-content>
  `,
})
export class ConditionsPage {
  protected readonly clauses = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
}
