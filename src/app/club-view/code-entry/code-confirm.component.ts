import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { CodeDestinationComponent } from './code-destination.component';
import { CodeDialog } from './code-dialog';
import { CodeEntryComponent } from './code-entry.component';

/** Fills the screen for the code that confirms a change. */
@Component({
  selector: 'corvenna-code-confirm',
  imports: [CodeDestinationComponent, CodeEntryComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'SHOP.TEXTS.TEXT_13' | translate" (closed)="close(false)">
      <app-code-destination [phone]="phone()" />
      <app-code-entry
        #entry
        again="SHOP.BUTTON.BUTTON_4"
        [reference]="reference()"
        [phone]="phone()"
        (accepted)="close(true)"
      />
      <button actions class="button" [attr.form]="entry.formId" [disabled]="!entry.isComplete()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class CodeConfirmComponent extends CodeDialog {}
