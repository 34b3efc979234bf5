import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isLateLanding } from '../../booking/codes/extra-codes';
import { TripLeg } from '../../booking/codes/trip-codes';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../booking/extras/extra-units.service';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { ExtraCardComponent } from './extra-card.component';
import { ExtraBlockComponent } from './extra-block.component';

/** Half an hour more on board after the arrival, for everybody who travels. */
@Component({
  selector: 'corvenna-late-landing',
  imports: [ExtraBlockComponent, ExtraCardComponent, TranslatePipe],
  template: `
    @if (offer(); as offer) {
      <corvenna-extra-block
        [caption]="texts + 'TEXTS.TEXT_1' | translate"
        [heading]="texts + 'TEXTS.TEXT_2' | translate"
      >
        <corvenna-extra-card
          [picture]="picture"
          [heading]="offer.descripcion"
          [price]="offer.precio * units.travellers"
          [per]="texts + 'TEXTS.TEXT_4' | translate"
          [isAdded]="units.isAdded(offer)"
          [addText]="texts + 'BUTTONS.BUTTON_1' | translate"
          [additionalService]="offer"
          (added)="units.add(offer, leg(), units.travellers)"
          (deleted)="units.removeAll(offer)"
        >
          <p class="small quiet">{{ texts + 'TEXTS.TEXT_3' | translate }}</p>
        </corvenna-extra-card>
      </corvenna-extra-block>
    }
  `,
})
export class LateLandingComponent {
  protected readonly units = inject(ExtraUnitsService);

  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input.required<readonly AdditionalService[]>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.LATE_LANDING.';
  protected readonly picture = inject(AppConfigurationService).get('servicesExtras').desTardio;

  private readonly going = computed(() => this.additionalServicesGoing().find(isLateLanding));
  protected readonly offer = computed(
    () => this.going() ?? this.additionalServicesReturn().find(isLateLanding),
  );
  /** Offered on both legs, it is sold on the way out. */
  protected readonly leg = computed(() => (this.going() ? TripLeg.ida : TripLeg.vuelta));
}
