import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import {
  defaultIfEmpty,
  filter,
  first,
  forkJoin,
  map,
  merge,
  type Observable,
  switchMap,
  toArray,
} from 'rxjs';
import { ChallengeId, EVERYTHING, type LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { loggable } from '../../core/errors/loggable';
import { MasterDimensionService } from '../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../core/reference/municipalities.service';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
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
    PlaceholderComponent,
    ProfileChallengeComponent,
    TranslatePipe,
  ],
  template: `
    <app-header
      [heading]="'PERSONAL_DATA.HEADER' | translate"
      [options]="{ buttons: { back: true, chat: true } }"
    />
    <ion-content>
      <div class="page">
        @if (hasFailed()) {
          <app-load-failure
            heading="PERSONAL_DATA.FAILED"
            [isSmall]="isLoaded()"
            (retried)="load()"
          />
        }
        @if (isLoaded() && member(); as member) {
          @if (challenge(); as challenge) {
            <app-personal-data-points class="card" [challenge]="challenge" />
          }
          <app-personal-data-user-data class="card" [member]="member" />
          <app-personal-data-user-password class="card" />
          <app-personal-data-address class="card" [member]="member" (changed)="load()" />
          <button type="button" class="button text" (click)="dropOut()">
            {{ 'MY_ACCOUNT.UNSUBSCRIBE' | translate }}
          </button>
        } @else if (!hasFailed()) {
          <app-placeholder shape="rows" />
        }
      </div>
    </ion-content>
  `,
})
export class PersonalDataPage {
  private readonly club = inject(LoyaltyPersService);
  private readonly loyalty = inject(LoyaltyService);
  private readonly dimensions = inject(MasterDimensionService);
  private readonly municipalities = inject(MunicipalitiesService);
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly member = toSignal(this.club.dataLoyaltyPers$, { requireSync: true });
  protected readonly challenge = signal<LoyaltyCommunication | undefined>(undefined);
  protected readonly isLoaded = signal(false);
  protected readonly hasFailed = signal(false);

  ionViewWillEnter(): void {
    this.load();
  }

  /** All at once, so that nothing moves when it comes. */
  protected load(): void {
    const placeNames$ = merge(
      this.dimensions.getNationalities(),
      this.municipalities.getMunicipalities(),
    ).pipe(optional('the names of places'), toArray());
    forkJoin([this.findChallenge(), this.club.loadMember(), placeNames$])
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: ([challenge]) => {
          this.challenge.set(challenge);
          this.isLoaded.set(true);
          this.hasFailed.set(false);
        },
        error: (error: unknown) => {
          console.warn('Without the data of the member:', loggable(error));
          this.hasFailed.set(true);
        },
      });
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

  private findChallenge(): Observable<LoyaltyCommunication | undefined> {
    return this.loyalty
      .customerList({ ...EVERYTHING, channelId: 3, location: 9, show: 'ACTIVE' })
      .pipe(
        optional("the profile's challenge"),
        map((all) => all.filter((one) => one.communication_id === ChallengeId.completeData).at(-1)),
        defaultIfEmpty(undefined),
      );
  }
}
