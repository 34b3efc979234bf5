import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { SavedItemForm } from './saved-item-form';

/** The dialog around the form of something that the club keeps, with what can be done with it. */
@Component({
  selector: 'app-saved-item',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    @let dialog = of();
    @let isKnown = dialog.item() !== undefined;
    @let title = dialog.texts + (isKnown ? 'HEADER' : 'HEADER2') | translate;
    <corvenna-dialog [heading]="title" (closed)="dialog.close()">
      <ng-content />
      @if (isKnown) {
        <button type="button" id="remove" class="button text" (click)="dialog.remove()">
          <corvenna-icon name="corvenna-bash-booking" />
          {{ dialog.texts + 'DELETE' | translate }}
        </button>
      }
      <div actions class="button-pair">
        <button type="button" class="button second" (click)="dialog.close()">
          {{ 'COMMON.MODALS.MODAL_EDIT_PARTNER.CANCEL' | translate }}
        </button>
        <button id="save" class="button" form="saved-item" [disabled]="isOff()">
          {{ isKnown ? ('COMMON.MODALS.MODAL_EDIT_PARTNER.SAVE' | translate) : title }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styles: ':host { display: contents; }',
  styleUrl: './saved-form.scss',
})
export class SavedItemComponent<Data extends object> {
  /** Its form has the id "saved-item". */
  readonly of = input.required<SavedItemForm<Data>>();
  /** It can't be saved yet. */
  readonly isOff = input.required<boolean | undefined>();
}
