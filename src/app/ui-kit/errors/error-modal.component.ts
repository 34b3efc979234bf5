import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';
import { KitModals } from './kit-modals';

/** Something has failed that no page has dealt with. Shown by the mobile kit, with its own rules. */
@Component({
  selector: 'app-error-modal',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button
      type="button"
      class="icon-button ring bad"
      [attr.aria-label]="'COMMON.BUTTONS.CLOSE' | translate"
      (click)="close()"
    >
      <corvenna-icon name="corvenna-error" />
    </button>
    <p class="strong">{{ 'COMMON.MESSAGE_ERRORS.ERROR_1' | translate }}</p>
    <p class="quiet">{{ 'COMMON.MESSAGE_ERRORS.ERROR_2' | translate }}</p>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: start;
      gap: 12px;
      max-block-size: calc(100dvh - var(--safe-top));
      padding: 22px 20px calc(24px + var(--safe-bottom));
      overflow-y: auto;
    }
  `,
})
export class ErrorModalComponent {
  private readonly modals = inject(KitModals);

  protected close(): void {
    void this.modals.dismiss({ dismissed: true });
  }
}
