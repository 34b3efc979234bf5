import type { TripType } from '../codes/trip-codes.ts';

/** What the traveller searches for, and the body of the planning call. Counts travel as text. */
export interface PlanningRequest {
  readonly tipoViaje: TripType;
  /** In the form the planning call takes. */
  readonly promoCode: string;
  /** As the traveller typed it. */
  readonly promoCodeValue: string;
  readonly codigoOrigen: string;
  readonly codigoDestino: string;
  /** `DD/MM/YYYY` */
  readonly fechaIda: string;
  readonly fechaVuelta: string | null;
  readonly adultos: string;
  readonly menores: string;
  readonly bebes: string;
  readonly vehiculo: string;
  readonly numVehiculos: number;
  readonly marca: string;
  readonly modelo: string;
  readonly alturaVehiculo: string;
  readonly longitudVehiculo: string;
  readonly remolque: string;
  readonly mascotasPequenas: string;
  readonly mascotasGrandes: string;
  /** Code of the travellers' benefit. */
  readonly bonus: string;
  readonly residencia: string;
  /** A search is under way: the pages after the search are open. */
  readonly isStarted: boolean;
  readonly nombreVehiculo: string;

  /** Sales channel; the store sets it. */
  readonly sistema?: string;
  /** The same as `bonus`, for servers that ask for it by this name. */
  readonly bonusCode?: string;
  readonly mayores60?: string;
  readonly jovenes?: string;
  readonly mayores?: string;
  readonly puertoOrigen?: string;
  readonly puertoDestino?: string;
  /** Identifier of the saved vehicle that was chosen. */
  readonly dataId?: string;
  readonly bikeRack?: string;
  /** Booked flexibility, while a stored booking is changed. */
  readonly codFlexibilidad?: string | null;
}
