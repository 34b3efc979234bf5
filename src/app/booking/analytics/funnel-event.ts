/*
 * Holds the names of the measured steps and the shape of the record that goes with them. The
 * required fields describe the search and are there at each step; the optional ones depend on how
 * far the booking has come.
 */
import type { CodeOf } from '../codes/code-of.ts';
import type { CheckoutPassenger } from '../reservation/reservation.ts';

/** The steps of a booking that are measured. */
export const FunnelEvent = {
  search: 'funnel_search',
  addToCart: 'funnel_add_to_cart',
  initiatecheckout: 'funnel_initiatecheckout',
  purchase: 'funnel_purchase',
} as const;
/**
 * Shares its name with the constant, so one import serves as value and as type.
 */
export type FunnelEvent = CodeOf<typeof FunnelEvent>;

/** Names and forms, misspelt ones too, are those that the company's reports are built on. */
export interface FunnelEventParams {
  /**
   * The text 'true' or 'false', not a boolean.
   */
  readonly mascota: string;
  /**
   * Two parts around a bar, such as 'false|Sin vehículo'.
   */
  readonly vehiculo: string;
  readonly rutacoded?: string;
  readonly ruta?: string;
  readonly tipo_viaje: string;
  readonly bonificacion?: string;
  readonly microsite: string;
  /**
   * Null when there is no complete coupon, so the key is still present.
   */
  readonly coupon: string | null;
  readonly pasajeros: string;
  readonly destino_origen_ida: string;
  readonly destino_origen_vuelta: string;
  readonly regreso_origen_ida: string;
  readonly regreso_origen_vuelta: string;
  readonly fecha_ida: string;
  readonly fecha_vuelta: string | null;

  /**
   * From here on the fields belong to single steps; this one goes with a search.
   */
  readonly trip_duration?: string;
  readonly value?: number;
  readonly total?: number;
  /**
   * 'Si' or 'No'.
   */
  readonly 'seguro anulacion'?: string;
  readonly ferry_ida?: string;
  readonly ferry_vuelta?: string;
  readonly ancilleres_ida?: string;
  readonly ancilleres_vuelta?: string;
  readonly acomodacion_ida?: string;
  readonly acomodacion_vuelta?: string;
  readonly localizador?: string;
  readonly metodo_pago?: string | null;
  readonly codigo_origen?: string;
  readonly codigo_destion?: string;
  /** What kind of traveller, not who. */
  readonly pasajero_principal?: Partial<CheckoutPassenger>;
}
