/*
 * Shows a waiting voucher with its text and conditions and lets the member activate it. The tap
 * sends the coupon and the member's email address to the club by way of the loading service.
 * Success keeps the dialog open and swaps its content for a congratulation; a failure closes it
 * and hands the error to the refusal service. What is shown derives from the one entry that the
 * opener passes in.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CouponExpiryComponent } from '../../club-view/coupons/coupon-expiry.component';
import type { CouponListEntry } from '../../club-view/coupons/coupon-list';
import { CongratulationComponent } from '../../club-view/rewards/congratulation.component';
import { RewardHeadComponent } from '../../club-view/rewards/reward-head.component';
import { activationOf } from '../../core/club/exchange';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { toldByClub } from '../../core/club/told-by-club';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { RefusalService } from '../../core/messages/refusal.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';

/** A present of the club, which becomes a voucher to be used once it is activated. */
@Component({
  selector: 'app-modal-detail-activate',
  imports: [
    CongratulationComponent,
    CouponExpiryComponent,
    DialogComponent,
    InPlaceDirective,
    RewardHeadComponent,
    SafePipe,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog [heading]="texts + 'TEXT_2' | translate" (closed)="close(null)">
      @if (isActivated()) {
        <app-congratulation appInPlace [heading]="texts + 'TEXT_15'" [texts]="[texts + 'TEXT_16']">
          <button type="button" class="button text" (click)="close(null)">
            {{ texts + 'TEXT_19' | translate }}
          </button>
        </app-congratulation>
      } @else {
        <article class="card">
          @let shown = entry();
          <app-reward-head [name]="shown.name" [image]="shown.image" [brand]="shown.brand">
            <!-- Here its days are told as those of any other voucher. -->
            <app-coupon-expiry [entry]="{ state: 'active', end: null, daysLeft: shown.daysLeft }" />
          </app-reward-head>
        </article>
        <div [innerHTML]="told(coupon().reward_info.item_ld) | safe: 'html'"></div>
        @if (conditions(); as conditions) {
          <h3>{{ texts + 'TEXT_4' | translate }}</h3>
          <div class="quiet" [innerHTML]="conditions | safe: 'html'"></div>
        }
      }
      <ng-container actions>
        @if (!isActivated()) {
          <button type="button" class="button" (click)="activate()">
            {{ 'COUPONS.ACTIVATE.BUTTONS.BUTTON_1' | translate }}
          </button>
        }
      </ng-container>
    </corvenna-dialog>
  `,
})
export class ModalDetailActivateComponent extends ModalBase<null> {
  private readonly club = inject(LoyaltyService);
  private readonly members = inject(UserDataPersService);
  private readonly loading = inject(LoadingService);
  private readonly refusals = inject(RefusalService);

  readonly entry = input.required<CouponListEntry>();

  protected readonly texts = 'COUPONS.ACTIVATE.TEXTS.';
  /**
   * Set by a successful answer alone. It replaces the content and removes the button together, so
   * that the same voucher cannot be activated again from this dialog.
   */
  protected readonly isActivated = signal(false);
  protected readonly told = toldByClub();
  /**
   * The entry type allows for no coupon, but this dialog cannot work without one: its text, its
   * conditions and the request are all taken from it. Whoever opens the dialog has to see to that.
   */
  protected readonly coupon = computed(() => this.entry().coupon!);
  /**
   * Conditions are optional. If the club has told none, the result is empty and the template
   * leaves out the heading along with the text.
   */
  protected readonly conditions = computed(
    () => this.told(this.coupon().reward_info.instructions)?.email,
  );

  /** However it goes, the list of vouchers is asked for anew. */
  protected activate(): void {
    // Read at the tap and not when the dialog is built, so the request carries the address that is
    // held at that moment.
    const { email } = this.members.userData.userData;
    this.loading
      .during(this.club.setExchangesActivation(activationOf(this.coupon(), email)))
      .subscribe({
        next: () => this.isActivated.set(true),
        error: (error: unknown) => {
          // Closed before the error is told, so the dialog with its button is not left open behind
          // the message.
          this.close(null);
          this.refusals.tell(error);
        },
      });
  }
}
