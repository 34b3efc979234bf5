import { Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import type { QuaylineActivation } from './quayline-activation';
import type { QuaylineCard } from './quayline-card';

/**
 * What the app knows of the card service in this run; `StorageService` offers it to everybody. It
 * stands below the member's own store, which needs the storage: `QuaylineActivationService`, which
 * follows the member, empties it when they leave.
 */
@Service()
export class QuaylineStateService {
  /** Null until the servers have told what is open to whoever is signed in. */
  readonly activation = new BehaviorSubject<QuaylineActivation | null>(null);
  /** Whether trips are still to be paid. */
  unpaid: boolean | null = null;
  /** The card that somebody invites the member to. */
  invitationCard: QuaylineCard | null = null;
  /** Whether the last look at the phone's location found it on Formentera. */
  weAreInFormentera: boolean | null = null;

  forgetMember(): void {
    this.unpaid = null;
    this.invitationCard = null;
    this.weAreInFormentera = null;
    this.activation.next(null);
  }
}
