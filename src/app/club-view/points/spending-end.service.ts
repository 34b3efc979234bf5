import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { filter } from 'rxjs';
import type { Spending, SpendingEnd } from '../../core/club/spending';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { stillHere } from '../../core/utilities/page-left';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';
import { ChosenRewardService } from '../rewards/chosen-reward.service';
import { ExchangedComponent } from './exchanged.component';
import { pointsKept } from './points-kept';
import { spendingName } from './spending-name';
import { TransferPointsOkComponent } from './transfer-points-ok.component';
import { transferRefused } from './transfer-refused';

/**
 * Tells what became of a member's points, wherever they are by then. The answer may come late: only who still
 * stands on the page that has asked is led on, and nothing takes the place of a dialog that they are busy with.
 */
@Service()
export class SpendingEndService {
  private readonly modals = inject(ModalService);
  private readonly messages = inject(PopMessageService);
  private readonly errors = inject(GeneralErrorService);
  private readonly choice = inject(ChosenRewardService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly nameOf = spendingName();

  /** Where there is anything to tell. */
  async tell(known: Promise<SpendingEnd | undefined>): Promise<void> {
    const isHere = stillHere(this.router);
    const end = await known;
    if (!end) return;
    const { spending, state, reason } = end;
    if (state === 'kept') this.modals.show('internalWhite', pointsKept(this.nameOf(spending)));
    else if (state === 'done') await this.congratulate(spending, isHere());
    else if (spending.kind === 'transfer') this.modals.show('internalWhite', transferRefused);
    else if (reason) this.messages.open(reason, 'COMMON.MESSAGE_ERRORS.ERROR_3');
    else await this.errors.show();
  }

  private async congratulate(spending: Spending, isWaiting: boolean): Promise<void> {
    if (spending.kind === 'transfer') {
      return this.tellTransfer(spending.receiver, spending.points, isWaiting);
    }
    const { code } = spending;
    // Over the shop, so that no way leads back to the code.
    if (this.choice.chosen()?.product.what_cd === code) {
      this.choice.forget();
      if (isWaiting) await this.navigation.navigateBack('/tabs/shop');
    }
    this.modals.show('internalWhite', {
      childComponent: ExchangedComponent,
      parameters: { code, name: this.nameOf(spending) },
      cssClass: 'modal-100',
    });
  }

  private tellTransfer(dniUser: string, pointsTransfered: number, leadsOn: boolean): void {
    this.modals
      .show('internalWhite', {
        childComponent: TransferPointsOkComponent,
        parameters: { dniUser, pointsTransfered, leadsOn },
        enableCloseOut: true,
      })
      .pipe(filter(Boolean))
      .subscribe(() => void this.navigation.navigateRoot('/points-movement'));
  }
}
