import { Component, computed, input } from '@angular/core';
import { ExtraServiceCategory } from '../../../booking/codes/extra-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { PartnerExtraComponent } from './partner-extra.component';

/** To the pyramids, after the way out. */
@Component({
  selector: 'corvenna-piramids',
  imports: [PartnerExtraComponent],
  template: `
    @if (excursion(); as excursion) {
      <app-partner-extra
        picture="assets/images/piramides-de-guimar.jpg"
        [heading]="excursion.descripcion"
        [description]="excursion.descripcion"
        [going]="excursion"
      />
    }
  `,
})
export class ExcursionComponent {
  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();

  protected readonly excursion = computed(() =>
    this.additionalServicesGoing().find(
      ({ categoria }) => categoria === ExtraServiceCategory.category7,
    ),
  );
}
