import { Component, ElementRef, input, output, viewChild } from '@angular/core';
import type { ExtrasOffer } from '../../booking/extras/extras-offer';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { wantsLessMotion } from '../../core/utilities/motion';
import { AccommodationExtrasComponent } from './accommodation/accommodation-extras.component';
import { FoodOnBoardComponent } from './food/food-on-board.component';
import { LateLandingComponent } from './late-landing.component';
import { ParkingExtraComponent } from './parking/parking-extra.component';
import { PetsExtrasComponent } from './pets/pets-extras.component';
import { RecommendationsComponent } from './recommendations.component';

/** What can be added to the crossings of a booking, new or stored: a block for each kind of extra. */
@Component({
  selector: 'app-offered-extras',
  imports: [
    AccommodationExtrasComponent,
    FoodOnBoardComponent,
    LateLandingComponent,
    ParkingExtraComponent,
    PetsExtrasComponent,
    RecommendationsComponent,
  ],
  template: `
    @let offered = offer();
    @let going = offered.goServices;
    @let back = offered.returnServices;
    @if (offered.hasFood && !offered.isVeldrun) {
      <corvenna-recommendations
        [additionalServicesGoing]="going"
        [additionalServicesReturn]="back"
        (buttonClicked)="showMeals()"
      />
    }
    @if (drawn() > 1) {
      @if (offered.hasAccommodations) {
        <corvenna-accommodations
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
          (payAndLoad)="payAndLoad.emit()"
        />
      }
      @if (offered.hasFood) {
        <corvenna-food-on-board
          [additionalServicesGoing]="going"
          [additionalServicesReturn]="back"
        />
      }
    }
    @if (drawn() > 2) {
      @if (offered.hasPets) {
        <corvenna-pets [additionalServicesGoing]="going" [additionalServicesReturn]="back" />
      }
      @if (offered.hasParking) {
        <corvenna-parking [additionalServicesGoing]="going" />
      }
      @if (offered.hasLateLanding) {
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
export class OfferedExtrasComponent {
  readonly offer = input.required<ExtrasOffer>();
  /** Something was added that costs nothing: a stored booking can be saved with it at once. */
  readonly payAndLoad = output<void>();

  /** Of three parts. With the last one comes what the page has below. */
  readonly drawn = drawnInTurn(() => 3);

  private readonly meals = viewChild<FoodOnBoardComponent, ElementRef<HTMLElement>>(
    FoodOnBoardComponent,
    { read: ElementRef },
  );

  protected showMeals(): void {
    this.meals()?.nativeElement.scrollIntoView({
      behavior: wantsLessMotion() ? 'instant' : 'smooth',
    });
  }
}
