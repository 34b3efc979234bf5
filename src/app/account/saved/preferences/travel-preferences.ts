import {
  type CustomerDataChange,
  CustomerDataForm,
  type CustomerDataItem,
  CustomerDataMethod,
  itemsOf,
} from '../../../core/club/customer-data';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';
import type { MasterDimensionEntry } from '../../../core/reference/master-dimension.service';

/** Codes of the club's lists; empty where the member hasn't said anything. */
export interface TravelPreferences {
  readonly language: string;
  readonly favAccommodation: string;
  readonly favFare: string;
  readonly travelReason: string;
  /** "1" with, "0" without. */
  readonly withPets: string;
}

/** What the club offers for each. */
export type PreferenceLists = Readonly<
  Record<Exclude<keyof TravelPreferences, 'withPets'>, readonly MasterDimensionEntry[]>
>;

const { accommodation, fare, reason, pet } = CustomerDataForm;

export function preferencesOf(
  member: LoyaltyMember | null,
  items: readonly CustomerDataItem[],
): TravelPreferences {
  const withPets = itemsOf(items, pet).at(-1)?.data.travel_with_pet;
  return {
    language: String(member?.language || ''),
    favAccommodation: itemsOf(items, accommodation).at(-1)?.data.accommodation_type ?? '',
    favFare: itemsOf(items, fare).at(-1)?.data.fare_type ?? '',
    travelReason: itemsOf(items, reason).at(-1)?.data.trip_reason ?? '',
    withPets: withPets === undefined ? '' : String(withPets) === 'true' ? '1' : '0',
  };
}

/** All but the language, which stands in the member's own record. */
export function preferenceChanges(
  { favAccommodation, favFare, travelReason, withPets }: Partial<TravelPreferences>,
  items: readonly CustomerDataItem[],
): CustomerDataChange {
  const method = CustomerDataMethod.post;
  const known = (form: typeof accommodation | typeof fare | typeof reason) => ({
    form_sd: form,
    method,
    customer_data_id: itemsOf(items, form).at(-1)?.dataId,
  });
  const isPetFriend = withPets === '1';
  // It is added anew each time: of an earlier try only the answer may have been lost.
  const isNewAboutPets = withPets !== undefined && withPets !== preferencesOf(null, items).withPets;
  return [
    favAccommodation !== undefined && {
      data: { accommodation_type: favAccommodation },
      ...known(accommodation),
    },
    favFare !== undefined && { data: { fare_type: favFare }, ...known(fare) },
    travelReason !== undefined && { data: { trip_reason: travelReason }, ...known(reason) },
    isNewAboutPets && {
      data: { firstname: '', travel_with_pet: isPetFriend },
      form_sd: pet,
      method,
    },
  ].filter((change) => change !== false);
}
