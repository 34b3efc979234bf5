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

/** Somebody whom the member travels with, as the checkout writes them. */
export interface TravelCompanion {
  /** "1" for a man, "2" for a woman. */
  readonly gender: '1' | '2';
  readonly firstname: string;
  readonly surname1: string;
  readonly surname2: string;
  readonly doctype: string;
  readonly docId: string;
  /** `YYYY-MM-DD`, like every day here. */
  readonly birthdate: string | null;
  readonly docexpiredate: string;
  /** "ESP" for Spain, else the code of the country. */
  readonly nationality1: string;
  readonly localty: string;
  readonly postal_code: null;
  readonly province: null;
  readonly residence_municipality: string;
  readonly resident_document: string;
  /** Both only of a resident. */
  readonly resident?: 'true';
  readonly isresident?: true;
  readonly large_family: boolean;
  readonly large_family_type: string | false;
  readonly large_family_title: string;
}

/** Items to add, change or delete. */
export type CustomerDataChange = readonly {
  readonly data: unknown;
  readonly form_sd: string;
  readonly method: string;
  /** The `dataId` of an item that exists. */
  readonly customer_data_id?: number;
}[];
