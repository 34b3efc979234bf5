import {
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  type OnInit,
  output,
  signal,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { defaultIfEmpty, EMPTY, map } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { EngagementService } from '../../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../../booking/analytics/funnel-event';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isSharedCabin } from '../../../booking/reservation/shared-cabins';
import { RegistrationStatus } from '../../../booking/sign-up/sign-up';
import { SignUpRefusalComponent } from '../../../booking-view/sign-up/sign-up-refusal.component';
import { CustomerDataForm, itemsOf } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { currentLanguage } from '../../../core/language/current-language';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { PushNotificationService } from '../../../core/outside/push-notification.service';
import { nationalityOptions } from '../../../core/reference/countries';
import { MasterDimensionService } from '../../../core/reference/master-dimension.service';
import { drawnInTurn } from '../../../core/utilities/drawn-in-turn';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { FillListComponent } from '../../../ui-kit/fill-list/fill-list.component';
import { ListEndComponent } from '../../../ui-kit/list-end/list-end.component';
import { StepCardComponent } from '../../../ui-kit/step-card/step-card.component';
import { clubAway, ClubSignUp } from '../club/club-sign-up';
import { companionValues } from '../club/companions';
import { JoinClubComponent } from '../club/join-club.component';
import { WhatsappCardComponent } from '../club/whatsapp-card.component';
import { movingLess, sharedCabin, withoutMembership } from '../notices';
import { ResidentBoxesComponent } from '../residence/resident-boxes.component';
import { PassengerFormComponent } from './passenger-form.component';
import { PassengerForms } from './passenger-forms';
import { PassengerSummaryComponent } from './passenger-summary.component';
import type { Traveller } from './traveller';

export interface PassengersReport {
  /** The travellers are saved. */
  readonly status: boolean;
  /** The club's answer to whoever joined it while booking: "OK", or why not. */
  readonly aux?: string;
}

