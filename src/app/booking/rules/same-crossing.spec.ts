import { anOffer, aRate, aSailing } from '../../../testing/booking-samples';
import type { AccommodationOffer, PlanningDay } from '../planning/planning-day';
import { createDefaultReservation } from '../reservation/default-reservation';
import { findSameCrossing } from './same-crossing';

const chosen = {
  ...createDefaultReservation().ida,
  boat: 'HALCYON',
  departureDate: '05/08/2027',
  departureHour: '10:00',
  arrivalsHour: '14:00',
  accommodation: 'CALMIRA',
  rates: [aRate({ codFlexibilidad: 'F1', codTarifa: 'NOR', importeTarifa: 80 })],
};

/** The same crossing on two days in a row. */
function offering(...acomodaciones: AccommodationOffer[]): PlanningDay[] {
  return ['04/08/2027', '05/08/2027'].map((date) => {
    const sailing = aSailing({ buque: 'HALCYON', fechaSalida: date, acomodaciones });
    return { date, price: '40', vuelta: false, travel: { trayectos: [sailing] } };
  });
}

describe('a chosen crossing at new prices', () => {
  const normal = aRate({ codFlexibilidad: 'F1', importeTarifa: 40 });
  const mini = aRate({ codFlexibilidad: 'F2', importeTarifa: 30 });
  const promotional = aRate({ codFlexibilidad: 'F1', codTarifa: 'OFE', importeTarifa: 20 });

  it('is the one of its day, with the same kind of fare', () => {
    const days = offering(anOffer({ tarifas: [promotional, mini, normal] }));
    const same = findSameCrossing(days, chosen);
    expect(same?.planning.fechaSalida).toBe('05/08/2027');
    expect(same?.selected.tarifas).toEqual([normal, promotional, mini]);
  });

  it('may be the better version of another accommodation', () => {
    const better = anOffer({ tarifas: [normal] });
    const days = offering(anOffer({ codAcomodacion: 'ECONOMY', acomodacionNivel2: better }));
    expect(findSameCrossing(days, chosen)?.selected).toEqual(better);
  });

  it.each([
    ['its kind of fare', offering(anOffer({ tarifas: [promotional, mini] }))],
    ['its accommodation', offering(anOffer({ codAcomodacion: 'ORBELLE', tarifas: [normal] }))],
    ['its day', offering(anOffer({ tarifas: [normal] })).slice(0, 1)],
  ])('is gone when %s is no longer sold', (_behaviour, days) => {
    expect(findSameCrossing(days, chosen)).toBeUndefined();
  });
});
