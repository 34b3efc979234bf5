import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { IdleFootComponent } from './idle-foot.component';

/** A draft that nothing leads to: restaurant vouchers can't be changed yet. */
@Component({
  selector: 'app-edit-food-bonus',
  imports: [
    HeaderComponent,
    IconComponent,
    IdleFootComponent,
    IonContent,
    RenderPricePipe,
    TranslatePipe,
  ],
  template: `
    <app-header [heading]="'EDIT_FOOD.TITLE' | translate" [options]="headerOptions" />
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'EDIT_FOOD.TEXT1' | translate }}</h2>
        <section class="card">
          <h3>
            <corvenna-icon name="corvenna-meal" />
            {{ 'EDIT_FOOD.BONUS' | translate }}
          </h3>
          @for (option of ['OP1', 'OP2', 'OP3']; track option) {
            <div class="answer" [class.chosen]="$index === foodOptionSelected">
              <label class="option">
                <input type="radio" name="voucher" value="S" />
                {{ 'EDIT_FOOD.' + option | translate }}
              </label>
              <p class="price-row">
                <span class="small quiet">{{ 'EDIT_FOOD.SEE_DETAILS' | translate }}</span>
                @if ($index === foodOptionSelected) {
                  <span class="small">
                    <corvenna-icon name="corvenna-check-blue" />
                    {{ 'EDIT_FOOD.ROUNDED' | translate }}
                  </span>
                } @else {
                  <strong>{{ 50 | renderPrice }}</strong>
                }
              </p>
            </div>
          }
        </section>
        <p>{{ 'EDIT_FOOD.CANCEL' | translate }}</p>
      </div>
    </ion-content>
    <app-idle-foot />
  `,
  styles: `
    section {
      display: grid;
      gap: 10px;
      padding: 14px 16px;
    }

    h3 {
      display: flex;
      gap: 10px;
    }

    corvenna-icon {
      color: var(--sea);
    }

    .small > corvenna-icon {
      inline-size: 16px;
      block-size: 16px;
      vertical-align: -3px;
    }
  `,
})
export class EditFoodBonusPage {
  protected readonly headerOptions = { buttons: { back: true, close: true } };
  protected readonly foodOptionSelected = 0;
}
