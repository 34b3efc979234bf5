import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SheetComponent } from '../../ui-kit/sheet/sheet.component';

/**
 * The papers by which residents prove their discount at the ticket office.
 *
 *     <app-modal-is-error [isModalOpen]="isOpen()" (newItemEvent)="isOpen.set($event)" />
 */
@Component({
  selector: 'app-modal-is-error',
  imports: [SheetComponent, TranslatePipe],
  template: `
    <corvenna-sheet
      [isOpen]="isModalOpen()"
      [heading]="texts + 'TEXTS.TEXT_1' | translate"
      [height]="1"
      (closed)="newItemEvent.emit(false)"
    >
      <h3>{{ texts + 'TEXTS_2.TEXT_1' | translate }}</h3>
      <p>
        {{ texts + 'TEXTS_2.TEXT_2' | translate }} {{ texts + 'TEXTS_2.TEXT_3' | translate }}
        {{ texts + 'TEXTS_2.TEXT_4' | translate }} {{ texts + 'TEXTS_2.TEXT_5' | translate }}
      </p>
      <p>{{ texts + 'TEXTS_2.TEXT_6' | translate }} {{ texts + 'TEXTS_2.TEXT_7' | translate }}</p>
      <button type="button" class="button" (click)="newItemEvent.emit(false)">
        {{ texts + 'BUTTONS.BUTTON_1' | translate }}
      </button>
    </corvenna-sheet>
  `,
})
export class ResidentCertificateComponent {
  readonly isModalOpen = input.required<boolean>();
  /** Whether it is open from now on, however it was closed. */
  readonly newItemEvent = output<boolean>();

  protected readonly texts = 'CONFIRMATION.PERSONAL_DATA_BTNS.IS_ERROR_MODAL.';
}
