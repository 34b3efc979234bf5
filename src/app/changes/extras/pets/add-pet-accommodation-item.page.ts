import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PetServiceCode } from '../../../booking/codes/extra-codes';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { maxPets } from '../../../booking/rules/party';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { LegHeadingComponent } from '../../../booking-view/extras/leg-heading.component';
import { NoExtrasComponent } from '../../../booking-view/extras/no-extras.component';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { PetOffersService } from './pet-offers.service';
import { PetPlaceComponent } from './pet-place.component';
import { bookedPets, isSmallPet } from './pets';

interface NewPet {
  readonly leg: TripLeg;
  readonly isSmall: boolean;
  readonly place?: AdditionalService;
}

const texts = 'MANAGE_PETS.ADD_PET_ACCOMMODATION.';
const sizes = [
  {
    isSmall: true,
    id: 'small-pet',
    title: texts + 'TEXTS.TEXT_16',
    kinds: texts + 'TEXTS.TEXT_17',
  },
  {
    isSmall: false,
    id: 'large-pet',
    title: texts + 'TEXTS.TEXT_14',
    kinds: texts + 'TEXTS.TEXT_15',
  },
] as const;

/** More pets for a stored booking: first how many, then where each of them travels. */
@Component({
  selector: 'app-add-pet-accommodation-item',
  imports: [
    ChangePageComponent,
    CounterComponent,
    IconComponent,
    InPlaceDirective,
    LegHeadingComponent,
    NoExtrasComponent,
    PetPlaceComponent,
    TranslatePipe,
  ],
  templateUrl: './add-pet-accommodation-item.page.html',
  styleUrl: './add-pet-accommodation-item.page.scss',
})
export class AddPetAccommodationItemPage {
  private readonly reservations = inject(ReservationPersService);
  private readonly booked = bookedPets(this.reservations.reservationTripActual);

  protected readonly offers = inject(PetOffersService);
  protected readonly texts = texts;

  protected readonly pets = signal<readonly NewPet[]>([]);
  protected readonly isChoosing = signal(false);
  protected readonly price = computed(() =>
    this.pets().reduce((sum, { place }) => sum + (place?.precio ?? 0), 0),
  );
  protected readonly isReady = computed(() =>
    this.isChoosing() ? this.pets().some(({ place }) => place) : undefined,
  );

  /** Only sizes that the leg has a kennel or a seat for. */
  protected readonly counters = computed(() =>
    Object.values(TripLeg)
      .map((leg) => ({ leg, sizes: sizes.filter(({ isSmall }) => this.takes(leg, isSmall)) }))
      .filter((counter) => counter.sizes.length > 0),
  );
  /** Large pets come first. */
  protected readonly choices = computed(() =>
    Object.values(TripLeg)
      .map((leg) => {
        const pets = this.pets().filter((pet) => pet.leg === leg);
        const small = pets.filter(({ isSmall }) => isSmall);
        const large = pets.filter(({ isSmall }) => !isSmall);
        return { leg, small, large, pets: [...large, ...small] };
      })
      .filter(({ pets }) => pets.length > 0),
  );

  protected readonly change = () => {
    for (const { leg, place } of this.pets()) {
      if (place) this.reservations.setAddAdditionalServiceChange(place, leg);
    }
  };

  protected count(leg: TripLeg, isSmall: boolean): number {
    const kennels = this.booked.filter((pet) => pet.leg === leg && isKennel(pet.booked));
    const booked = kennels.filter((pet) => isSmallPet(pet.booked) === isSmall);
    return booked.length + this.added(leg, isSmall).length;
  }

  protected canAdd(leg: TripLeg): boolean {
    return this.count(leg, true) + this.count(leg, false) < maxPets;
  }

  protected added(leg: TripLeg, isSmall: boolean): readonly NewPet[] {
    return this.pets().filter((pet) => pet.leg === leg && pet.isSmall === isSmall);
  }

  protected add(leg: TripLeg, isSmall: boolean): void {
    this.pets.update((pets) => [...pets, { leg, isSmall }]);
  }

  protected remove(leg: TripLeg, isSmall: boolean): void {
    const last = this.added(leg, isSmall).at(-1);
    this.pets.update((pets) => pets.filter((pet) => pet !== last));
  }

  protected places({ leg, isSmall }: NewPet): readonly AdditionalService[] {
    return this.offers
      .on(leg)
      .filter((place) => (isSmall ? place.clase !== PetServiceCode.codeG : !isSmallPet(place)));
  }

  protected choose(chosen: NewPet, place: AdditionalService | undefined): void {
    this.pets.update((pets) => pets.map((pet) => (pet === chosen ? { ...pet, place } : pet)));
  }

  protected chooseAnew(): void {
    this.pets.update((pets) => pets.map(({ leg, isSmall }) => ({ leg, isSmall })));
  }

  protected modify(): void {
    this.chooseAnew();
    this.isChoosing.set(false);
  }

  private takes(leg: TripLeg, isSmall: boolean): boolean {
    return this.offers.on(leg).some((place) => isKennel(place) && isSmallPet(place) === isSmall);
  }
}

/** Or a seat beside its owner. Pets in cabins don't count towards the most that a leg takes. */
const isKennel = (place: AdditionalService) =>
  place.clase === PetServiceCode.codeG || isSmallPet(place);
