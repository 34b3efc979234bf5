/*
 * Shows one challenge in a dialog and offers the actions that help to meet it: copying an
 * invitation link, or leaving for the personal data or the search. The texts and remaining days
 * are computed from the challenge input, so they follow it when it changes. Both ways out close
 * the dialog before they navigate.
 */
import { Component, computed, inject, injectAsync, input, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ResultKeyword } from '../../core/club/club-codes';
import { ChallengeId, type LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { toldByClub } from '../../core/club/told-by-club';
import { Clipboard } from '../../core/device/clipboard';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { daysLeft } from './challenge';
import { ChallengeProgressComponent } from './challenge-progress.component';
import { ChallengeStepsComponent } from './challenge-steps.component';

/** What is to be done for a challenge, what is done already, and a way to do the rest. */
@Component({
  selector: 'app-details-challenge-modal',
  imports: [
    ChallengeProgressComponent,
    ChallengeStepsComponent,
    DialogComponent,
    IconComponent,
    SafePipe,
    TranslatePipe,
  ],
  templateUrl: './challenge-details.component.html',
})
export class ChallengeDetailsComponent extends ModalBase<object> {
  private readonly club = inject(LoyaltyPersService);
  private readonly clipboard = inject(Clipboard);
  private readonly navigation = inject(NavController);
  /**
   * The booking code is imported when this function is called, so opening the dialog does not load
   * it.
   */
  private readonly session = injectAsync(() =>
    import('../../booking/session/booking-session.service').then((m) => m.BookingSessionService),
  );

  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly texts = 'COMMON.MODALS.MODAL_DETAILS_CHALLENGE.';
  protected readonly told = toldByClub();
  protected readonly ChallengeId = ChallengeId;
  protected readonly instructions = computed(
    () => this.told(this.challenge().content.instructions)?.web,
  );
  protected readonly days = computed(() => daysLeft(this.challenge()));
  /**
   * Set once the link is copied and not reset, so it holds for as long as the dialog lives.
   */
  protected readonly isCopied = signal(false);

  /** Copies the address under which friends join, with the member's own code in it. */
  protected async share(): Promise<void> {
    // The link can arrive under either spelling; clickLink wins when both are there.
    const { clickLink, clikLink } = this.challenge().content;
    const link = this.told(clickLink ?? clikLink);
    const member = this.club.dataLoyaltyActual ?? (await firstValueFrom(this.club.loadMember()));
    // Without a link or a code nothing is copied and isCopied stays false.
    if (!link || !member.public_code) return;
    // The code is given through a function because replace() would interpret a "$" sequence in a
    // plain string.
    await this.clipboard.write(link.replace(ResultKeyword.codigoAmigo, () => member.public_code!));
    this.isCopied.set(true);
  }

  protected goToMyData(): void {
    this.close({});
    void this.navigation.navigateForward('/personal-data');
  }

  protected async goToSearch(): Promise<void> {
    this.close({});
    (await this.session()).beginSearch();
    // Makes the search the root of the navigation stack, whereas the personal data are pushed on
    // top with a way back.
    await this.navigation.navigateRoot('/where-we-take-you');
  }
}
