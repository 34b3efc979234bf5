/** Asks what can be added to one leg. */
export interface AdditionalServicesRequest {
  /** Accommodation code. */
  readonly acomodacion: string;
  /** `DD/MM/YYYY` */
  readonly fechaSalida: string;
  /** `HH:mm` */
  readonly horaSalida: string;
  readonly puertoOrigen: string;
  readonly puertoDestino: string;
  /** `codTarifa` of the chosen fare. */
  readonly tarifa: string;
}
