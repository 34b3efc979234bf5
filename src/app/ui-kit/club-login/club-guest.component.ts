import { Component, inject, input } from '@angular/core';
import { NetworkService } from '../../core/device/network.service';
import { AuthService } from '../../core/login/auth.service';
import { PlaceholderComponent } from '../placeholder/placeholder.component';
import { LoadFailureComponent } from '../warning/load-failure.component';
import { LoginClubComponent } from './login-club.component';

/**
 * Stands where a member has their own things, for whoever isn't signed in: an invitation, unless it is a
 * member whom the servers are still signing in.
 */
@Component({
  selector: 'app-club-guest',
  imports: [LoadFailureComponent, LoginClubComponent, PlaceholderComponent],
  template: `
    @if (isOffline()) {
      <app-load-failure />
    } @else if (auth.memberComeback() === 'failed') {
      <app-load-failure [heading]="failure()" (retried)="auth.validateClubToken()" />
    } @else if (auth.memberComeback()) {
      <app-placeholder [shape]="shape()" />
    } @else {
      <app-login-club-corvenna [bookingMsg]="bookingMsg()" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ClubGuestComponent {
  protected readonly isOffline = inject(NetworkService).isOffline;
  protected readonly auth = inject(AuthService);

  /** Of what a member sees. */
  readonly shape = input.required<'pictures' | 'tiles'>();
  /** Key of what a member misses when they couldn't be signed in. */
  readonly failure = input.required<string>();
  readonly bookingMsg = input<boolean | null>(null);
}
