import type { AdditionalService } from '../app/booking/extras/additional-service';
import type { AccommodationOffer, Sailing } from '../app/booking/planning/planning-day';
import { createDefaultReservation } from '../app/booking/reservation/default-reservation';
import type { Rate } from '../app/booking/reservation/rate';

// Records with all their fields: a test names only those it is about.

export function aRate(rate: Partial<Rate> = {}): Rate {
  const [noFare] = createDefaultReservation().ida.rates;
  return { ...noFare, codFlexibilidad: 'F2', codTarifa: 'NOR', moneda: 'EUR', ...rate };
}

export function aService(service: Partial<AdditionalService> = {}): AdditionalService {
  return {
    categoria: 'Servicio Menu',
    clase: 'COMDE',
    servicio: 'M1',
    grupo: 'MENU',
    descripcion: 'Menu',
    precio: 12,
    fecha: '05/08/2027',
    hora: '10:00',
    orden: '1',
    ...service,
  };
}

export function anOffer(offer: Partial<AccommodationOffer> = {}): AccommodationOffer {
  return {
    codAcomodacion: 'CALMIRA',
    tipoNombre: 'Butaca Calmira',
    butaca: 'si',
    camarote: 'no',
    acomodacionNivel2: null,
    tarifas: [aRate()],
    ...offer,
  };
}

export function aSailing(sailing: Partial<Sailing> = {}): Sailing {
  return {
    buque: 'Halcyon Bay',
    codigoBuque: 'HBY',
    tipoBuque: 'FERRY',
    fechaSalida: '05/08/2027',
    fechaLlegada: '05/08/2027',
    horaSalida: '10:00',
    horaLlegada: '14:00',
    duracion: '4h',
    puertoOrigen: 'DEN',
    puertoDestino: 'IBZ',
    puertoOrigenCompleto: 'Denia',
    puertoDestinoCompleto: 'Ibiza',
    escala: false,
    vuelta: false,
    acomodaciones: [],
    ...sailing,
  };
}
