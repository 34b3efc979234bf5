/*
 * Card with the member's total of points and, below it, the points that will expire and those that
 * are blocked. The total comes from the member's data, the other two from the points balance
 * service; nothing is requested here, and the card redraws when those signals change. A tap on the
 * row opens the explanation of how points work.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { HowPointsWorkModalComponent } from './how-points-work-modal.component';
import { PointsPipe } from './points.pipe';

/** The points of the member, as the page has asked for them, and how they work. */
@Component({
  selector: 'app-points-member',
  imports: [IconComponent, PointsPipe, TranslatePipe],
  template: `
    <button type="button" class="row" (click)="openPointsModal()">
      <corvenna-icon name="corvenna-coin" />
      <span class="grow">
        <strong class="figure">{{ member().userData.puntos | points }}</strong>
        {{ texts + 'TEXT_1' | translate }}
      </span>
      <corvenna-icon name="corvenna-info-primary-light" />
    </button>
    @if (expiring(); as expiring) {
      <p class="small quiet">
        <strong>{{ expiring.quantity | points }}</strong> {{ texts + 'TEXT_2' | translate }}
        {{ expiryDate() }}
      </p>
    }
    @if (balance()?.blocked; as pending) {
      <p class="small quiet">
        <strong>{{ pending | points }}</strong> {{ texts + 'TEXT_3' | translate }}
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    p {
      padding: 10px 16px;
    }

    p + p {
      margin-block-start: -12px;
    }
  `,
  host: { class: 'card' },
})
export class PointsMemberComponent {
  private readonly modals = inject(ModalService);
  private readonly points = inject(PointsBalanceService);

  protected readonly texts = 'SHOP.TEXTS.';
  protected readonly member = inject(UserDataPersService).member;
  /**
   * Empty as long as no balance is known. A blocked amount of 0 counts as false in the template,
   * so its line is left out just as when the balance is missing.
   */
  protected readonly balance = this.points.balance;
  protected readonly expiring = this.points.expiring;
  /**
   * Evaluated only when it is read, which the template does inside the block for expiring points.
   * The optional access covers the time when there are none.
   */
  protected readonly expiryDate = computed(() =>
    DateUtils.toFormat(this.expiring()?.date, 'DD/MM/YYYY'),
  );

  protected openPointsModal(): void {
    // The answer is not used, since the dialog only informs.
    this.modals.show('internalWhite', {
      childComponent: HowPointsWorkModalComponent,
      cssClass: 'modal-100',
    });
  }
}
