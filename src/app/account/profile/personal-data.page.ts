import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, first, switchMap } from 'rxjs';
import { ChallengeId, EVERYTHING, type LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { LoadingService } from '../../core/messages/loading.service';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { AddressComponent } from './address/address.component';
import { BasicDataComponent } from './basic-data.component';
import { DropOutComponent, farewell } from './leave/drop-out.component';
import { PasswordComponent } from './password.component';
import { ProfileChallengeComponent } from './profile-challenge.component';

/** What the club knows of the member. A one-time code has opened it. */
@Component({
  selector: 'app-personal-data',
  imports: [
    AddressComponent,
    BasicDataComponent,
    HeaderComponent,
    IonContent,
    LoadFailureComponent,
    PasswordComponent,
    ProfileChallengeComponent,
    TranslatePipe,
  ],
  template: `
    <app-header
      [heading]="'PERSONAL_DATA.HEADER' | translate"
      [options]="{ buttons: { back: true, chat: true } }"
    />
    <ion-content>
      @if (member(); as member) {
        <div class="page">
          @if (challenge(); as challenge) {
            <app-personal-data-points class="card" [challenge]="challenge" />
          }
          <app-personal-data-user-data class="card" [member]="member" />
          <app-personal-data-user-password class="card" />
          <app-personal-data-address class="card" [member]="member" (changed)="load()" />
          <button type="button" class="button text" (click)="dropOut()">
            {{ 'MY_ACCOUNT.UNSUBSCRIBE' | translate }}
          </button>
        </div>
      } @else if (hasFailed()) {
        <div class="page"><app-load-failure (retried)="load()" /></div>
      }
    </ion-content>
  `,
})
export class PersonalDataPage {
  private readonly club = inject(LoyaltyPersService);
  private readonly loyalty = inject(LoyaltyService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);

  protected readonly member = toSignal(this.club.dataLoyaltyPers$, { requireSync: true });
  protected readonly challenge = signal<LoyaltyCommunication | undefined>(undefined);
  protected readonly hasFailed = signal(false);

  ionViewWillEnter(): void {
    this.load();
  }

  protected load(): void {
    this.loading.during(this.club.loadMember()).subscribe({
      next: () => this.hasFailed.set(false),
      error: (error: unknown) => {
        this.hasFailed.set(true);
        throw error;
      },
    });
    // What has been changed may be a step of it.
    this.loyalty
      .customerList({ ...EVERYTHING, channelId: 3, location: 9, show: 'ACTIVE' })
      .pipe(optional("the profile's challenge"))
      .subscribe((all) =>
        this.challenge.set(
          all.filter((one) => one.communication_id === ChallengeId.completeData).at(-1),
        ),
      );
  }

  /** The farewell stands over the page that whoever has left is led to. */
  protected dropOut(): void {
    const arrived$ = this.router.events.pipe(first((event) => event instanceof NavigationEnd));
    this.modals
      .show('white', { childComponent: DropOutComponent })
      .pipe(
        filter(Boolean),
        switchMap(() => arrived$),
      )
      .subscribe(() => this.modals.show('white', farewell));
  }
}
