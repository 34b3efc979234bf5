import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ShipCode } from '../../../booking/codes/ship-codes';
import type { Sailing } from '../../../booking/planning/planning-day';
import { currentLanguage } from '../../../core/language/current-language';
import { DateUtils } from '../../../core/utilities/date-utils';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { isForWholeDay } from '../crossing-card/crossing-offer';

/** When the ships leave that take an open ticket. */
@Component({
  selector: 'app-open-schedule-routes-modal',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  templateUrl: './open-schedule-routes.component.html',
  styleUrl: './open-schedule-routes.component.scss',
})
export class OpenScheduleRoutesComponent extends ModalBase<object> {
  private readonly translate = inject(TranslateService);

  /** All crossings of one leg on one day. */
  readonly trayectos = input.required<readonly Sailing[]>();

  protected readonly first = computed(() => this.trayectos()[0]);
  protected readonly day = computed(() =>
    DateUtils.longDate(
      DateUtils.parseDateAltaFormat(this.first().fechaSalida),
      currentLanguage(this.translate),
      'full',
    ),
  );
  protected readonly crossings = computed(() =>
    this.trayectos()
      .filter(takesOpenTickets)
      .map((sailing) => ({ ...sailing, takesVehicles: !isOfPassengerClass(sailing) })),
  );
}

const isOfPassengerClass = ({ buque }: Sailing) => buque.startsWith(ShipCode.VYN);

const takesOpenTickets = (sailing: Sailing) =>
  !isForWholeDay(sailing) &&
  (isOfPassengerClass(sailing) || ['TALVERIA', 'ZOLKA'].includes(sailing.buque));