/** Everybody who travels: a form for each, and once they are saved a list of them. */
@Component({
  selector: 'app-passenger-data',
  imports: [
    FillListComponent,
    JoinClubComponent,
    ListEndComponent,
    PassengerFormComponent,
    PassengerSummaryComponent,
    ReactiveFormsModule,
    ResidentBoxesComponent,
    SignUpRefusalComponent,
    StepCardComponent,
    TranslatePipe,
    WhatsappCardComponent,
  ],
  providers: [ClubSignUp, PassengerForms],
  templateUrl: './passenger-data.component.html',
  styleUrl: './passenger-data.component.scss',
})
export class PassengerDataComponent implements OnInit {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);
  private readonly push = inject(PushNotificationService);
  private readonly loading = inject(LoadingService);
  private readonly dimensions = inject(MasterDimensionService);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly forms = inject(PassengerForms);
  protected readonly club = inject(ClubSignUp);

  readonly isPassangersReady = output<PassengersReport>();
  /** The first form with a mistake in it. */
  readonly scrollToTop = output<HTMLElement | null>();

  protected readonly trip = this.forms.trip;
  protected readonly travellers = this.forms.travellers;
  protected readonly countries = nationalityOptions(currentLanguage(inject(TranslateService)));
  protected readonly isSaved = signal(false);
  protected readonly isMember = inject(UserDataPersService).isLogged;
  protected readonly companions = toSignal(
    this.isMember
      ? inject(SavedDataService)
          .load()
          .pipe(
            optional('the travel companions'),
            map((items) => itemsOf(items, CustomerDataForm.companion).map(({ data }) => data)),
          )
      : EMPTY,
    { initialValue: [] },
  );
  protected readonly companionNames = computed(() =>
    this.companions().map(({ firstname, surname1, surname2 }) =>
      [firstname, surname1, surname2].filter(Boolean).join(' '),
    ),
  );
  /** Why the club hasn't taken who wanted to join it. */
  protected readonly resultRegister = signal('');
  private readonly end = viewChild(ListEndComponent);
  /** The page stands before the first form does, and the last ones come as they are approached. */
  protected readonly drawn = drawnInTurn(
    () => (this.isSaved() ? 0 : this.forms.count),
    0,
    () => !this.sections().length || this.end()!.isNear(),
  );
  private readonly sections = viewChildren<ElementRef<HTMLElement>>('section');

  constructor() {
    effect(() => {
      const count = this.drawn();
      untracked(() => this.forms.make(count));
    });
    this.reservations.setBonusCode(this.trip().benefit);
    inject(AnalyticsService).logEvent(FunnelEvent.initiatecheckout);
    inject(EngagementService).logCustomEvent(FunnelEvent.initiatecheckout);
  }

  ngOnInit(): void {
    // Whoever isn't a resident any more has to look at the forms again.
    const isResident = this.trip().residence !== DiscountOptionCode.none;
    // Saved anew: another search may ask for less, and other beds may not take them all.
    if (isResident && this.forms.isComplete() && !this.mixesSharedCabin()) this.finishSubmit();
  }

  protected updatePassengers(): void {
    this.isSaved.set(false);
    this.isPassangersReady.emit({ status: false });
  }

  protected onSubmit(): void {
    const mistaken = this.forms.findMistake();
    if (mistaken) {
      this.scrollToTop.emit(this.sections().at(mistaken.index)?.nativeElement ?? null);
    } else if (this.mixesSharedCabin()) {
      this.modals.show('white', sharedCabin);
    } else {
      this.saveAndContinue();
    }
  }

  protected autocompletePartner(index: number, traveller: Traveller): void {
    const nationalities$ = this.dimensions
      .getNationalities()
      .pipe(optional("the companion's nationality"), defaultIfEmpty([]));
    this.loading
      .during(nationalities$)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((nationalities) => {
        const companion = companionValues(this.companions()[index], nationalities);
        traveller.form.patchValue(this.forms.asKnown(companion));
        traveller.form.markAsDirty();
        traveller.isCompanion.set(true);
      });
  }

  protected tellOfCompanions({ form }: Traveller): void {
    if (form.value.addPassenger) this.modals.show('white', movingLess);
  }

  private saveAndContinue(): void {
    this.resultRegister.set('');
    if (!this.club.joinClub()) return this.finishSubmit();
    this.loading
      .during(this.club.singUp())
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((answer) => {
        this.club.keep(answer);
        if (answer === clubAway) {
          // The trip matters more than the club.
          this.modals.show('white', withoutMembership);
          return this.finishSubmit();
        }
        if (answer !== RegistrationStatus.success) this.resultRegister.set(answer);
        this.finishSubmit(answer);
      });
  }

  /** Who was refused by the club is saved too, and stays in the forms to correct what was wrong. */
  private finishSubmit(result?: string): void {
    this.forms.save();
    const { email, phone, tim } = this.forms.holder.form.getRawValue();
    // A stored booking has its holder already, with the contact data that hold.
    if (!this.trip().isChange) {
      this.push.setBookingData({ email, phone });
      this.reservations.setTim(this.trip().isMilitary ? tim : '');
    }
    this.reservations.setPassengersToSave(
      this.forms.passengers().filter(({ addPassenger }) => addPassenger),
    );
    this.isSaved.set(result === undefined || result === RegistrationStatus.success);
    this.isPassangersReady.emit({ status: true, aux: result });
  }

  /** On either of the ships, also with those whom they join. */
  private mixesSharedCabin(): boolean {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const { joined } = this.reservations.getModifyinbReservation();
    const isShared = [ida, vuelta].some(
      ({ enableJourney, accommodation }) =>
        (enableJourney || joined) && isSharedCabin(accommodation),
    );
    const sexes = [
      ...(joined?.passengers ?? []),
      ...this.travellers().map(({ form }) => form.getRawValue()),
    ];
    return isShared && new Set(sexes.map(({ sex }) => sex)).size > 1;
  }
}
