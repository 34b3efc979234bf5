/** How far the online check-in of a booking is. A flag that is missing counts as not set. */
export interface CheckinStatus {
  readonly localizador: string;
  /** Its boarding passes are handed out elsewhere. */
  readonly checkinExcluded: boolean;
  /** The leg can be checked in now. */
  readonly checkinTripAvailableIda: boolean;
  readonly checkinTripAvailableVta: boolean;
  /** The leg is checked in online, now or later. */
  readonly checkinTripValidIda: boolean;
  readonly checkinTripValidVta: boolean;
  readonly checkinCompletedIda: boolean;
  readonly checkinCompletedVta: boolean;
  readonly hasReturn: boolean;
  /** To ask the company: when is there none? `CheckinService` takes it from the booking then. */
  readonly idaRoute: CheckinRoute | null;
  readonly vtaRoute: CheckinRoute | null;
  /** "CHECK-IN-WEB-V2" and none: places are assigned. All else: travellers choose them on a web page. */
  readonly checkinStatusIda: string | null;
  readonly checkinStatusVta: string | null;
}

/** A leg as its card shows it. */
export interface CheckinRoute {
  readonly departure: string;
  readonly destination: string;
  /** "05 ago 2024", in Spanish whatever the language. */
  readonly date: string;
  /** "10:30h" */
  readonly time: string;
  /** Name of the accommodation. */
  readonly type: string;
}

/** The places that were chosen or assigned for one leg. */
export interface CheckinWebData {
  readonly passengers: readonly CheckinPassenger[];
}

export interface CheckinPassenger {
  /** First name and both surnames. */
  readonly name: string;
  /** "LOBBY" for a place in the lounge without a number. */
  readonly selectedSeat: string;
  /** "basic", "side", "first_row", "table", or "sin.seleccion" for an assigned place. */
  readonly type: string;
  readonly amount: number;
  readonly baby?: boolean;
}

/** Asks for the places of one leg, or takes them. */
export interface CheckinSeatRequest {
  readonly datosViaje: {
    /** `YYYY-MM-DD` */
    readonly fecha: string;
    /** `HH:mm` */
    readonly hora: string;
    readonly origen: string;
    readonly destino: string;
    readonly buque: string;
    readonly localizador: string;
    readonly dni: string;
    readonly listadoAco: true;
  };
  readonly pasajeros: readonly {
    readonly tte: '';
    readonly numero: 'LOBBY' | '';
    readonly etiqueta: string;
    readonly tipoProducto: string;
    readonly dni?: string;
    readonly bebe: boolean;
  }[];
  readonly forzarCheckInWeb: false;
}
