import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { SheetComponent } from '../../../ui-kit/sheet/sheet.component';

/** How the company finds out that somebody lives where they say. */
@Component({
  selector: 'app-modal-info-passenger',
  imports: [IconComponent, SheetComponent, TranslatePipe],
  template: `
    <corvenna-sheet
      [isOpen]="isModalOpen()"
      [heading]="'CHECKOUT.PASSENGER.MODAL.TITLE_1' | translate"
      (closed)="newItemEvent.emit(false)"
    >
      <p>{{ 'CHECKOUT.PASSENGER.MODAL.TEXT_1' | translate }}</p>
      <h3>{{ 'CHECKOUT.PASSENGER.MODAL.TITLE_2' | translate }}</h3>
      <p>{{ 'CHECKOUT.PASSENGER.MODAL.TEXT_2' | translate }}</p>
      <p>{{ 'CHECKOUT.PASSENGER.MODAL.TEXT_3' | translate }}</p>
      <ul>
        <li>{{ 'CHECKOUT.PASSENGER.MODAL.LIST_1' | translate }}</li>
        <li>{{ 'CHECKOUT.PASSENGER.MODAL.LIST_2' | translate }}</li>
      </ul>
      <div class="notice">
        <corvenna-icon name="corvenna-info" />
        <div>
          <h3>{{ 'CHECKOUT.PASSENGER.MODAL.FOOTER_TITLE' | translate }}</h3>
          <p>{{ 'CHECKOUT.PASSENGER.MODAL.FOOTER_TEXT' | translate }}</p>
        </div>
      </div>
    </corvenna-sheet>
  `,
  styles: `
    ul {
      margin: 0;
      padding-inline-start: 22px;
    }
  `,
})
export class ResidentVerificationComponent {
  readonly isModalOpen = input.required<boolean>();
  readonly newItemEvent = output<boolean>();
}
