/*
 * Asks for the name of the new card and keeps it among the wizard's choices. Each change goes
 * through keep() into the name signal, which decides whether the button can be pressed, and from
 * there into CardWizard, whose goOn() leads to the next step.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AliasChoiceComponent } from '../../cards/alias-choice.component';
import { CardWizard } from '../wizard/card-wizard';

/** What the new card is to be called. */
@Component({
  selector: 'corvenna-alias',
  imports: [AliasChoiceComponent, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'FOR_OTHER_ADULT.ALIAS.SELECT_ALIAS' | translate }}</h2>
        <p class="quiet">{{ 'FOR_OTHER_ADULT.ALIAS.DESCRIPTION_ALIAS' | translate }}</p>
        <app-alias-choice [usual]="wizard.alias" [name]="name()" (nameChange)="keep($event)" />
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" class="button" [disabled]="!name()" (click)="wizard.goOn()">
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class AliasPage {
  protected readonly wizard = inject(CardWizard);
  protected readonly name = signal(this.wizard.choices.data?.aliasCard ?? '');

  /**
   * An emptied field empties only the signal. With "Ana" stored, clearing the text disables the
   * button, while the wizard's choices still hold "Ana".
   */
  protected keep(name: string): void {
    this.name.set(name);
    // Until a name is typed the one before holds, also for whoever steps back.
    if (name) this.wizard.choices.set({ aliasCard: name });
  }
}
