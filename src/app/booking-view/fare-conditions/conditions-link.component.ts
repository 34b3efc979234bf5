import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccommodationOffer } from '../../booking/planning/planning-day';
import type { Rate } from '../../booking/reservation/rate';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { FareConditionsComponent } from './fare-conditions.component';

/** Leads to what a fare allows, over whatever is open. */
@Component({
  selector: 'app-conditions-link',
  imports: [AboutPipe, TranslatePipe],
  template: `
    @let conditions = 'COMMON.MODALS.SELECT_CABIN.ITEM_CARD.TEXT_2' | translate;
    <button
      type="button"
      class="button text small"
      [attr.aria-label]="conditions | about: offer().tipoNombre"
      (click)="openConditionsPopup()"
    >
      {{ conditions }}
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
