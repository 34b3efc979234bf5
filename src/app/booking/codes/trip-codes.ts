import type { CodeOf } from './code-of.ts';

/** Kind of trip as the booking API writes it; its first two words also name the legs. */
export const TripType = {
  ida: 'ida',
  vuelta: 'vuelta',
  idaVuelta: 'ida-vuelta',
  vueltaAbierta: 'vuelta-abierta',
} as const;
export type TripType = CodeOf<typeof TripType>;

/** The two legs of a reservation. */
export const TripLeg = { ida: 'ida', vuelta: 'vuelta' } as const;
export type TripLeg = CodeOf<typeof TripLeg>;

export const LegIndex = { ida: 0, vuelta: 1 } as const;
export type LegIndex = CodeOf<typeof LegIndex>;

/** Direction of travellers, vehicles, pets and extras in the change flows. */
export const TripDirectionLabel = {
  ida: 'ida',
  vuelta: 'vuelta',
  vueltaOpen: 'vuelta abierta',
} as const;

/** The leg that a price block or summary is about. */
export const TravelDirection = {
  go: 'go',
  return: 'return',
  openedReturn: 'opened-return',
} as const;
export type TravelDirection = CodeOf<typeof TravelDirection>;

/** Kind of trip as the search screens write it. */
export const SearchTripType = {
  go: 'go',
  return: 'return',
  goReturn: 'go-return',
  openedReturn: 'opened-return',
} as const;
export type SearchTripType = CodeOf<typeof SearchTripType>;

/** Rows of the search hub, in their order. */
export const SearchStep = {
  searchCityPort: 'SEARCH_CITYPORT',
  selectDates: 'SELECT_DATES',
  passengers: 'PASSENGERS',
  addVehicle: 'ADD_VEHICLE',
  addPet: 'ADD_PET',
} as const;
export type SearchStep = CodeOf<typeof SearchStep>;

const searchTripTypes: Readonly<Record<string, SearchTripType>> = {
  [TripType.ida]: SearchTripType.go,
  [TripType.vuelta]: SearchTripType.return,
  [TripType.idaVuelta]: SearchTripType.goReturn,
  [TripType.vueltaAbierta]: SearchTripType.openedReturn,
};

/** Any other word passes unchanged. */
export function toSearchTripType(tripType: string): string {
  return searchTripTypes[tripType] ?? tripType;
}

export function toTripType(searchTripType: string): TripType | undefined {
  return Object.values(TripType).find((type) => searchTripTypes[type] === searchTripType);
}

/** The trip change under way, as the pages that show and price it know it. */
export const ChangeOption = {
  dates: 'change-my-trip-dates',
  hour: 'change-my-trip-hour',
  route: 'change-my-trip-route',
  lap: 'change-my-trip-lap',
} as const;
export type ChangeOption = CodeOf<typeof ChangeOption>;

/** The change under way, as the booking API wants to be told of it. */
export const ChangeFlowCode = {
  date: 'CAMBIO-FECHA',
  hour: 'CAMBIO-HORA',
  route: 'CAMBIO-RUTA',
  vehicle: 'CAMBIO-VEHICULO',
} as const;
export type ChangeFlowCode = CodeOf<typeof ChangeFlowCode>;
