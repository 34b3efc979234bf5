import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraServiceCategory } from '../../../booking/codes/extra-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { PartnerExtraComponent } from './partner-extra.component';

/** Surf boards, kites, kayaks. */
@Component({
  selector: 'corvenna-bulky-luggage',
  imports: [PartnerExtraComponent, TranslatePipe],
  template: `
    @if (going(); as going) {
      <app-partner-extra
        picture="assets/images/equipaje-voluminoso.jpg"
        [heading]="'COMMON.TEXTS.BAGGAGE' | translate"
        [description]="'COMMON.TEXTS.ADD_BAGGAGE' | translate"
        [going]="going"
        [back]="back()"
      />
    }
  `,
})
export class BulkyLuggageComponent {
  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input.required<readonly AdditionalService[]>();

  protected readonly going = computed(() => this.additionalServicesGoing().find(isLuggage));
  protected readonly back = computed(() => this.additionalServicesReturn().find(isLuggage));
}

const isLuggage = ({ categoria }: AdditionalService) =>
  categoria === ExtraServiceCategory.category6;
