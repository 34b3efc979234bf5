/*
 * Shows what the club knows of a member as a row of cards, and lets them leave the club. Each
 * entry to the page loads the record, the challenge and the names of places together, while the
 * cards take the member from the club service's own stream. The challenge and the names are
 * optional: defaultIfEmpty and toArray give them a value even if their streams end empty, as
 * forkJoin would otherwise end without an answer. A failed refresh keeps the cards if there was an
 * answer before, with a smaller warning above them.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, filter, first, forkJoin, map, merge, switchMap, toArray } from 'rxjs';
import { MemberChallengesService } from '../../club-view/challenges/member-challenges.service';
import { ChallengeId } from '../../core/club/communication';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { memberAnswer } from '../../core/member/member-answer';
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
        @if (data.hasFailed()) {
          <app-load-failure
            heading="PERSONAL_DATA.FAILED"
            [isSmall]="data.value() !== null"
            (retried)="data.refresh()"
          />
        }
        @if (data.value() && member(); as member) {
          @if (data.value()?.challenge; as challenge) {
            <app-personal-data-points class="card" [challenge]="challenge" />
          }
          <app-personal-data-user-data class="card" [member]="member" />
          <app-personal-data-user-password class="card" />
          <app-personal-data-address class="card" [member]="member" (changed)="data.refresh()" />
          <button type="button" class="button text" (click)="dropOut()">
            {{ 'MY_ACCOUNT.UNSUBSCRIBE' | translate }}
          </button>
        } @else if (!data.hasFailed()) {
          <app-placeholder shape="rows" />
        }
      </div>
    </ion-content>
  `,
})
export class PersonalDataPage implements ViewWillEnter {
  private readonly club = inject(LoyaltyPersService);
  private readonly challenges = inject(MemberChallengesService).challenges;
  private readonly dimensions = inject(MasterDimensionService);
  private readonly municipalities = inject(MunicipalitiesService);
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);

  /**
   * requireSync makes toSignal throw unless the stream gives a value as soon as it is subscribed
   * to; in return the signal is never undefined. The cards read the member from here, so a change
   * that reaches this stream shows without another load.
   */
  protected readonly member = toSignal(this.club.dataLoyaltyPers$, { requireSync: true });
  /** All at once, so that nothing moves when it comes. */
  protected readonly data = memberAnswer('the data of the member', () =>
    forkJoin({
      challenge: this.challenges.load().pipe(
        optional("the profile's challenge"),
        map(({ all }) =>
          all.filter((one) => one.communication_id === ChallengeId.completeData).at(-1),
        ),
        defaultIfEmpty(undefined),
      ),
      member: this.club.loadMember(),
      placeNames: merge(
        this.dimensions.getNationalities(),
        this.municipalities.getMunicipalities(),
      ).pipe(optional('the names of places'), toArray()),
    }),
  );

  /**
   * Ionic keeps a page alive beneath the one opened on top of it, so coming back does not create
   * it again. This hook runs at the first entry and at each return, which is why nothing is loaded
   * in a constructor.
   */
  ionViewWillEnter(): void {
    this.data.refresh();
  }

  /** The farewell stands over the page that whoever has left is led to. */
  protected dropOut(): void {
    // Nothing listens yet: the subscription starts in switchMap, once the dialog has given true,
    // so earlier navigations don't count. The one that leads the member away must therefore end
    // after the dialog has closed. first takes a single NavigationEnd, so the farewell opens once
    // and not again at later navigations.
    const arrived$ = this.router.events.pipe(first((event) => event instanceof NavigationEnd));
    // A dialog closed without leaving gives no true, and the filter ends the matter there. Opening
    // the farewell straight away would put it over this page, with the navigation still to come.
    this.modals
      .show('white', { childComponent: DropOutComponent })
      .pipe(
        filter(Boolean),
        switchMap(() => arrived$),
      )
      .subscribe(() => this.modals.show('white', farewell));
  }
}
