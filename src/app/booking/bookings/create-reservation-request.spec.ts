import { aRate, aService } from '../../../testing/booking-samples';
import { createDefaultReservation, noExtras } from '../reservation/default-reservation';
import type {
  CheckoutPassenger,
  CheckoutVehicle,
  Reservation,
  ReservationLeg,
} from '../reservation/reservation';
import type { PlanningRequest } from '../search/planning-request';
import {
  getAdditionalServices,
  getCreateReservationData,
  linesOfChange,
  type ReservationToSend,
  serviceLines,
} from './create-reservation-request';

const { ida, vuelta } = createDefaultReservation();
const holder = {
  sex: 'H',
  prefixPhone: '+34',
  phone: '600',
  email: 'A@b.es',
} as CheckoutPassenger;

interface Trip {
  readonly going?: Partial<ReservationLeg>;
  readonly back?: Partial<ReservationLeg>;
  readonly vehicles?: readonly Partial<CheckoutVehicle>[];
  readonly search?: Partial<PlanningRequest>;
  readonly change?: Partial<ReservationToSend>;
}

function request({ going, back, vehicles = [], search, change }: Trip) {
  const reservation: Reservation = {
    ...createDefaultReservation(),
    ida: {
      ...ida,
      originPort: 'DEN',
      destinationPort: 'IBZ',
      rates: [aRate({ codFlexibilidad: 'F1' })],
      checkout: {
        ...ida.checkout,
        passengers: [holder],
        vehicles: vehicles as readonly CheckoutVehicle[],
      },
      ...going,
    },
    vuelta: { ...vuelta, rates: [aRate({ codFlexibilidad: 'F2' })], ...back },
  };
  const source: ReservationToSend = {
    reservation,
    tripType: 'ida-vuelta',
    tim: '12345',
    modification: {
      isModification: false,
      locator: '',
      addingReturnTrip: false,
      notRestInitialPrice: false,
      isAssuranceRequested: false,
    },
    search: {
      bonus: 'N',
      residencia: 'R',
      promoCode: '',
      remolque: '',
      ...search,
    } as PlanningRequest,
    ...change,
  };
  return getCreateReservationData(source, { retarificar: true, appVersion: null });
}

const car = (vehicle: Partial<CheckoutVehicle>) => ({
  typeVehicle: { codeVehicle: 'T1', nameVehicle: null },
  ...vehicle,
});

