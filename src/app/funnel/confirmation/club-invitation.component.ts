import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsService } from '../../booking/points/points.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { optional } from '../../core/utilities/streams';

/** Tells a guest which points this trip would have earned. */
@Component({
  selector: 'app-confirmation-create-account',
  imports: [TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }} {{ texts + 'TEXT_2' | translate }}</h2>
    <p>
      {{ texts + 'TEXT_3' | translate }}
      <strong>{{ points() }} {{ texts + 'TEXT_4' | translate }}</strong>
    </p>
    <button type="button" class="button second" (click)="goToLoginSignup()">
      {{ texts + 'TEXT_BTN' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
      padding: 18px 16px 16px;
      border-radius: var(--radius-m);
      background: var(--sea-900);
      color: #fff;
    }
  `,
})
export class ClubInvitationComponent {
  private readonly searches = inject(NextTripPersService);
  private readonly navigation = inject(NavController);

  protected readonly texts = 'CONFIRMATION.CREATE_ACCOUNT.';
  protected readonly points = toSignal(
    inject(PointsService).estimate().pipe(optional('the points of the trip')),
  );

  protected goToLoginSignup(): void {
    // The way back leads here again.
    this.searches.setConfirmBackPassGuard(true);
    void this.navigation.navigateRoot('/login/signup');
  }
}
