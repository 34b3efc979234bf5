import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraCardComponent } from '../../../booking-view/extras/extra-card.component';
import { LegUnitsComponent } from '../../../booking-view/extras/leg-units.component';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';

/**
 * An extra of the partner operator's crossings. It is added on the way out; from then on there can be some
 * on the way back, too.
 */
@Component({
  selector: 'app-partner-extra',
  imports: [ExtraCardComponent, LegUnitsComponent, TranslatePipe],
  template: `
    @let service = going();
    <corvenna-extra-card
      comesOnTop
      [picture]="picture()"
      [heading]="heading()"
      [price]="service.precio"
      [per]="('COMMON.TEXTS.FOR_TRACK' | translate) + ' online'"
      [isAdded]="isAdded()"
      [addText]="'IMPROVE_EXPERIENCE.FOOD_ON_BOARDS.BUTTONS.BUTTON_1' | translate"
      (added)="units.add(service, 'ida')"
      (deleted)="units.removeAll(service)"
    >
      <p class="small quiet">{{ description() }}</p>
      @if (isAdded()) {
        <corvenna-leg-units leg="ida" [service]="service" />
        @if (back(); as back) {
          <corvenna-leg-units leg="vuelta" [service]="back" />
        }
      }
    </corvenna-extra-card>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
      padding: 16px;
    }
  `,
})
export class PartnerExtraComponent {
  protected readonly units = inject(ExtraUnitsService);

  readonly picture = input.required<string>();
  readonly heading = input.required<string>();
  readonly description = input.required<string>();
  /** As each leg offers it. */
  readonly going = input.required<AdditionalService>();
  readonly back = input<AdditionalService>();

  protected readonly isAdded = computed(() => this.units.isAdded(this.going()));
}
