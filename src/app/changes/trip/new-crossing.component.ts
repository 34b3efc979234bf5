import { Component, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { backAndClose } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';

/**
 * Tells what comes next for whoever chooses another crossing, and leads there. What has to be known
 * before stands between the texts, which are keys, and the button.
 */
@Component({
  selector: 'app-new-crossing',
  imports: [HeaderComponent, IonContent, TranslatePipe],
  template: `
    <app-header
      [heading]="heading() | translate"
      [options]="headerOptions"
      (buttonPressed)="close()"
    />
    <ion-content>
      <div class="page">
        <h2 class="question">{{ question() | translate }}</h2>
        @for (text of texts(); track text) {
          <p>{{ text | translate }}</p>
        }
        <ng-content />
        <button
          type="button"
          class="button"
          [attr.id]="buttonId()"
          [disabled]="!isReady()"
          (click)="next.emit()"
        >
          {{ button() | translate }}
        </button>
      </div>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class NewCrossingComponent {
  private readonly navigation = inject(NavController);

  readonly heading = input.required<string>();
  readonly question = input.required<string>();
  readonly texts = input.required<readonly string[]>();
  readonly button = input.required<string>();
  readonly buttonId = input<string>();
  readonly isReady = input(true);
  readonly next = output();

  protected readonly headerOptions = backAndClose;

  /** There is no page under this one: the menu made room for it. */
  protected close(): void {
    void this.navigation.navigateBack('/change-my-trip');
  }
}
