import type { PlanningRequest } from '../../src/app/booking/search/planning-request.ts';
import type { Party } from './prices.ts';
import type { Vehicle } from './vehicle.ts';

/** The checkout adds this to the promotion code while the driver claims a parking card. */
const PARKING_CARD_MARK = '#TEA';

/** Who a search is for. Its counts come as text, as numbers or not at all. */
export function partyOf(search: PlanningRequest): Party {
  return {
    adults: count(search.adultos) + count(search.jovenes) + count(search.mayores),
    minors: count(search.menores),
    babies: count(search.bebes),
    vehicles: vehiclesOf(search),
    smallPets: count(search.mascotasPequenas),
    bigPets: count(search.mascotasGrandes),
    residence: search.residencia,
    benefit: search.bonus,
    parkingCard: search.promoCode?.endsWith(PARKING_CARD_MARK) ?? false,
    voucher: 0,
  };
}

export function promotionCodeOf(search: PlanningRequest): string {
  return (search.promoCode ?? '').replace(PARKING_CARD_MARK, '');
}

function vehiclesOf(search: PlanningRequest): Vehicle[] {
  // A search link may hold several types, "T1 - M1".
  const types = (search.vehiculo ?? '').split(' - ').filter((type) => type && type !== 'N');
  if (!types.length) return [];
  const metres = metresOf(search.longitudVehiculo) || metresOf(search.remolque);
  const vehicles = Array.from({ length: Math.max(types.length, count(search.numVehiculos)) });
  const trailer = /^R\d$/.test(search.remolque ?? '') ? [search.remolque] : [];
  return [...vehicles.map((_, index) => types[index] ?? types[0]), ...trailer].map((type) => ({
    type,
    metres,
  }));
}

/** Lengths come in centimetres from the company's own forms, in metres from the partner's. */
export function metresOf(length: string | number | null | undefined): number {
  const value = count(length);
  return value > 20 ? value / 100 : value;
}

function count(text: string | number | null | undefined): number {
  return Number(text) || 0;
}
