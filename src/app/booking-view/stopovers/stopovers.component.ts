import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { StopoverDetails } from '../../core/http/api.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The way of a crossing that calls at a port between. */
@Component({
  selector: 'app-stopovers',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  templateUrl: './stopovers.component.html',
  styleUrl: './stopovers.component.scss',
})
export class StopoversComponent extends ModalBase<object> {
  readonly stops = input.required<StopoverDetails>();
  /** Name of the ship that the traveller boards. */
  readonly buque = input.required<string>();

  protected readonly texts = 'OPEN_SCHEDULE_ROUTES_MODAL.';
  protected readonly nameOf = StringUtils.everyWordToCapitalizeCase;
  protected readonly isSameShip = computed(
    () => this.stops().cambioBuque?.toLowerCase() === 'mismo barco',
  );
}
