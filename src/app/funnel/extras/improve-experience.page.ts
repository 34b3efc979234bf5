import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { tap } from 'rxjs';
import { NoExtrasComponent } from '../../booking-view/extras/no-extras.component';
import { OfferedExtrasComponent } from '../../booking-view/extras/offered-extras.component';
import { LegalLineComponent } from '../../booking-view/legal-line/legal-line.component';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { type ExtrasOffer, hasExtras } from '../../booking/extras/extras-offer';
import { ImproveExperienceService } from '../../booking/extras/improve-experience.service';
import { PetPlacesService } from '../../booking/extras/pet-places.service';
import { SurveyService } from '../../core/outside/survey.service';
import { optional } from '../../core/utilities/streams';
import { UpdatePaymentDataComponent } from '../../payment/change/update-payment-data.component';
import { HeaderButton } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { CheckinEndService } from '../footer/checkin-end.service';
import { TotalNextComponent } from '../footer/total-next.component';
import { TotalNextService } from '../footer/total-next.service';
import { TripChangeService } from '../footer/trip-change.service';
import { SubsidyNoticeComponent } from '../subsidy-notice/subsidy-notice.component';
import { TripHeaderComponent } from '../trip-header/trip-header.component';
import { FlexibilitiesComponent } from './flexibility/flexibilities.component';
import { TravelInsuranceComponent } from './insurance/travel-insurance.component';
import { BulkyLuggageComponent } from './partner/bulky-luggage.component';
import { ExcursionComponent } from './partner/excursion.component';

/** What can be added to the chosen crossings, one block for each kind of extra. */
@Component({
  selector: 'corvenna-improve-experience',
  imports: [
    BulkyLuggageComponent,
    ExcursionComponent,
    FlexibilitiesComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LegalLineComponent,
    NoExtrasComponent,
    OfferedExtrasComponent,
    SubsidyNoticeComponent,
    TotalNextComponent,
    TranslatePipe,
    TravelInsuranceComponent,
    TripHeaderComponent,
    UpdatePaymentDataComponent,
  ],
  templateUrl: './improve-experience.page.html',
  styleUrl: './improve-experience.page.scss',
})
export class ImproveExperiencePage {
  private readonly extras = inject(ImproveExperienceService);
  private readonly navigation = inject(NavController);
  private readonly destroyed = inject(DestroyRef);
  private readonly booking = inject(TotalNextService);
  protected readonly pets = inject(PetPlacesService);
  private readonly isCheckin = inject(CheckinStoreService).isCheckinView(inject(Router).url);
  private readonly checkinEnd = inject(CheckinEndService);
  /** Where the page ends that isn't of a new booking. */
  protected readonly change = this.isCheckin ? this.checkinEnd : inject(TripChangeService);

  /** Nobody has to wait for the extras, nor to have any: only pets can't do without them. */
  protected readonly asked = rxResource({
    stream: () => {
      this.askForInsurance();
      return this.extras.getAdditionalServices().pipe(tap((offer) => this.show(offer)));
    },
  });
  protected readonly showsInsurance = signal(false);

  /** The checkout may change it, and lead back here. */
  protected readonly resident = computed(
    () => !this.extras.getIsInternationalTravel() && this.extras.getSelectedOptionResident(),
  );
  protected readonly isSubsidized = this.extras.subsidizedRoute.isSubsidized;

  constructor() {
    inject(SurveyService).show('improveExperience');
    if (this.isCheckin) void this.checkinEnd.start();
  }

  protected headerButtonPressed(button: HeaderButton): void {
    if (button !== HeaderButton.back) return;
    if (this.change.isPaying()) {
      this.change.isPaying.set(false);
      if (this.asked.hasValue() && hasExtras(this.asked.value())) return;
    }
    if (this.isCheckin) {
      void this.navigation.navigateBack('/checkin/summary');
      return;
    }
    void this.navigation.navigateBack('/accommodations', { state: { notRefreshPlanning: true } });
  }

  protected next(): void {
    if (this.change.isChange) void this.change.confirm();
    // Nobody is to pay for pets that have no place.
    else if (this.asked.error() && this.pets.areWaiting) this.asked.reload();
    else this.booking.goToCheckout();
  }

  /** Beside the offer, so that the insurance doesn't push away later what is read already. */
  private askForInsurance(): void {
    this.extras
      .getShowInsurance()
      .pipe(optional('the insurance'), takeUntilDestroyed(this.destroyed))
      .subscribe((isShown) => this.showsInsurance.set(isShown));
  }

  private show(offer: ExtrasOffer): void {
    const isEmpty = !hasExtras(offer) && !this.extras.existsImproveRate();
    if (isEmpty && !this.extras.isAModificationBooking) this.booking.skipExtras();
  }
}
