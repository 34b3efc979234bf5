import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isMeal } from '../../booking/codes/extra-codes';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Leads to the meals, wherever they are on the page. */
@Component({
  selector: 'corvenna-recommendations',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (hasMeals()) {
      <section class="notice">
        <corvenna-icon name="corvenna-restaurant-outline" />
        <div>
          <p class="strong">{{ texts + 'TEXTS.TEXT_1' | translate }}</p>
          <p class="small quiet">{{ texts + 'TEXTS.TEXT_2' | translate }}</p>
          <button type="button" class="button second" (click)="buttonClicked.emit()">
            {{ texts + 'BUTTONS.BUTTON_1' | translate }}
          </button>
        </div>
      </section>
    }
  `,
  styles: `
    div {
      display: grid;
      flex: 1;
      gap: 6px;
      min-inline-size: 0;
    }

    .button {
      margin-block-start: 6px;
    }
  `,
})
export class RecommendationsComponent {
  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input.required<readonly AdditionalService[]>();
  readonly buttonClicked = output<void>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.RECOMENDATIONS.';
  protected readonly hasMeals = computed(() =>
    [...this.additionalServicesGoing(), ...this.additionalServicesReturn()].some(isMeal),
  );
}
