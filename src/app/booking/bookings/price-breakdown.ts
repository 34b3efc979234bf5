/** How the amount of a stored booking splits, in euros. */
export interface PriceBreakdown {
  readonly importeTotalReserva: number;
  /** Without the charges, which belong to the whole booking. */
  readonly importeTotalIda: number;
  readonly importeTotalVuelta: number;
  readonly cargos: readonly BookingCharge[];
  readonly ida: LegBreakdown;
  /** Missing for a one-way booking. */
  readonly vuelta?: LegBreakdown;
}

/** "SEGUROAN" is the travel insurance, "CPE_…" an emission charge, all else another charge. */
export interface BookingCharge {
  readonly idServicio: string;
  readonly importe: number;
}

export interface LegBreakdown {
  readonly pasajeros: readonly {
    /** "A" adult, "M" minor, "B" baby. */
    readonly tipoPasajero: string;
    readonly importe: number;
  }[];
  /** One for each booked unit. */
  readonly serviciosAdicionales: readonly {
    readonly clase: string;
    readonly cantidad: number;
    /**
     * The server may list units of one class together. To ask the company: is this for one of them then,
     * or for all? The total of the leg tells, see `readBreakdown()`.
     */
    readonly importe: number;
    readonly fecha: string;
  }[];
  readonly vehiculos: readonly {
    /** "V" for vehicles, "R" for trailers. */
    readonly grupo: string;
    readonly clase: string;
    readonly importe: number;
  }[];
}
