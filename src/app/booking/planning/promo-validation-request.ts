/** Asks whether a promotion code holds for a search. */
export interface PromoValidationRequest {
  readonly agencia: string;
  readonly origenIda: string;
  readonly destinoIda: string;
  readonly fechaSalidaIda: string;
  readonly fechaSalidaVta: string | null;
  readonly codAcomodacionIda: string;
  readonly codAcomodacionVta: string;
  readonly codFlexibilidad?: string | null;
  readonly tipoViaje: string;
  readonly numAdultos: string;
  readonly numMenores: string;
  readonly numBebes: string;
  readonly residencia: string;
  readonly codBonificacion?: string;
  /** The promotion code. */
  readonly tarFidelizacion: string;
  readonly mascotasGrande: string;
  readonly mascotasPeque: string;
  readonly tipoVeh: string;
  readonly numVeh: string;
  readonly longitudVeh: string;
}
