/*
 * Shows a text about inviting friends and a button that shares the member's own link. The two are
 * independent: the text is loaded once when the page is built, and the page works without it,
 * while the link is asked for at each tap. The link then goes to the share sheet of the device
 * together with a translated title.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ShareSheet } from '../../core/device/share-sheet';
import { LoadingService } from '../../core/messages/loading.service';
import { optional } from '../../core/utilities/streams';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { InviteFriendsService } from './invite-friends.service';

/** Members earn points for friends who join the club through their link. */
@Component({
  selector: 'corvenna-invite-friends',
  imports: [HeaderComponent, IconComponent, IonContent, SafePipe, TranslatePipe],
  providers: [InviteFriendsService],
  template: `
    <app-header
      [heading]="'MY_ACCOUNT.INVITE' | translate"
      [options]="{ buttons: { back: true, chat: true } }"
    />
    <ion-content>
      <div class="page">
        <h2>{{ 'INVITE_FRIENDS.CONTENT_TITLE' | translate }}</h2>
        <div class="text" [innerHTML]="text() | safe: 'html'"></div>
        <button type="button" class="button second" (click)="onClick()">
          <corvenna-icon name="corvenna-share" />
          {{ 'INVITE_FRIENDS.BTN_SHARE_LABEL' | translate }}
        </button>
      </div>
    </ion-content>
  `,
  styles: `
    .text {
      display: grid;
      gap: 12px;
    }
  `,
})
export class InviteFriendsPage {
  /**
   * Comes from the page's own providers, so it is created with the page and goes with it.
   */
  private readonly invitation = inject(InviteFriendsService);
  private readonly loading = inject(LoadingService);
  private readonly sheet = inject(ShareSheet);
  private readonly translate = inject(TranslateService);

  /** The page can do without. */
  protected readonly text = toSignal(
    this.invitation.getData().pipe(optional('the text about invitations')),
  );

  /** The club is asked each time: a member's code may change. */
  protected onClick(): void {
    // Looked up at the tap, so the title is in the language that is set by then.
    const title = this.translate.instant('BURGER_MENU.SCREENS.COMPARTIR.DESCRIPCION');
    // The sheet opens once the link has arrived. For a member without a code the request fails
    // instead, and nothing is shared. The promise of the sheet is deliberately not awaited.
    this.loading
      .during(this.invitation.getUrl())
      .subscribe((url) => void this.sheet.share(url, title));
  }
}
