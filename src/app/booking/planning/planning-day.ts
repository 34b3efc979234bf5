import type { Rate } from '../reservation/rate.ts';

/** One day of one direction in the planning answer. */
export interface PlanningDay {
  /** `DD/MM/YYYY` */
  readonly date: string;
  /** Lowest price as numeric text; "0.0" when nothing can be booked that day. */
  readonly price: string;
  /** To ask the company: what tells a day of the way out, false, 0 or null? Anything empty will do. */
  readonly vuelta: boolean;
  readonly travel: { readonly trayectos: readonly Sailing[] };
}

export interface Sailing {
  /** "PENDIENTE CONFIRMACION" while no ship is assigned. */
  readonly buque: string;
  readonly codigoBuque: string;
  readonly tipoBuque: string;
  /** `DD/MM/YYYY` */
  readonly fechaSalida: string;
  readonly fechaLlegada: string;
  /** `HH:mm` */
  readonly horaSalida: string;
  readonly horaLlegada: string;
  /** Begins with the number of hours. */
  readonly duracion: string;
  /** Port codes. */
  readonly puertoOrigen: string;
  readonly puertoDestino: string;
  readonly puertoOrigenCompleto: string;
  readonly puertoDestinoCompleto: string;
  readonly escala: boolean;
  readonly vuelta: boolean;
  readonly acomodaciones: readonly AccommodationOffer[];
}

export interface AccommodationOffer {
  readonly codAcomodacion: string;
  readonly tipoNombre: string;
  /** A seat: "si" or "no". */
  readonly butaca: string;
  /** A cabin: "si" or "no". */
  readonly camarote: string;
  /** An alternative within the accommodation. */
  readonly acomodacionNivel2: AccommodationOffer | null;
  /** One for each flexibility. */
  readonly tarifas: readonly Rate[];
}