describe('the request for a booking', () => {
  it.each<[string, Trip, object]>([
    ['joins the fares of both legs', {}, { tipoTarifa: 'F12' }],
    [
      'books an upgraded fare',
      { going: { extra: { ...noExtras, rate: aRate({ codFlexibilidad: 'F0' }) } } },
      { tipoTarifa: 'F02' },
    ],
    [
      'tells how to reach the holder',
      {},
      { responsableReserva: { mail: 'a@b.es', telefono: '34600' } },
    ],
    [
      'books a shared cabin for men for a man',
      { going: { accommodation: 'C4M' } },
      { codAcomodacionIda: 'C4H' },
    ],
    ['has the discount for young people', { search: { bonus: 'J' } }, { codigoBonificacion: 'J' }],
    [
      'has no such discount between Ibiza and Formentera',
      { search: { bonus: 'J' }, going: { originPort: 'IBZ', destinationPort: 'FOR' } },
      { codigoBonificacion: 'N' },
    ],
  ])('%s', (_what, trip, expected) => {
    expect(request(trip)).toMatchObject(expected);
  });

  it('shows a military card with a discount only', () => {
    const card = (bonus: string) => request({ search: { bonus } }).pasajeros[0].tim;
    expect([card('N'), card('M')]).toEqual([null, '12345']);
  });

  it('names one trailer once, whatever tows it', () => {
    const trailer = { trailerRegistration: 'R1234', trailerBrand: 'COMANCHE' };
    const { vehiculos } = request({
      search: { remolque: 'R3' },
      vehicles: [
        car({ vehicleRegistration: '1111BBB', ...trailer }),
        car({ vehicleRegistration: '2222CCC', ...trailer }),
      ],
    });
    expect(vehiculos.map((line) => [line.tipologiaVehiculo, line.matricula, line.marca])).toEqual([
      ['T1', '1111BBB', undefined],
      ['R3', 'R1234', 'COMANCHE'],
      ['T1', '2222CCC', undefined],
    ]);
  });

  it('takes car and trailer as one with the partner operator', () => {
    const { vehiculos } = request({
      going: { originPort: 'LPA', destinationPort: 'HUV' },
      search: { remolque: 'R3' },
      vehicles: [
        car({
          vehicleRegistration: '1111BBB',
          trailerRegistration: 'R1',
          trailerBrand: 'COMANCHE',
        }),
      ],
    });
    expect(vehiculos).toMatchObject([
      { tipologiaVehiculo: 'X1', longitud: 'R3', matricula: '1111BBB' },
    ]);
  });

  it('tells the partner operator of every motorcycle', () => {
    const { vehiculos } = request({
      going: { originPort: 'LPA', destinationPort: 'HUV' },
      vehicles: ['1111BBB', '2222CCC'].map((vehicleRegistration) => car({ vehicleRegistration })),
    });
    expect(vehiculos.map(({ matricula }) => matricula)).toEqual(['1111BBB', '2222CCC']);
  });

  it.each([
    [0, ['COMDE 2', 'PARKD 1']],
    [3, ['COMDE 2', 'PARKD 1', 'CVGNL 3']],
  ])('counts extras by class, with %i euros for cleaner fuel', (contribution, expected) => {
    const additionalService = ['COMDE', 'PARKD', 'COMDE', 'CVGNL'].map((clase) =>
      aService({ clase }),
    );
    const reservation = { ida: { ...ida, extra: { ...noExtras, additionalService } }, vuelta };
    const { serviciosComercialesIda, serviciosComercialesVta } = getAdditionalServices(
      { reservation: { ...createDefaultReservation(), ...reservation }, tripType: 'ida' },
      contribution,
    );
    expect(serviciosComercialesIda.map(({ clase, cantidad }) => `${clase} ${cantidad}`)).toEqual(
      expected,
    );
    expect(serviciosComercialesVta).toBeNull();
  });

  it('has extras on the day of their crossing, or on their own, and the parked car in every line of a change', () => {
    const additionalService = [
      'COMDE 04/08/2027',
      'PARKD 05/08/2027',
      ...['VISIT 06/08/2027 own', 'VISIT 07/08/2027 own', 'VISIT 06/08/27 own'],
    ].map((text) => {
      const [clase, fecha, own] = text.split(' ');
      return aService({ clase, fecha, ...(own && { hasOwnDay: true }) });
    });
    const parking = { numberDays: 3, vehicleRegistration: '1234BCD' };
    const extra = { ...noExtras, additionalService, parking };
    const lines = serviceLines({ extra, departureDate: '05/08/2027' }, 'ida', null);
    const shown = (all: typeof lines) =>
      all.map(({ cantidad, clase, fecha, info1 }) => `${cantidad} ${clase} ${fecha} ${info1}`);
    expect(shown(lines)).toEqual([
      '1 COMDE 05/08/2027 null',
      '1 PARKD 05/08/2027 1234BCD',
      '2 VISIT 06/08/2027 null',
      '1 VISIT 07/08/2027 null',
    ]);
    expect(shown(linesOfChange(lines.slice(0, 2)))).toEqual([
      '1 COMDE 05/08/2027 1234BCD',
      '1 PARKD 05/08/2027 1234BCD',
    ]);
    expect(shown(linesOfChange(lines.slice(0, 1)))).toEqual(['1 COMDE 05/08/2027 ']);
  });
});
