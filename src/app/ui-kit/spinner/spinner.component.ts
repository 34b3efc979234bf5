import { Component } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';

/** Something is on its way. The kit's own spinner has no name for screen readers. */
@Component({
  selector: 'app-spinner',
  imports: [IonSpinner, TranslatePipe],
  template: `<ion-spinner name="crescent" [attr.aria-label]="'ADD_CARDS.LOADING' | translate" />`,
  styles: `
    :host {
      display: grid;
      place-content: center;
      min-block-size: 124px;
      color: var(--sea);
    }
  `,
})
export class SpinnerComponent {}
