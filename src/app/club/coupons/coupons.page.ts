/*
 * Holds the vouchers tab together: a service supplies the vouchers, and the page refreshes it on
 * entering and after a pause. Its own state is small, namely whether the vouchers that are over
 * are shown. It also scrolls to the waiting ones by measuring where they stand.
 */
import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CouponsToUseNowComponent } from '../../club-view/coupons/coupons-to-use-now.component';
import { MemberCouponsService } from '../../club-view/coupons/member-coupons.service';
import { afterPause } from '../../core/device/pause.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { wantsLessMotion } from '../../core/utilities/motion';
import { ClubGuestComponent } from '../../ui-kit/club-login/club-guest.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { CouponsLinksComponent } from './coupons-links.component';
import { CouponsOutComponent } from './coupons-out.component';
import { CouponsPendingComponent } from './coupons-pending.component';

/** The tab "Vouchers": what can be used now, what waits to be activated and, on request, what is over. */
@Component({
  selector: 'app-coupons',
  imports: [
    ClubGuestComponent,
    CouponsLinksComponent,
    CouponsOutComponent,
    CouponsPendingComponent,
    CouponsToUseNowComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    TranslatePipe,
  ],
  templateUrl: './coupons.page.html',
  styles: `
    [aria-expanded='true'] > corvenna-icon {
      rotate: 180deg;
    }
  `,
})
export class CouponsPage implements ViewWillEnter {
  protected readonly member = inject(MemberCouponsService);
  protected readonly isLoggedIn = inject(UserDataPersService).isSignedIn;

  private readonly content = viewChild.required(IonContent);
  /**
   * Read as an element, because just its place on screen is needed. It is undefined while the list
   * is not drawn, so goToPending may be called only when it is.
   */
  private readonly pending = viewChild(CouponsPendingComponent, { read: ElementRef<HTMLElement> });
  protected readonly showOutCoupons = signal(false);

  constructor() {
    afterPause().subscribe(() => this.member.refresh());
  }

  ionViewWillEnter(): void {
    this.member.refresh();
  }

  protected async goToPending(): Promise<void> {
    const scroller = await this.content().getScrollElement();
    // The host of the list has display: contents and thus no box to measure; its first child, the
    // heading, has one.
    const { top } = this.pending()!.nativeElement.firstElementChild!.getBoundingClientRect();
    // Both tops are measured from the window, so their difference is the way to go: a heading at
    // 700 in a scroller that starts at 100 gives 600. Above the visible part it is negative and
    // scrolls up.
    const way = top - scroller.getBoundingClientRect().top;
    // A duration of 0 jumps there without any movement.
    await this.content().scrollByPoint(0, way, wantsLessMotion() ? 0 : 300);
  }

  protected showCouponsOut(): void {
    this.showOutCoupons.update((isShown) => !isShown);
  }
}
