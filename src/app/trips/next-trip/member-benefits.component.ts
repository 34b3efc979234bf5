import { Component, effect, inject, input, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CouponsToUseNowComponent } from '../../club-view/coupons/coupons-to-use-now.component';
import { MemberCouponsService } from '../../club-view/coupons/member-coupons.service';

/** What a member's club has for them: the vouchers that end first. */
@Component({
  selector: 'app-member-benefits',
  imports: [CouponsToUseNowComponent, TranslatePipe],
  template: `
    @if (coupons.toUseNow()?.slice(0, 2); as first) {
      @if (first.length) {
        <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_14' | translate }}</h2>
        <app-coupons-to-use-now [coupons]="first" />
      }
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class MemberBenefitsComponent {
  protected readonly coupons = inject(MemberCouponsService);

  /** Each visit of the page has them asked for anew. */
  readonly visits = input.required<number>();

  constructor() {
    effect(() => {
      this.visits();
      untracked(() => this.coupons.refresh());
    });
  }
}
