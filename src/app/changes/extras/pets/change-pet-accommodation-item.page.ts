import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { euros } from '../../../booking/reservation/reservation-totals';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { LegHeadingComponent } from '../../../booking-view/extras/leg-heading.component';
import { NoExtrasComponent } from '../../../booking-view/extras/no-extras.component';
import { PetOffersService } from './pet-offers.service';
import { PetPlaceComponent } from './pet-place.component';
import { type BookedPet, bookedPets, isSmallPet } from './pets';

interface MovedPet extends BookedPet {
  readonly place: AdditionalService;
}

const isMoved = ({ booked, place }: MovedPet) => place.clase !== booked.clase;

/** Other places for the pets of a stored booking. */
@Component({
  selector: 'app-change-pet-accommodation-item',
  imports: [
    ChangePageComponent,
    LegHeadingComponent,
    NoExtrasComponent,
    PetPlaceComponent,
    TranslatePipe,
  ],
  template: `
    <app-change-page
      isPlainPrice
      [heading]="'HEADER.TITLES.UPDATE_PETS' | translate"
      [price]="price()"
      [isReady]="isChanged()"
      [change]="change"
    >
      <header>
        <h2 class="question">{{ texts + 'TEXT_1' | translate }}</h2>
        <p class="quiet">{{ texts + 'TEXT_2' | translate }}</p>
      </header>
      @if (offers.isLoading() || offers.error()) {
        <app-no-extras [offer]="offers" />
      } @else {
        @for (group of legs(); track group.leg) {
          <corvenna-leg-heading [leg]="group.leg" />
          @for (pet of group.pets; track $index) {
            @let places = placesFor(pet);
            <app-pet-place
              [name]="(texts + 'TEXT_10' | translate) + ' ' + ($index + 1)"
              [size]="texts + (isSmallPet(pet.booked) ? 'TEXT_7' : 'TEXT_8') | translate"
              [places]="places"
              [booked]="pet.booked"
              [chosen]="pet.place"
              [isFixed]="!hasNoWorse(places, pet.booked)"
              (chosenChange)="move(pet, $event!)"
            />
          }
        }
      }
    </app-change-page>
  `,
})
export class ChangePetAccommodationItemPage {
  private readonly reservations = inject(ReservationPersService);

  protected readonly offers = inject(PetOffersService);
  protected readonly texts = 'MANAGE_PETS.UPDATE_PET_ACCOMMODATION.TEXTS.';
  protected readonly isSmallPet = isSmallPet;

  private readonly pets = signal<readonly MovedPet[]>(
    bookedPets(this.reservations.reservationTripActual).map((pet) => ({
      ...pet,
      place: pet.booked,
    })),
  );
  protected readonly legs = computed(() =>
    Object.values(TripLeg)
      .map((leg) => ({ leg, pets: this.pets().filter((pet) => pet.leg === leg) }))
      .filter(({ pets }) => pets.length > 0),
  );

  protected readonly isChanged = computed(() => this.pets().some(isMoved));
  protected readonly price = computed(() => {
    const differences = this.pets()
      .filter(isMoved)
      .map(({ booked, place }) => place.precio - booked.precio);
    return euros(differences.reduce((sum, difference) => sum + difference, 0));
  });

  protected readonly change = () => {
    this.reservations.setRemovePetsAdditionalService();
    for (const { leg, place } of this.pets()) {
      this.reservations.setAddAdditionalServiceChange(place, leg);
    }
  };

  /** The booked one comes first. */
  protected placesFor({ leg, booked }: BookedPet): readonly AdditionalService[] {
    const isBooked = ({ clase }: AdditionalService) => clase === booked.clase;
    const offered = this.offers.on(leg);
    return [...offered.filter(isBooked), ...offered.filter((place) => !isBooked(place))];
  }

  /** Whoever could only get a cheaper place keeps the one that is booked. */
  protected hasNoWorse(
    places: readonly AdditionalService[],
    { precio }: AdditionalService,
  ): boolean {
    return places.some((place) => place.precio >= precio);
  }

  protected move(moved: MovedPet, chosen: AdditionalService): void {
    // Back in its old place, a pet keeps the price that was paid.
    const place = chosen.clase === moved.booked.clase ? moved.booked : chosen;
    this.pets.update((pets) => pets.map((pet) => (pet === moved ? { ...pet, place } : pet)));
  }
}
