import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** A draft that nothing leads to: luggage can't be added to a vehicle yet. */
@Component({
  selector: 'app-add-baggage',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe],
  template: `
    <app-header [heading]="'ADD_BAGGAGE.TITLE' | translate" [options]="headerOptions" />
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'ADD_BAGGAGE.TEXT1' | translate }}</h2>
        <p>{{ 'ADD_BAGGAGE.TEXT2' | translate }}</p>
        <div class="selects">
          @for (field of ['TYPE', 'QUANTITY']; track field) {
            <label class="field">
              <span>{{ 'ADD_BAGGAGE.' + field | translate }}</span>
              <select>
                <option></option>
                @for (entry of entries; track $index) {
                  <option>{{ entry }}</option>
                }
              </select>
            </label>
          }
        </div>
        <p class="add">
          <corvenna-icon name="corvenna-plus-blue" />
          {{ 'ADD_BAGGAGE.ADD' | translate }}
        </p>
      </div>
    </ion-content>
  `,
  styles: `
    .selects {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 12px;
    }

    .add {
      display: flex;
      gap: 8px;
      color: var(--sea-700);
    }
  `,
})
export class AddBaggagePage {
  protected readonly headerOptions = { buttons: { back: true, close: true } };
  protected readonly entries = ['111', '111', '111'];
}
