import type { Rate } from './rate.ts';
import type { LegExtras, Reservation, ReservationLeg } from './reservation.ts';

export function createDefaultReservation(): Reservation {
  return {
    ida: createDefaultLeg(),
    vuelta: createDefaultLeg(),
    importesTotales: {
      importeComision: 0,
      importeCpe: 0,
      importeDescuento: 0,
      importeReserva: 0,
      importeTarifa: 0,
    },
  };
}

function createDefaultLeg(): ReservationLeg {
  return {
    from: '',
    to: '',
    accommodation: '',
    nameAccommodation: '',
    departureDate: '',
    departureHour: '',
    destinationPort: '',
    originPort: '',
    enableJourney: false,
    rates: [noFare, noFare],
    extra: noExtras,
    checkout: {
      passengers: [],
      pets: [],
      vehicles: [],
      checkoutResponse: {
        descripcionError: null,
        email: '',
        error: null,
        localizador: '',
        importePendiente: 0,
        existeError: false,
      },
      invoice: { cifNif: '', code: '' },
    },
    points: 0,
  };
}

export const noExtras: LegExtras = { additionalService: [], parking: {}, travelInsurance: 0 };

/** Readers of a leg find a fare of nothing, never a missing one. */
const noFare: Rate = {
  codFlexibilidad: '',
  codTarifa: '',
  cpeAdulto: 0,
  cpeBebe: 0,
  cpeMenor: 0,
  cpeRemolque: 0,
  cpeVehiculo: 0,
  importeComision: 0,
  importeCpe: 0,
  importeDescuento: 0,
  importeReserva: 0,
  importeTarifa: 0,
  moneda: '',
  tarifaAdulto: 0,
  tarifaBebe: 0,
  tarifaMenor: 0,
  tarifaRemolque: 0,
  tarifaVehiculo: 0,
};
