import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';
import { ExpiryFieldsComponent } from '../../../booking-view/person/expiry-fields.component';
import { optional } from '../../../core/utilities/streams';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { NewPasswordComponent } from '../../../ui-kit/password-field/new-password.component';
import { PassengerForms } from '../passengers/passenger-forms';
import { ResidentVerificationComponent } from '../residence/resident-verification.component';
import { ClubSignUp } from './club-sign-up';

/** Invites a guest to join the club while booking, for the points of this trip. */
@Component({
  selector: 'app-join-club',
  imports: [
    ExpiryFieldsComponent,
    IconComponent,
    NewPasswordComponent,
    ResidentVerificationComponent,
    TranslatePipe,
  ],
  templateUrl: './join-club.component.html',
  styleUrl: './club-card.scss',
})
export class JoinClubComponent {
  private readonly forms = inject(PassengerForms);
  private readonly summary = inject(ReservationSummaryService);
  protected readonly signUp = inject(ClubSignUp);

  protected readonly trip = this.forms.trip;
  protected readonly controls = this.forms.holder.form.controls;
  /** Of the price as it is: residence, a parking card or a fare can still change it. */
  protected readonly points = toSignal(
    inject(ReservationPersService).reservationTotal$.pipe(
      switchMap(() =>
        this.summary.getPoints().pipe(optional('the points of the trip'), startWith(undefined)),
      ),
    ),
  );
  protected readonly isExplained = signal(false);

  protected changetoggleJoinCorvenna(event: Event): void {
    this.signUp.toggleJoinClub();
    // Whoever is too young stays outside, and the switch has moved by itself.
    (event.target as HTMLInputElement).checked = this.signUp.joinClub();
  }
}
