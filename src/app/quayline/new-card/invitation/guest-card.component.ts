/*
 * Shows a guest the closing page of an accepted card, with a list of what it offers and two ways
 * out. The parent supplies the heading, the inviter's name and the residence flag, and the
 * component itself loads nothing. Its host has no box of its own, so the content and the footer
 * take part directly in the layout of the page around it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Tells a guest that the card is theirs now, and what it is good for. It fills the page. */
@Component({
  selector: 'app-guest-card',
  imports: [IconComponent, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <corvenna-icon class="ring large" name="corvenna-success" />
        <h2 class="question">{{ heading() }}</h2>
        <!-- By which the page scrolls for whoever has only keys. -->
        <ul class="card points" tabindex="0">
          @for (row of rows(); track row) {
            <li>
              <corvenna-icon name="corvenna-check-circle" />
              {{ texts + row | translate: { name: inviter() } }}
            </li>
          }
        </ul>
      </div>
    </ion-content>
    <footer class="foot column">
      <button type="button" class="button" (click)="openWallet()">
        <corvenna-icon name="corvenna-qr" />
        {{ 'COMMON.BUTTONS.VIEW_MY_CARD' | translate }}
      </button>
      <button type="button" class="button text" (click)="goHome()">
        <corvenna-icon name="corvenna-home" />
        {{ 'COMMON.BUTTONS.GO_TO_HOME' | translate }}
      </button>
    </footer>
  `,
  styles: ':host { display: contents; }',
})
export class GuestCardComponent {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);

  /**
   * Shown as it is, so the parent has to pass text that is already translated, not a key.
   */
  readonly heading = input.required<string>();
  /** Who pays for the trips. */
  readonly inviter = input.required<string>();
  /**
   * Adds the fifth row. A parent that leaves it out, as InfoCardPage does, gets four.
   */
  readonly isResident = input(false);

  protected readonly texts = 'PERSONALIZE.SUCCESS.';
  protected readonly rows = computed(() => [
    ...['DESC_1', 'DESC_2', 'DESC_3', 'DESC_4'],
    ...(this.isResident() ? ['DESC_5'] : []),
  ]);

  /**
   * The address of this page is replaced in the history, so going back from the wallet doesn't
   * show the success again.
   */
  protected openWallet(): void {
    void this.router.navigateByUrl('/quay-line/qr-card', { replaceUrl: true });
  }

  /**
   * navigateRoot() makes the home page the new root of Ionic's stack, which leaves no page to go
   * back to.
   */
  protected goHome(): void {
    void this.navigation.navigateRoot('/tabs/next-trip');
  }
}
