import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccommodationOffer } from '../../booking/planning/planning-day';
import type { Rate } from '../../booking/reservation/rate';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FareConditionsComponent } from './fare-conditions.component';

/** Leads to what a fare allows, over whatever is open. */
@Component({
  selector: 'app-conditions-link',
  imports: [TranslatePipe],
  template: `
    <button type="button" class="button text small" (click)="openConditionsPopup()">
      {{ 'COMMON.MODALS.SELECT_CABIN.ITEM_CARD.TEXT_2' | translate }}
    </button>
  `,
  styles: `
    /* The text, not its tap area, lines up with what stands above and below. */
    :host {
      margin-inline-end: -16px;
    }
  `,
})
export class ConditionsLinkComponent {
  private readonly modals = inject(ModalService);

  readonly offer = input.required<AccommodationOffer>();
  readonly rate = input<Rate>();

  protected openConditionsPopup(): void {
    this.modals.show('internalWhite', {
      childComponent: FareConditionsComponent,
      cssClass: 'modal-100',
      parameters: { dataModalConditions: this.offer(), rate: this.rate() },
    });
  }
}
