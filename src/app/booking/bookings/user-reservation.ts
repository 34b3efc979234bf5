/** A row of a member's list of bookings. Dates are `DD/MM/YYYY`, hours `HH:mm`. */
export interface UserReservation {
  readonly localizadorReserva: string;
  readonly origenIda: string;
  readonly destinoIda: string;
  readonly fechaSalidaIda: string;
  readonly horaSalidaIda: string;
  readonly origenVuelta: string;
  readonly destinoVuelta: string;
  /** "01/01/1940" when there is no way back. */
  readonly fechaSalidaVuelta: string;
  readonly horaSalidaVuelta: string;
  readonly hayVuelta: boolean;
  readonly estadoReserva: string;
  readonly altaReserva: string;
  readonly nombrePasajero: string;
  readonly importeReserva: number | string;
  readonly importeComision: number | string;
}
