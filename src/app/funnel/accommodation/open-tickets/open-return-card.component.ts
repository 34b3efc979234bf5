import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { OpenReturnComponent } from './open-return.component';

/** Takes the place of the crossings of a way back that has no date yet. */
@Component({
  selector: 'app-back-open-message',
  imports: [IconComponent, TranslatePipe],
  template: `
    <div class="texts">
      <h3>{{ 'ACCOMMODATION.BACK_OPEN_MESSAGE.TITLE' | translate }}</h3>
      <p class="quiet">{{ 'ACCOMMODATION.BACK_OPEN_MESSAGE.TEXT' | translate }}</p>
    </div>
    <button type="button" class="row strong" (click)="openBackOpenModal()">
      <span class="grow">{{ 'ACCOMMODATION.BACK_OPEN_MESSAGE.BUTTON' | translate }}</span>
      <corvenna-icon name="corvenna-arrow-right" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    .texts {
      padding: 16px 16px 12px;
    }

    .row {
      border-block-start: 1px solid var(--line);
      color: var(--sea-700);
    }
  `,
  host: { class: 'card' },
})
export class OpenReturnCardComponent {
  private readonly modals = inject(ModalService);

  protected openBackOpenModal(): void {
    this.modals.show('white', { childComponent: OpenReturnComponent });
  }
}
