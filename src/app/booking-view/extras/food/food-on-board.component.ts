import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { LiferayService } from '../../../core/content/liferay.service';
import { optional } from '../../../core/utilities/streams';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { SlidesComponent } from '../../../ui-kit/slides/slides.component';
import { ExtraBlockComponent } from '../extra-block.component';
import { ExtraCardComponent } from '../extra-card.component';
import { LegUnitsComponent } from '../leg-units.component';
import { type MealCard, mealCards, onboardPrice } from './meals';

/** Meals that cost less than on the ship: so many of each, on each leg. */
@Component({
  selector: 'corvenna-food-on-board',
  imports: [
    ExtraBlockComponent,
    ExtraCardComponent,
    IconComponent,
    LegUnitsComponent,
    RenderPricePipe,
    SlidesComponent,
    TranslatePipe,
  ],
  templateUrl: './food-on-board.component.html',
  styleUrl: './food-on-board.component.scss',
  host: { id: 'food-on-board' },
})
export class FoodOnBoardComponent {
  protected readonly units = inject(ExtraUnitsService);
  private readonly translate = inject(TranslateService);
  private readonly pictures = inject(AppConfigurationService).get('foodImages');
  private readonly search = inject(NextTripPersService).nextTripPlanningActual;

  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input.required<readonly AdditionalService[]>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.FOOD_ON_BOARDS.';
  protected readonly legs = [TripLeg.ida, TripLeg.vuelta];
  protected readonly slides = { slidesPerView: 'auto', spaceBetween: 10, speed: 400 } as const;
  protected readonly onboardPrice = onboardPrice;
  /** The partner operator sells its meals at one price. */
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  /** Meals are sold without their descriptions, too. */
  protected readonly content = toSignal(
    inject(LiferayService).getFoodExtrasDescriptions().pipe(optional('descriptions of meals')),
  );
  protected readonly caption = computed(() =>
    [this.translate.instant(this.texts + 'TEXTS.TEXT_1'), this.content()?.sectionName]
      .filter(Boolean)
      .join(' · '),
  );
  protected readonly cards = computed(() =>
    mealCards(
      this.additionalServicesGoing(),
      this.additionalServicesReturn(),
      [this.search.codigoOrigen, this.search.codigoDestino],
      this.content() ?? undefined,
    ),
  );

  protected pictureOf({ picture }: MealCard): string {
    return picture ? this.pictures[picture] : 'assets/images/menu-a-bordo.jpg';
  }

  protected isAdded({ service, ida }: MealCard): boolean {
    return this.units.count(service, 'vuelta') > 0 || (!!ida && this.units.count(ida, 'ida') > 0);
  }

  protected add({ ida, vuelta }: MealCard): void {
    if (ida) this.units.add(ida, 'ida');
    if (vuelta) this.units.add(vuelta, 'vuelta');
  }
}
