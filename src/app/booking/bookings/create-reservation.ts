import type { ChangeFlowCode, TripType } from '../codes/trip-codes.ts';

/** A booking to be made, or a change of the one that its locator names. */
export interface BookingRequest {
  readonly crearReserva: CreateReservationRequest;
  readonly serviciosAdicionales: {
    readonly serviciosComercialesIda: readonly ServiceLine[];
    /** Of a one-way trip none, or none at all. */
    readonly serviciosComercialesVta: readonly ServiceLine[] | null;
  };
}

export interface CreateReservationPayload extends BookingRequest {
  /** Empty unless a change flow is under way. */
  readonly typeChange: ChangeFlowCode | '';
}

/** Dates are `DD/MM/YYYY`, hours `HH:mm`. */
export interface CreateReservationRequest {
  /** Only in a change. */
  readonly localizador?: string;
  /** Sales channel of the device. */
  readonly sistema: string;
  readonly seguro: boolean;
  readonly codAcomodacionIda: string;
  readonly codAcomodacionVta?: string;
  readonly codigoBonificacion: string;
  readonly codigoPromocion: string;
  readonly origenIda: string;
  readonly destinoIda: string;
  readonly fechaSalidaIda: string;
  readonly horaSalidaIda: string;
  /** The return leg is there on a two-way trip only. */
  readonly origenVta?: string;
  readonly destinoVta?: string;
  readonly fechaSalidaVta?: string;
  readonly horaSalidaVta?: string;
  readonly pasajeros: readonly RequestedPassenger[];
  /** A change always says "P": the company knows where its travellers live. */
  readonly residencia: string;
  readonly responsableReserva: { readonly mail: string; readonly telefono: string };
  /** "F1", or "F12" for both legs. */
  readonly tipoTarifa: string;
  readonly codigoTarifa: string;
  /** Only on trips of the partner operator. */
  readonly tipoTarifaVta?: string;
  readonly codigoTarifaVta?: string;
  readonly tipoViaje: TripType;
  readonly vehiculos: readonly VehicleLine[];
  /** False keeps the fares that were paid, whatever the new crossing costs. */
  readonly retarificar: boolean;
  readonly appVersion: string | null;
  /** A vehicle shows an authorised parking card. */
  readonly tea: boolean;
  readonly cifClienteFactura: string;
  readonly codigoClienteFactura: string;
}

export interface RequestedPassenger {
  readonly datosPersonales: {
    readonly nombre: string;
    readonly apellido1: string;
    readonly apellido2: string;
    readonly email: string;
    readonly sexo: string;
    readonly nacionalidad: string;
    readonly tipoDocumento: string;
    readonly numDocumento: string;
    readonly telefono: string;
    readonly fechaNacimiento: string | null;
    readonly caducidadDocumento: string | null;
    readonly prefijo: string;
    readonly tituloFamiliaNumerosa: string;
    /** "0" for none. */
    readonly municipio: string;
    readonly asistenciaEspecial?: string;
    readonly asistenciaEspecialInfo: string;
  };
  readonly tipoDocAcreditativa?: string;
  readonly socio: string;
  /**
   * "A" adult, "M" minor, "B" baby, "J" young. Seniors, whom the partner operator knows from 61 on, are "O" in a
   * new booking, and "S" in a change, as the stored booking calls them. To ask the company: does it take both?
   */
  readonly tipologia: string;
  /** Military card number. */
  readonly tim: string | null;
}

/** A vehicle, or a trailer on a line of its own. */
export interface VehicleLine {
  readonly longitud: string | number;
  readonly marca: string;
  readonly matricula: string;
  readonly modelo: string;
  readonly tipologiaVehiculo: string;
  readonly alturaExtraVehiculo: string;
}

/** The booked units of one class of extras on one leg. */
export interface ServiceLine {
  readonly cantidad: string | number;
  readonly clase: string;
  readonly fecha: string;
  readonly grupo: string;
  readonly hora: string;
  /** Registration of the parked vehicle. */
  readonly info1: string | null;
  readonly orden: string;
  /** Euros for one unit. */
  readonly precio: number | string;
  readonly vuelta: 'true' | 'false';
  readonly servicio: string;
}

export interface ConfirmReservationRequest {
  readonly localizador: string;
  /** Empty when nothing was charged. */
  readonly transactionId: string;
  readonly importe: number;
  /** Not sent in a change. */
  readonly payMode?: 'V2' | 'V3';
  readonly tipoPago: 'ingenico' | 'conexflow';
  readonly sistema: string;
}
