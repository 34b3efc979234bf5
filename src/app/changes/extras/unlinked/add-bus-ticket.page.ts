import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraCardComponent } from '../../../booking-view/extras/extra-card.component';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { HeaderTheme } from '../../../ui-kit/header/header-options';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { IdleFootComponent } from './idle-foot.component';

/** A draft that nothing leads to: tickets for the bus on Formentera can't be bought yet. */
@Component({
  selector: 'app-add-bus-ticket',
  imports: [
    CounterComponent,
    ExtraCardComponent,
    HeaderComponent,
    IconComponent,
    IdleFootComponent,
    IonContent,
    TranslatePipe,
  ],
  template: `
    <app-header [heading]="'BUS_TICKET.TITLE' | translate" [options]="headerOptions" />
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'BUS_TICKET.TEXT1' | translate }}</h2>
        <p>{{ 'BUS_TICKET.TEXT2' | translate }}</p>
        @for (route of ['BLUE', 'YELLOW']; track route) {
          @let name = 'BUS_TICKET.' + route | translate;
          <section class="card">
            <corvenna-extra-card
              [heading]="name"
              [price]="7"
              [per]="'BUS_TICKET.X_TICKET' | translate"
            >
              <corvenna-icon name="corvenna-bus" />
              <app-counter [name]="name" [value]="0" />
            </corvenna-extra-card>
          </section>
        }
      </div>
    </ion-content>
    <app-idle-foot />
  `,
  styles: `
    section {
      padding: 14px 16px;
    }
  `,
})
export class AddBusTicketPage {
  protected readonly headerOptions = {
    buttons: { back: true, close: true },
    theme: HeaderTheme.white,
  };
}
