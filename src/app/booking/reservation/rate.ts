/** A fare of one accommodation on one sailing, in euros. */
export interface Rate {
  /** "F0" full fare, "F1" reduced fare, "F2" mini fare. */
  readonly codFlexibilidad: string;
  readonly codTarifa: string;
  readonly cpeAdulto: number;
  readonly cpeBebe: number;
  readonly cpeMenor: number;
  readonly cpeRemolque: number;
  readonly cpeVehiculo: number;
  readonly importeComision: number;
  /** Emission surcharge of the whole fare. */
  readonly importeCpe: number;
  readonly importeDescuento: number;
  readonly importeReserva: number;
  /** Without the emission surcharge: the amount that the totals add up. */
  readonly importeTarifa: number;
  readonly moneda: string;
  readonly tarifaAdulto: number;
  readonly tarifaBebe: number;
  readonly tarifaMenor: number;
  readonly tarifaRemolque: number;
  readonly tarifaVehiculo: number;
  /** Per pet, only when the search holds pets. */
  readonly tarifaMascotaGrande?: number;
  readonly tarifaMascotaPequena?: number;
  /** Only on fares of the partner operator. */
  readonly tipoTarifa?: string;
  readonly descTarifa?: string;
  /** The pet fares were taken out of `importeTarifa` and booked as pet services; never do it twice. */
  readonly isPetCalculated?: boolean;
  /** Set by the app: the fare is that of a vehicle with an authorised parking card. */
  readonly isForParkingCard?: boolean;
}
