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

/** Items to add, change or delete, all of one member. */
export interface CustomerDataChange {
  readonly tokenLoyalty: string;
  readonly requestData: {
    readonly companyId: 7;
    readonly customerId: number | string;
    readonly data: readonly {
      readonly data: unknown;
      readonly form_sd: string;
      readonly method: string;
      /** The `dataId` of an item that exists. */
      readonly customer_data_id?: number;
    }[];
  };
}
