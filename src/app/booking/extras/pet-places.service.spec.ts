import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { anOffer, aRate, aSailing, aService } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NewBookingSearchService } from '../search/new-booking-search.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { canAddPetPlace, PetPlacesService } from './pet-places.service';

describe('the places of pets', () => {
  const place = (clase: string, precio: number) =>
    aService({ categoria: 'Servicio Mascotas', clase, precio });
  const [small, big, seat] = [place('P', 12), place('G', 18), place('PA', 15)];
  let store: ReservationPersService;
  let pets: PetPlacesService;

  beforeEach(async () => {
    await startCore(provideTranslateService({ lang: 'en' }));
    store = TestBed.inject(ReservationPersService);
    pets = TestBed.inject(PetPlacesService);
    TestBed.inject(NewBookingSearchService).choosePets(1, 1);
    const tarifas = ['F2', 'F1'].map((codFlexibilidad) =>
      aRate({
        codFlexibilidad,
        importeTarifa: 130,
        tarifaMascotaPequena: 10,
        tarifaMascotaGrande: 20,
      }),
    );
    store.setDataRateSelected(anOffer({ tarifas }), 'ida', aSailing());
  });

  const leg = () => store.reservationTripActual.ida;
  const units = () => leg().extra.additionalService.map(({ clase }) => clase);
  const search = () => {
    const { mascotasPequenas, mascotasGrandes } =
      TestBed.inject(NextTripPersService).nextTripPlanningActual;
    return [mascotasPequenas, mascotasGrandes];
  };

  it('take the searched pets out of the fares, once', () => {
    pets.bookSearchedPets([small, big, seat], 'ida');
    pets.bookSearchedPets([small, big, seat], 'ida');
    expect(units()).toEqual(['P', 'G']);
    expect(leg().rates.map(({ importeTarifa }) => importeTarifa)).toEqual([100, 100]);
    expect(store.reservationTotalActual).toBe(130);

    pets.remove(small, 'ida');
    pets.remove(big, 'ida');
    expect(search()).toEqual(['0', '0']);
    pets.bookSearchedPets([small, big, seat], 'ida');
    expect(units()).toEqual([]);
    expect(store.reservationTotalActual).toBe(100);
  });

  it('may be another one for the only pet, which stays as large as it is', () => {
    const cabin = place('PCQ', 45);
    TestBed.inject(NewBookingSearchService).choosePets(0, 1);
    pets.bookSearchedPets([small, big, seat], 'ida');
    expect(pets.placeOfOnlyPet(big, 'ida')).toBeUndefined();
    pets.move(pets.placeOfOnlyPet(cabin, 'ida')!, cabin, 'ida');
    expect([units(), search()]).toEqual([['PCQ'], ['0', '1']]);
    pets.remove(cabin, 'ida');
    expect([cabin, seat].map((one) => pets.isTooSmall(one, 'ida'))).toEqual([false, true]);
    pets.add(small, 'ida');
    expect(pets.isTooSmall(seat, 'ida')).toBe(false);
    pets.add(big, 'ida');
    expect(pets.placeOfOnlyPet(seat, 'ida')).toBeUndefined();
  });

  it.each([
    [['G', 'G'], ['PCQ'], ['0', '2']],
    [['P'], ['G', 'P'], ['1', '1']],
    [
      ['PCQ', 'P'],
      ['PA', 'G'],
      ['1', '1'],
    ],
  ])('count the same pets on both ways: %j there, %j back', (there, back, expected) => {
    store.takePetsOutOfFares('ida', 0, 0);
    for (const clase of there) pets.add(place(clase, 12), 'ida');
    for (const clase of back) pets.add(place(clase, 12), 'vuelta');
    expect(search()).toEqual(expected);
  });

  it('are those of the partner operator on its crossings', () => {
    pets.bookSearchedPets([place('AVIHS', 20), place('AVIHM', 25), place('AVIHL', 30)], 'ida');
    expect(units()).toEqual(['AVIHS', 'AVIHL']);
    expect(store.reservationTotalActual).toBe(150);
  });

  it('are for the traveller to choose where there is no kennel of the size', () => {
    pets.bookSearchedPets([seat], 'ida');
    expect(store.reservationTotalActual).toBe(100);
    pets.add(seat, 'ida');
    expect(units()).toEqual(['PA']);
    expect(search()).toEqual(['1', '0']);
  });
});

it.each([
  ['G', ['P'], true],
  ['G', ['P', 'PA'], false],
  ['G', ['PCQ'], true],
  ['PA', ['PCQ', 'G'], false],
  ['PCQE', ['PCQ'], false],
  ['PCQ', ['G'], true],
  ['PCQ', ['G', 'P'], false],
  ['PCD', ['PCQ', 'G'], true],
])('a place %s beside %j: %s', (place, taken, expected) => {
  expect(canAddPetPlace(place, taken)).toBe(expected);
});
