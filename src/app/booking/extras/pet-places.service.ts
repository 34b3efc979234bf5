import { inject, Service } from '@angular/core';
import { isPetService, PetServiceCode } from '../codes/extra-codes';
import type { TripLeg } from '../codes/trip-codes';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { countPets, maxPets } from '../rules/party';
import { NewBookingSearchService } from '../search/new-booking-search.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { AdditionalService } from './additional-service';
import { ExtraUnitsService, isSameExtra } from './extra-units.service';

// The company's own, and the partner operator's.
const smallKennels: readonly string[] = [PetServiceCode.codeP, PetServiceCode.codeVeldrunS];
const bigKennels: readonly string[] = [PetServiceCode.codeG, PetServiceCode.codeVeldrunL];
const smallPlaces: readonly string[] = [...smallKennels, PetServiceCode.codePA];

/** Where pets travel on each leg. The search goes along: it tells how many there are. */
@Service()
export class PetPlacesService {
  private readonly reservations = inject(ReservationPersService);
  private readonly units = inject(ExtraUnitsService);
  private readonly search = inject(NextTripPersService);
  private readonly newSearch = inject(NewBookingSearchService);
  /** The search forgets a pet that has no place any more, and its size with it. */
  private hasLargePet = false;

  canAdd({ clase }: AdditionalService, leg: TripLeg): boolean {
    return canAddPetPlace(clase, this.taken(leg));
  }

  add(place: AdditionalService, leg: TripLeg): void {
    this.hasLargePet ||= bigKennels.includes(place.clase);
    this.units.add(place, leg);
    this.updateSearch();
  }

  remove(place: AdditionalService, leg: TripLeg): void {
    this.units.remove(place, leg);
    this.updateSearch();
  }

  /**
   * Where the only pet of a new booking has its place on a leg, when another kind of place is to be added
   * there: that may be for the same pet.
   */
  placeOfOnlyPet(other: AdditionalService, leg: TripLeg): AdditionalService | undefined {
    if (this.isChange) return undefined;
    const [place, ...more] = this.units.on(leg).filter(isPetService);
    return place && !more.length && !isSameExtra(place, other) ? place : undefined;
  }

  /** The pet stays what the search has told of it, also in a cabin, which is for any size. */
  move(from: AdditionalService, to: AdditionalService, leg: TripLeg): void {
    this.units.remove(from, leg);
    this.units.add(to, leg);
  }

  /** Large pets have no room beside a seat. Whoever has a small place on a leg isn't the large one. */
  isTooSmall({ clase }: AdditionalService, leg: TripLeg): boolean {
    const isForLargePet =
      this.hasLargePet && !this.taken(leg).some((place) => smallPlaces.includes(place));
    return clase === PetServiceCode.codePA && isForLargePet && !this.isChange;
  }

  /**
   * The fares of a search with pets hold their price. From here on pets are extras of their own,
   * to begin with in kennels of their size, as far as the leg offers them.
   */
  bookSearchedPets(offered: readonly AdditionalService[], leg: TripLeg): void {
    const [fare] = this.reservations.reservationTripActual[leg].rates;
    if (fare?.isPetCalculated || this.taken(leg).length > 0) return;
    const { mascotasGrandes, mascotasPequenas } = this.search.nextTripPlanningActual;
    const [big, small] = [Number(mascotasGrandes), Number(mascotasPequenas)];
    this.hasLargePet = big > 0;
    this.reservations.takePetsOutOfFares(leg, big, small);
    for (const [size, pets] of [
      [smallKennels, small],
      [bigKennels, big],
    ] as const) {
      const kennel = offered.find(({ clase }) => size.includes(clase));
      if (kennel) this.units.add(kennel, leg, pets);
    }
  }

  /** Nobody has told yet where the searched pets can travel: they aren't part of the booking. */
  get areWaiting(): boolean {
    const [fare] = this.reservations.reservationTripActual.ida.rates;
    const hasPets = countPets(this.search.nextTripPlanningActual) > 0;
    return hasPets && !this.isChange && !fare?.isPetCalculated;
  }

  /** Pets of a stored booking have their places. */
  private get isChange(): boolean {
    return this.reservations.getModifyinbReservation().isModification;
  }

  private taken(leg: TripLeg): readonly string[] {
    return this.units
      .on(leg)
      .filter(isPetService)
      .map(({ clase }) => clase);
  }

  /** The same pets travel both ways: who shares a cabin on one of them has no size there. */
  private updateSearch(): void {
    const [going, back] = (['ida', 'vuelta'] as const).map((leg) => {
      const places = this.taken(leg);
      const big = places.filter((place) => bigKennels.includes(place)).length;
      return { count: places.length, big };
    });
    const isBackFuller = back.count - going.count || back.big - going.big;
    const { count, big } = isBackFuller > 0 ? back : going;
    this.newSearch.choosePets(count - big, big);
  }
}

const kennels: readonly string[] = [
  PetServiceCode.codeG,
  PetServiceCode.codeP,
  PetServiceCode.codePA,
];
const cabins: readonly string[] = [PetServiceCode.codePCQ, PetServiceCode.codePCQE];

/**
 * Whether there can be one more place beside those taken on a leg, all told by their class: two in
 * kennels or seats, or a cabin and one of these. The other places have no limit.
 */
export function canAddPetPlace(place: string, taken: readonly string[]): boolean {
  const count = (places: readonly string[]) => taken.filter((one) => places.includes(one)).length;
  if (cabins.includes(place)) return count(cabins) === 0 && count(kennels) < maxPets;
  if (kennels.includes(place)) return count(kennels) < (count(cabins) > 0 ? 1 : maxPets);
  return true;
}
