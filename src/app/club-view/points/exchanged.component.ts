/*
 * Dialog shown once a purchase with points is done. It names the product and offers two ways on:
 * one button looks up the newest voucher for the product code and opens it, the other goes to the
 * list of vouchers. The first falls back to the second when no voucher is found. Either way this
 * dialog is closed before the next thing appears.
 */
import { Component, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { MemberCouponsService } from '../coupons/member-coupons.service';
import { showCoupon } from '../coupons/modal-detail.component';
import { CongratulationComponent } from '../rewards/congratulation.component';
import { LoadingService } from '../../core/messages/loading.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService } from '../../ui-kit/dialog/modal.service';

/** Points have become a voucher, which is one tap away. */
@Component({
  selector: 'app-exchanged',
  imports: [CongratulationComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TEXT_4' | translate" (closed)="close(null)">
      <app-congratulation
        [heading]="texts + 'TEXT_7'"
        [texts]="[name(), texts + 'TEXT_8', texts + 'TEXT_9']"
      >
        <button type="button" class="button" (click)="showVoucher()">
          {{ 'SHOP.BUTTON.BUTTON_3' | translate }}
        </button>
        <button type="button" class="button text" (click)="goToVouchers()">
          {{ texts + 'TEXT_10' | translate }}
        </button>
      </app-congratulation>
    </corvenna-dialog>
  `,
})
export class ExchangedComponent extends ModalBase<null> {
  private readonly coupons = inject(MemberCouponsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /** Of the product, as its name. */
  readonly code = input.required<string>();
  /**
   * Passed on among translation keys, so it relies on the translate pipe giving back a text for
   * which it has no entry.
   */
  readonly name = input.required<string>();

  protected readonly texts = 'SHOP.TEXTS.';

  protected showVoucher(): void {
    // The dialog stays open while the lookup runs, because closing happens only once the answer is
    // there.
    this.loading.during(this.coupons.newest(this.code())).subscribe((entry) => {
      // The club may take a moment to hand it out.
      if (!entry) return this.goToVouchers();
      // Closed first, so that the voucher doesn't open on top of the congratulation.
      this.close(null);
      this.modals.show('internalWhite', showCoupon(entry));
    });
  }

  protected goToVouchers(): void {
    this.close(null);
    // As a new root, so that going back from the vouchers doesn't return to the purchase.
    void this.navigation.navigateRoot('/tabs/coupons');
  }
}
