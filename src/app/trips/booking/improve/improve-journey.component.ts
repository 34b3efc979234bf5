import { Component, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { ExtraServiceCategory } from '../../../booking/codes/extra-codes';
import { ImproveExperienceService } from '../../../booking/extras/improve-experience.service';
import { AccommodationExtrasComponent } from '../../../booking-view/extras/accommodation/accommodation-extras.component';
import { FoodOnBoardComponent } from '../../../booking-view/extras/food/food-on-board.component';
import { LateLandingComponent } from '../../../booking-view/extras/late-landing.component';
import { ParkingExtraComponent } from '../../../booking-view/extras/parking/parking-extra.component';
import { PetsExtrasComponent } from '../../../booking-view/extras/pets/pets-extras.component';
import { RecommendationsComponent } from '../../../booking-view/extras/recommendations.component';
import { optional } from '../../../core/utilities/streams';
import { wantsLessMotion } from '../../../core/utilities/motion';

/** What can still be added to the crossings of a stored booking. */
@Component({
  selector: 'app-improve-journey',
  imports: [
    AccommodationExtrasComponent,
    FoodOnBoardComponent,
    LateLandingComponent,
    ParkingExtraComponent,
    PetsExtrasComponent,
    RecommendationsComponent,
    TranslatePipe,
  ],
  template: `
    <h2>{{ 'RESERVATION_DATA.TEXTS.TEXT_13' | translate }}</h2>
    @if (offer(); as offer) {
      @let going = offer.goServices;
      @let back = offer.returnServices;
      @if (offer.hasFood) {
        <corvenna-recommendations
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
          (buttonClicked)="goToBonos()"
        />
      }
      @if (offer.hasAccommodations) {
        <corvenna-accommodations
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
          (payAndLoad)="payAndLoad.emit()"
        />
      }
      @if (offer.hasFood) {
        <corvenna-food-on-board
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
        />
      }
      @if (offer.hasPets) {
        <corvenna-pets [additionalServicesGoing]="going" [additionalServicesReturn]="back" />
      }
      @if (offer.hasParking) {
        <corvenna-parking [additionalServicesGoing]="going" />
      }
      @if (offer.hasLateLanding && !landsLate()) {
        <corvenna-late-landing
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
        />
      }
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class ImproveJourneyComponent {
  private readonly extras = inject(ImproveExperienceService);

  /** As the stores hold it. */
  readonly booking = input.required<ConsultReservation>();
  /** Something was added that costs nothing: it can be saved at once. */
  readonly payAndLoad = output<void>();

  private readonly meals = viewChild<FoodOnBoardComponent, ElementRef<HTMLElement>>(
    FoodOnBoardComponent,
    { read: ElementRef },
  );

  protected readonly offer = toSignal(
    toObservable(this.booking).pipe(
      switchMap(() => this.extras.getServicesToAdd().pipe(optional('extras for the booking'))),
    ),
  );

  protected landsLate(): boolean {
    const { serviciosIda } = this.booking().ida;
    return serviciosIda.some(({ categoria }) => categoria === ExtraServiceCategory.category1);
  }

  protected goToBonos(): void {
    this.meals()?.nativeElement.scrollIntoView({
      behavior: wantsLessMotion() ? 'instant' : 'smooth',
    });
  }
}
