import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Explains the ticket that holds at every hour of its day. */
@Component({
  selector: 'app-open-schedule-modal',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'OPEN_SCHEDULE_MODAL.HEADER' | translate"
      (closed)="close({ routes: false })"
    >
      <h3>{{ 'OPEN_SCHEDULE_MODAL.TITLE' | translate }}</h3>
      <p class="quiet">{{ 'OPEN_SCHEDULE_MODAL.TEXT' | translate }}</p>
      <ul class="points">
        <li class="strong">
          <corvenna-icon name="corvenna-check-green-circle" />
          {{ 'OPEN_SCHEDULE_MODAL.GAIN' | translate }}
        </li>
      </ul>
      <button type="button" class="button second" (click)="close({ routes: true })">
        {{ 'OPEN_SCHEDULE_MODAL.TABLE' | translate }}
      </button>
      <div class="notice">
        <corvenna-icon name="corvenna-info" />
        <div>
          <p class="strong">{{ 'OPEN_SCHEDULE_MODAL.KNOW_HOUR' | translate }}</p>
          <p>{{ 'OPEN_SCHEDULE_MODAL.TEXT1' | translate }}</p>
          <p>{{ 'OPEN_SCHEDULE_MODAL.TEXT2' | translate }}</p>
        </div>
      </div>
    </corvenna-dialog>
  `,
})
export class OpenScheduleComponent extends ModalBase<{
  /** The traveller wants to see the timetable. */
  readonly routes: boolean;
}> {}
