import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';

/** Who gets the discount of the authorised parking card, and what they have to show. */
@Component({
  selector: 'corvenna-authorized-card-info-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'CHECKOUT.VEHICLE.MODAL.HEADER' | translate"
      (closed)="close(undefined)"
    >
      <p>{{ 'CHECKOUT.VEHICLE.MODAL.TEXT_1' | translate }}</p>
      <h3>{{ 'CHECKOUT.VEHICLE.MODAL.TEXT_2' | translate }}</h3>
      <p>{{ 'CHECKOUT.VEHICLE.MODAL.TEXT_3' | translate }}</p>
      <ul>
        <li>{{ 'CHECKOUT.VEHICLE.MODAL.TEXT_4' | translate }}</li>
        <li>{{ 'CHECKOUT.VEHICLE.MODAL.TEXT_5' | translate }}</li>
      </ul>
    </corvenna-dialog>
  `,
  styles: `
    ul {
      margin: 0;
      padding-inline-start: 22px;
    }
  `,
})
export class AuthorizedCardInfoComponent extends ModalBase<void> {}
