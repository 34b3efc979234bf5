import type { ClubFlag } from './loyalty-member';

/** Something the club keeps for a member: a vehicle, a companion, a preference. */
export interface CustomerDataItem<Data = unknown> {
  /** The kind of item, for example "Vehicle". */
  readonly formSd: string;
  readonly dataId: number;
  readonly data: Data;
}

/** The kinds of items, by the forms that ask for them. */
export const CustomerDataForm = {
  favouriteJourney: 'FavoriteJourney',
  vehicle: 'Vehicle',
  companion: 'TravelCompanions',
  pet: 'Pet',
  port: 'Port',
  fare: 'FareTypes',
  accommodation: 'AccommodationTypes',
  reason: 'TripReason',
} as const;

export const CustomerDataMethod = { post: 'POST', put: 'PUT', delete: 'DELETE' } as const;

/** What the items hold. Whatever was written as true or false comes back as text. */
interface CustomerData {
  readonly FavoriteJourney: FavouriteJourney;
  readonly Vehicle: SavedVehicle;
  readonly TravelCompanions: TravelCompanion;
  readonly Pet: { readonly firstname: ''; readonly travel_with_pet: boolean | 'true' | 'false' };
  readonly FareTypes: { readonly fare_type: string };
  readonly AccommodationTypes: { readonly accommodation_type: string };
  readonly TripReason: { readonly trip_reason: string };
}

/** The items of one kind. Where a member has one of them only, the last one counts. */
export const itemsOf = <Form extends keyof CustomerData>(
  items: readonly CustomerDataItem[],
  form: Form,
) =>
  items.filter(({ formSd }) => formSd === form) as readonly CustomerDataItem<CustomerData[Form]>[];

/** Codes of ports; empty when none is saved. */
export interface FavouriteJourney {
  readonly port_from: string;
  readonly port_to: string;
}

export interface SavedVehicle {
  readonly vehicle_type: string;
  readonly brand: string;
  readonly model: string;
  readonly registration_number: string;
  readonly trailer: string;
  readonly trailer_registration_number: string;
  readonly extra_height: string;
  readonly vehicle_length: string;
}

/** Somebody whom the member travels with. */
export interface TravelCompanion {
  /** "1" for a man, "2" for a woman. */
  readonly gender: string;
  readonly firstname: string;
  readonly surname1: string;
  readonly surname2: string;
  readonly doctype: string;
  readonly docId: string;
  /** `YYYY-MM-DD`, like every day here. */
  readonly birthdate: string | null;
  readonly docexpiredate: string;
  /** "ESP" for Spain, else the code of the club or of the country. */
  readonly nationality1: string;
  readonly localty: string;
  readonly postal_code: null | '';
  readonly province: null | '';
  /** The number of the place of residence. The checkout only knows "true", and that only of residents. */
  readonly resident?: number | string;
  readonly isresident?: boolean | ClubFlag;
  readonly residence_municipality: string;
  readonly resident_document: string | null;
  readonly large_family: boolean | ClubFlag;
  readonly large_family_type: string | false;
  readonly large_family_title: string;
}

const noVehicle: SavedVehicle = {
  vehicle_type: '',
  brand: '',
  model: '',
  registration_number: '',
  extra_height: '',
  trailer: '',
  trailer_registration_number: '',
  vehicle_length: '',
};

const nobody: TravelCompanion = {
  gender: '',
  firstname: '',
  surname1: '',
  surname2: '',
  doctype: '',
  large_family: false,
  docId: '',
  birthdate: '',
  localty: '',
  postal_code: '',
  province: '',
  nationality1: '',
  resident: '',
  residence_municipality: '',
  docexpiredate: '',
  isresident: false,
  resident_document: '',
  large_family_type: '',
  large_family_title: '',
};

/** What is missing in an item, by its form. The club wants to see all of it when an item is removed. */
export const emptyItems: Readonly<Record<string, object | undefined>> = {
  [CustomerDataForm.vehicle]: noVehicle,
  [CustomerDataForm.companion]: nobody,
};

/** The club gives everything back as text. What goes to it again is what was written once. */
export function asWritten<Data>(formSd: string, data: Data): Data {
  if (formSd !== CustomerDataForm.companion) return data;
  const companion = data as TravelCompanion;
  const { resident, large_family_type: family } = companion;
  return {
    ...companion,
    resident: Number(resident) || resident,
    isresident: isTrue(companion.isresident),
    large_family: isTrue(companion.large_family),
    large_family_type: family !== 'false' && family,
    postal_code: null,
    province: null,
  } as Data;
}

const isTrue = (flag: unknown) => String(flag) === 'true';

/** Items to add, change or delete. */
export type CustomerDataChange = readonly {
  readonly data: unknown;
  readonly form_sd: string;
  readonly method: (typeof CustomerDataMethod)[keyof typeof CustomerDataMethod];
  /** The `dataId` of an item that exists. */
  readonly customer_data_id?: number;
}[];
