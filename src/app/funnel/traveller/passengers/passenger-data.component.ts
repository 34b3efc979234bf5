import {
  afterRenderEffect,
  Component,
  type ElementRef,
  inject,
  linkedSignal,
  type OnInit,
  output,
  signal,
  viewChildren,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { EngagementService } from '../../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../../booking/analytics/funnel-event';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { SharedCabinByGender } from '../../../booking/codes/traveller-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { currentLanguage } from '../../../core/language/current-language';
import { PushNotificationService } from '../../../core/outside/push-notification.service';
import { nationalityOptions } from '../../../core/reference/countries';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { StepCardComponent } from '../../../ui-kit/step-card/step-card.component';
import { sharedCabin } from '../notices';
import { ResidentBoxesComponent } from '../residence/resident-boxes.component';
import { PassengerFormComponent } from './passenger-form.component';
import { PassengerForms } from './passenger-forms';
import { PassengerSummaryComponent } from './passenger-summary.component';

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
    PassengerFormComponent,
    PassengerSummaryComponent,
    ResidentBoxesComponent,
    StepCardComponent,
    TranslatePipe,
  ],
  providers: [PassengerForms],
  templateUrl: './passenger-data.component.html',
  styleUrl: './passenger-data.component.scss',
})
export class PassengerDataComponent implements OnInit {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);
  private readonly push = inject(PushNotificationService);
  protected readonly forms = inject(PassengerForms);

  readonly isPassangersReady = output<PassengersReport>();
  /** The first form with a mistake in it. */
  readonly scrollToTop = output<HTMLElement | null>();

  protected readonly trip = this.forms.trip;
  protected readonly travellers = this.forms.travellers;
  protected readonly countries = nationalityOptions(currentLanguage(inject(TranslateService)));
  protected readonly isSaved = signal(false);
  /** A slow phone shows the first form at once, and the others one after the other. */
  protected readonly drawn = linkedSignal<number>(() => (this.isSaved() ? 0 : 1));
  private readonly sections = viewChildren<ElementRef<HTMLElement>>('section');

  constructor() {
    afterRenderEffect(() => {
      const drawn = this.drawn();
      if (this.isSaved() || drawn >= this.travellers.length) return;
      requestAnimationFrame(() => setTimeout(() => this.drawn.set(drawn + 1)));
    });
    this.reservations.setBonusCode(this.trip().benefit);
    inject(AnalyticsService).logEvent(FunnelEvent.initiatecheckout);
    inject(EngagementService).logCustomEvent(FunnelEvent.initiatecheckout);
  }

  ngOnInit(): void {
    // Whoever isn't a resident any more has to look at the forms again.
    if (!this.forms.isComplete || this.trip().residence === DiscountOptionCode.none) return;
    this.isSaved.set(true);
    this.isPassangersReady.emit({ status: true });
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
      this.save();
    }
  }

  private save(): void {
    this.forms.save();
    const { email, phone, tim } = this.travellers[0].form.getRawValue();
    // A stored booking has its holder already, with the contact data that hold.
    if (!this.trip().isChange) this.push.setBookingData({ email, phone });
    if (this.trip().isMilitary && tim) this.reservations.setTim(tim);
    this.isSaved.set(true);
    this.isPassangersReady.emit({ status: true });
  }

  /** On either of the ships. */
  private mixesSharedCabin(): boolean {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const isShared = [ida, vuelta].some(
      ({ enableJourney, accommodation }) =>
        enableJourney && Object.values(SharedCabinByGender).includes(accommodation),
    );
    return isShared && new Set(this.travellers.map(({ form }) => form.value.sex)).size > 1;
  }
}
