import { Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { backAndClose } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/**
 * The page of a menu of changes, around its cards. All texts are keys.
 *
 *     <app-change-menu heading="EDIT_EXTRAS.TITLE" (left)="close()">
 *       <app-option-card … />
 *     </app-change-menu>
 */
@Component({
  selector: 'app-change-menu',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe],
  template: `
    <app-header
      [heading]="heading() | translate"
      [options]="headerOptions"
      (buttonPressed)="left.emit()"
    />
    <ion-content>
      <div class="page">
        <ng-content />
        @if (notice(); as notice) {
          <div class="notice">
            <corvenna-icon name="corvenna-info" />
            <p>
              @if (noticeStart(); as start) {
                <strong>{{ start | translate }}</strong>
              }
              {{ notice | translate }}
            </p>
          </div>
        }
      </div>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ChangeMenuComponent {
  readonly heading = input.required<string>();
  /** What holds for all changes of this menu. */
  readonly notice = input<string>();
  /** Its first words, which stand out. */
  readonly noticeStart = input<string>();
  /** The traveller goes back, by whichever button. */
  readonly left = output<void>();

  protected readonly headerOptions = backAndClose;
}
