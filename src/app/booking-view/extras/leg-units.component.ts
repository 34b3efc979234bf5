import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TripLeg } from '../../booking/codes/trip-codes';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../booking/extras/extra-units.service';
import { CounterComponent } from '../../ui-kit/counter/counter.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** How many of an extra there are on one leg, and one more or less. */
@Component({
  selector: 'corvenna-leg-units',
  imports: [CounterComponent, IconComponent, TranslatePipe],
  template: `
    @let isGoing = leg() === 'ida';
    @let label = (isGoing ? 'COMMON.TEXTS.TEXT_1' : 'COMMON.TEXTS.TEXT_3') | translate;
    <corvenna-icon [name]="isGoing ? 'corvenna-boat-right' : 'corvenna-boat-left'" />
    <p>{{ label }}</p>
    <app-counter
      [lessId]="leg() + 'remove'"
      [moreId]="leg() + 'add'"
      [name]="label"
      [unit]="'COMMON.TEXTS.TEXT_2' | translate"
      [value]="units.count(service(), leg())"
      [canRemove]="units.canRemove(service(), leg())"
      [canAdd]="units.canAdd(service(), leg())"
      (added)="units.add(service(), leg())"
      (removed)="units.remove(service(), leg())"
    />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 10px;
    }

    corvenna-icon {
      color: var(--sea);
    }

    p {
      flex: 1;
      line-height: 1.25;
    }

    app-counter {
      margin-inline-start: auto;
    }
  `,
})
export class LegUnitsComponent {
  protected readonly units = inject(ExtraUnitsService);

  /** As that leg offers it: its date and hour go with each unit. */
  readonly service = input.required<AdditionalService>();
  readonly leg = input.required<TripLeg>();
}
