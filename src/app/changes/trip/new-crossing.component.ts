import { Component, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { backAndClose } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/**
 * Tells what comes next for whoever chooses another crossing, and leads there. What has to be known
 * before stands between the texts, which are keys, and the button.
 */
@Component({
  selector: 'app-new-crossing',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe],
  template: `
    <app-header
      [heading]="heading() | translate"
      [options]="headerOptions"
      (buttonPressed)="close()"
    />
    <ion-content>
      <div class="page">
        <h2 class="question">{{ question() | translate }}</h2>
        <ul class="card points">
          @for (text of texts(); track text) {
            <li><corvenna-icon [name]="icons[$index]" /> {{ text | translate }}</li>
          }
        </ul>
        <ng-content />
      </div>
    </ion-content>
    <footer class="foot">
      <button
        type="button"
        class="button"
        [attr.id]="buttonId()"
        [disabled]="!isReady()"
        (click)="next.emit()"
      >
        {{ button() | translate }}
      </button>
    </footer>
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

  /** What the texts are about, the same on every page: other hours, the price, the accommodation. */
  protected readonly icons = ['corvenna-clock', 'corvenna-price-tag-euro-1', 'corvenna-seat'];
  protected readonly headerOptions = backAndClose;

  /** There is no page under this one: the menu made room for it. */
  protected close(): void {
    void this.navigation.navigateBack('/change-my-trip');
  }
}
