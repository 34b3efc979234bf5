import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';

/** A chosen cabin isn't one with a pet yet. Gives true when the traveller goes on. */
@Component({
  selector: 'app-default-modal-icon',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-info-primary-light"
      [heading]="'ACCOMMODATION.PETS_ROOM_WARNING' | translate"
      [closable]="false"
    >
      <button actions type="button" id="close-button" class="button" (click)="close(true)">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PetsInCabinComponent extends ModalBase<boolean> {}
