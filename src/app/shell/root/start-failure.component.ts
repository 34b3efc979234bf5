import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands in for the whole app when it can't start. */
@Component({
  selector: 'app-start-failure',
  imports: [TranslatePipe],
  template: `
    <img src="assets/images/Logo.svg" alt="Corvenna" width="147" height="30" />
    <h2>{{ 'COMMON.MESSAGE_ERRORS.ERROR_1' | translate }}</h2>
    <p class="quiet">{{ 'COMMON.MESSAGE_ERRORS.ERROR_2' | translate }}</p>
    <button type="button" class="button" (click)="startAgain()">
      {{ 'COMMON.MODALS.ERROR_CODE.RETRY' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
      align-content: center;
      justify-items: center;
      block-size: 100%;
      padding: 24px;
      background: var(--ground);
      text-align: center;
    }
  `,
})
export class StartFailureComponent {
  protected startAgain(): void {
    location.reload();
  }
}
