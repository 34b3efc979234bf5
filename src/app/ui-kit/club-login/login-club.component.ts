import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty } from 'rxjs';
import { LiferayService } from '../../core/content/liferay.service';
import { optional } from '../../core/utilities/streams';

const texts = 'LOGIN_CLUB_CORVENNA.TEXTS.';

/** Invites a guest to the club, where a member finds their own things. */
@Component({
  selector: 'app-login-club-corvenna',
  imports: [TranslatePipe],
  templateUrl: './login-club.component.html',
  styleUrl: './login-club.component.scss',
  host: { class: 'card', id: 'create-account' },
})
export class LoginClubComponent {
  private readonly contents = inject(LiferayService);
  private readonly navigation = inject(NavController);

  /** Among bookings: whether the guest has any. Elsewhere nothing is said of them. */
  readonly bookingMsg = input<boolean | null>(null);

  protected readonly texts = texts;
  /** Null when the editors have nothing to say, or can't. */
  private readonly content = toSignal(
    this.contents
      .getLrMyClubBanner()
      .pipe(optional('the invitation to the club'), defaultIfEmpty(null)),
  );
  /** The editors' words; until they are there, or without them, the app's own. */
  protected readonly shown = computed(() => {
    const content = this.content();
    const ownImage = content !== undefined && 'assets/images/corvenna-club.svg';
    return {
      image: content?.image ? this.contents.liferayDomain + content.image : ownImage,
      title: content ? [content.title] : [texts + 'TEXT_1', texts + 'TEXT_2'],
      subtitle: content?.subtitle ?? texts + 'TEXT_3',
      button: content?.btnText ?? texts + 'TEXT_4',
    };
  });

  protected goToLogin(): void {
    void this.navigation.navigateRoot('/login');
  }

  protected goToNewReservation(): void {
    void this.navigation.navigateForward('/new-reservation');
  }
}
