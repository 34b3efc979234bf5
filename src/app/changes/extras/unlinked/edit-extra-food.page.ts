import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** A draft that nothing leads to, and that holds nothing yet. */
@Component({
  selector: 'app-edit-extra-food',
  imports: [IonContent],
  template: `
    <h1 class="bar">{{ title }}</h1>
    <ion-content />
  `,
})
export class EditExtraFoodPage {
  protected readonly title = 'edit-extra-food';
}
