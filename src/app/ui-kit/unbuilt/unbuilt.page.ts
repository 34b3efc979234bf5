import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands at every address whose page isn't built yet. */
@Component({
  selector: 'app-unbuilt',
  imports: [IonContent, RouterLink, TranslatePipe],
  template: `
    <ion-content>
      <div>
        <img src="assets/images/Logo.svg" alt="Corvenna" width="147" height="30" />
        <h2>{{ 'UNBUILT.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'UNBUILT.TEXT' | translate }}</p>
        <a class="button" routerLink="/tabs/next-trip" replaceUrl>
          {{ 'COMMON.BUTTONS.GO_TO_HOME' | translate }}
        </a>
      </div>
    </ion-content>
  `,
  styles: `
    div {
      display: grid;
      gap: 14px;
      align-content: center;
      justify-items: center;
      min-block-size: 100%;
      padding: 24px;
      text-align: center;
    }

    .button {
      max-inline-size: 340px;
      margin-block-start: 14px;
    }
  `,
})
export class UnbuiltPage {}
