/** A number or numeric text, which goes back as it came: convert before calculating. */
type Count = number | string;

/**
 * A stored booking as the booking API returns it. Dates are `YYYY-MM-DD`, hours `HHmm`.
 * Nothing is ever missing: what a booking doesn't have is an empty text, its return leg too.
 */
export interface ConsultReservation {
  readonly reserva: {
    readonly localizadorReserva: string;
    readonly tipoViaje: string;
    readonly estadoReserva: string;
    readonly altaReserva: string;
    /** Why no boarding cards can be issued. */
    readonly errorTarjetaEmbarque: string;
  };
  /** Blank for a booking made directly. */
  readonly identidad: { readonly agencia: string };
  readonly plazas: {
    readonly adultos: Count;
    readonly menores: Count;
    readonly bebes: Count;
  };
  /** The first one holds the booking. */
  readonly pasajero: readonly BookedPassenger[];
  readonly titular: BookingHolder;
  readonly condiciones: {
    /** One digit a leg: "F02" is F0 going and F2 back. */
    readonly flexibilidad: { readonly codigoFlexibilidad: string };
    readonly tarifa: { readonly codigoTarifa: string };
    readonly bonificacion: {
      readonly codigoBonificacion: string;
      readonly textoBonificacion: string;
      readonly codigoResidente: string;
    };
    readonly seguro: boolean | string;
  };
  readonly ida: BookedLeg<'Ida'>;
  readonly vuelta: BookedLeg<'Vta'>;
  readonly valoracion: {
    readonly moneda: string;
    readonly precioTotalSinExtras: number;
    readonly detalleImporte: {
      readonly importeReserva: number;
      readonly importeTarifa: number;
      readonly importeCPE: number;
      readonly importeComision: number;
      readonly importeDescuento: number;
    };
    readonly detallePrecio: {
      readonly detalleTarifa: {
        readonly tarifaAdulto: number;
        readonly tarifaMenor: number;
        readonly tarifaBebe: number;
        readonly tarifaVehiculo: number;
        readonly tarifaRemolque: number;
      };
      readonly detalleCPE: {
        readonly CPEAdulto: number;
        readonly CPEMenor: number;
        readonly CPEBebe: number;
        readonly CPEVehiculo: number;
        readonly CPERemolque: number;
      };
    };
  };
  readonly pago: { readonly numTarjeta: string; readonly estadoPago?: string };
  /** May be missing where the company has changed nothing. */
  readonly reprogramacion?: readonly Rescheduling[];
}

/** The server ends the names of a leg with its direction: `origenIda`, `origenVta`. */
export type Named<Fields, Direction extends string> = {
  readonly [Name in keyof Fields & string as `${Name}${Direction}`]: Fields[Name];
};

export type BookedLeg<Direction extends 'Ida' | 'Vta'> = Named<
  {
    pasaje: Named<
      {
        ruta: Named<{ origen: string; destino: string }, Direction>;
        acomodacion: Named<{ codigoAcomodacion: string; textoAcomodacion: string }, Direction>;
        buque: Named<
          { nombreBuque: string; codBuque: string; tipoBuque: string | null },
          Direction
        >;
        salida: Named<{ fechaSalida: string; horaSalida: string }, Direction>;
        llegada: Named<{ fechaLlegada: string; horaLlegada: string }, Direction>;
        duracion: Named<{ horas: string; minutos: string }, Direction>;
        escalas: number;
      },
      Direction
    >;
    servicios: readonly BookedServiceLine[];
    vehiculos: Named<
      {
        vehiculo: BoardingCards & { readonly numVehiculos: number } & Named<
            {
              tipoVeh: string;
              /** Make and model, joined by "|". */
              descripcionVeh: string;
              longitudVeh: string;
              alturaVeh: string;
              /** Separated by commas when there are several vehicles. */
              matriculaVeh: string;
            },
            Direction
          >;
        remolque: BoardingCards &
          Named<{ tipoRem: string; descripcionRem: string; matriculaRem: string }, Direction>;
      },
      Direction
    >;
  },
  Direction
>;

interface BoardingCards {
  /** Separated by commas, like the contents of their codes. */
  readonly tarjetasEmbarque: string | null;
  readonly qr: string | null;
}

/** Booked extras of one class, with their count. */
export interface BookedServiceLine {
  readonly categoria: string;
  readonly clase: string;
  readonly servicio: string;
  readonly grupo: string;
  readonly descripcion: string;
  readonly precio: number;
  readonly fecha: string;
  readonly hora: string;
  readonly orden: string;
  readonly info1: string | null;
  readonly cantidad: number;
}

interface EachWay<Value> {
  readonly ida: Value;
  readonly vuelta: Value;
}

export interface BookedPassenger {
  /** First name and both surnames, joined by "|". */
  readonly nombrePasajero: string;
  readonly sexoPasajero: string;
  readonly nacionalidadPasajero: string;
  readonly tipoDocPasajero: string;
  readonly DNIPasajero: string;
  readonly nacimientoPasajero: string;
  readonly caducidadDocPasajero: string;
  readonly localidadPasajero: string;
  readonly tituloFamiliaNumerosa: string;
  readonly tipoPasajero: string;
  readonly asistenciaEspecial: string;
  readonly asistenciaEspecialInfo: string;
  readonly tarjetaMilitar: string;
  readonly socio: boolean | string;
  /** Separated by commas, like the contents of their codes. */
  readonly tarjetaEmbarque: EachWay<string | null>;
  readonly qr: EachWay<string | null>;
  readonly salon: EachWay<string>;
  readonly numeroAcomodacion: EachWay<string>;
}

export interface BookingHolder {
  readonly emailReserva: string;
  readonly tlfMovil: string;
  readonly prefijoTelefonoPais: string;
  /** Club card number. */
  readonly tarjetaFidelizacion: string;
}

/** The company moved or cancelled one leg. */
export interface Rescheduling {
  readonly esVuelta: boolean;
  readonly codigoOrigenInicial: string;
  readonly codigoDestinoInicial: string;
  readonly codigoOrigenNuevo: string;
  readonly codigoDestinoNuevo: string;
  readonly fechaSalida: string;
  readonly horaSalidaNuevo: string | null;
  readonly horaLlegadaNuevo: string | null;
  readonly codigoTipoReprogramacion: string;
  readonly descripcionTipoReprogramacion: string | null;
  /** "4": the crossing was cancelled. */
  readonly codigoMotivo: string;
  readonly fechaNotificacion: string;
}

/** What tells a booked sailing from the others in a planning answer. */
export interface BookedSailing {
  readonly buque: string;
  /** `DD/MM/YYYY` */
  readonly fechaSalida: string;
  readonly horaSalida: string;
  readonly horaLlegada: string;
  readonly puertoOrigen: string;
  readonly puertoDestino: string;
}
