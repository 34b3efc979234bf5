/*
 * Offers a list of document kinds as radio buttons inside a dialog. The caller passes the kinds
 * and the present choice; a change of value closes the dialog with the new code at once, so there
 * is no button to confirm.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { DocumentOption } from '../../booking/codes/document-codes';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { PickDialog } from '../../ui-kit/field/pick-dialog';
import { RadioListComponent } from '../../ui-kit/radio-list/radio-list.component';

/** Chooses a kind of document; the choice closes it. Null when nothing was chosen. */
@Component({
  selector: 'app-select-document-modal',
  imports: [DialogComponent, RadioListComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'LOGIN_PAGE.TIPO' | translate" (closed)="close(null)">
      <corvenna-radio-list
        [label]="'LOGIN_PAGE.TIPO' | translate"
        [options]="options()"
        [value]="selected()"
        (valueChange)="close($event)"
      />
    </corvenna-dialog>
  `,
})
export class SelectDocumentModalComponent extends PickDialog {
  readonly documentsId = input.required<readonly DocumentOption[]>();
  /** The code chosen so far. */
  readonly selected = input('');

  /**
   * Turns each kind into what the radio list takes. The code serves both as value and as id, so
   * codes have to be unique within the list.
   */
  protected readonly options = computed(() =>
    this.documentsId().map(({ code, name }) => ({ value: code, text: name, id: code })),
  );
}
