import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type PortCrossing, portTime } from '../../booking/rules/port-times';
import { hasLeft } from '../../booking/rules/trip-progress';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** "Be at the port by 06:30." Nothing once the ship has left, nor for a ticket for any hour. */
@Component({
  selector: 'app-port-time',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (time(); as time) {
      <corvenna-icon name="corvenna-clock" />
      {{
        'CONFIRMATION.INPORTANT_INFORMATION.' + (time.day ? 'AT_DAY_HOUR' : 'AT_HOUR')
          | translate: time
      }}
    }
  `,
  styles: `
    :host {
      display: block;

      &:not(:has(corvenna-icon)) {
        display: none;
      }
    }

    corvenna-icon {
      inline-size: 18px;
      block-size: 18px;
      margin-inline-end: 4px;
      color: var(--sea);
      vertical-align: -3px;
    }
  `,
})
export class PortTimeComponent {
  private readonly translate = inject(TranslateService);

  readonly crossing = input.required<PortCrossing>();
  readonly hasVehicle = input.required<boolean>();

  protected readonly time = computed(() => {
    const crossing = this.crossing();
    const time = hasLeft(crossing) ? undefined : portTime(crossing, this.hasVehicle());
    if (!time) return undefined;
    const language = currentLanguage(this.translate);
    const isDayBefore = time.day !== crossing.day;
    return {
      hour: time.hour,
      day: isDayBefore ? DateUtils.toFormat(time.day, 'D MMM', language) : undefined,
    };
  });
}
