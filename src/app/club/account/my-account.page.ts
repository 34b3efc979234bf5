/*
 * Shows the account to a signed-in member and the invitation to a guest, and swaps them as soon as
 * isSignedIn changes. The account component exists only while someone is signed in, so the
 * requests in its constructor start with each login and are not made for guests.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { ClubGuestComponent } from '../../ui-kit/club-login/club-guest.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import type { HeaderOptions } from '../../ui-kit/header/header-options';
import { MemberAccountComponent } from './member-account.component';

/** The fifth tab: a member's account, or an invitation to have one. */
@Component({
  selector: 'app-my-account',
  imports: [ClubGuestComponent, HeaderComponent, IonContent, MemberAccountComponent],
  template: `
    <app-header [options]="headerOptions" />
    <ion-content>
      @if (isLoggedIn()) {
        <app-member-account />
      } @else {
        <div class="page"><app-club-guest shape="tiles" failure="MY_ACCOUNT.FAILED" /></div>
      }
    </ion-content>
  `,
})
export class MyAccountPage implements ViewWillEnter {
  private readonly flow = inject(FlowDataService);

  protected readonly headerOptions: HeaderOptions = {
    buttons: { notifications: true, chat: true },
    centerTitle: false,
  };
  protected readonly isLoggedIn = inject(UserDataPersService).isSignedIn;

  ionViewWillEnter(): void {
    // Ionic keeps a tab's page alive, so the constructor wouldn't run on a second visit. This hook
    // runs on each entry and names the flow again.
    this.flow.setDataFlow('my-account');
  }
}
