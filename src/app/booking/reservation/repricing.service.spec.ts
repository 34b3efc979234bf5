import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { TripType } from '../codes/trip-codes';
import { PlanningService } from '../planning/planning.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { RepricingService } from './repricing.service';
import { ReservationPersService } from './reservation-pers.service';

describe('chosen crossings are priced anew', () => {
  const start = async (search: Partial<PlanningRequest>) => {
    const { world } = startSandbox();
    world.stoppedAt = new Date('2027-03-01T09:00:00Z');
    await startCore(provideTranslateService({ lang: 'es' }));
    const searches = TestBed.inject(NextTripPersService);
    const reservations = TestBed.inject(ReservationPersService);
    searches.updateNextTripPlanning({
      ...{ tipoViaje: TripType.idaVuelta, fechaIda: '10/03/2027', fechaVuelta: '13/03/2027' },
      ...{ codigoOrigen: 'DEN', codigoDestino: 'NIB', residencia: 'P', bonus: 'N' },
      ...search,
    });
    const criteria = searches.nextTripPlanningActual;
    const days = await firstValueFrom(TestBed.inject(PlanningService).getPlanning(criteria, false));
    for (const [leg, { travel }] of [['ida', days[0]] as const, ['vuelta', days[1]] as const]) {
      const [sailing] = travel.trayectos;
      reservations.setDataRateSelected(sailing.acomodaciones[0], leg, sailing);
    }
    const repricing = TestBed.inject(RepricingService);
    const asked = () =>
      world.requests
        .filter(({ path }) => path.startsWith('/api/planificacion'))
        .map(({ body }) => body as PlanningRequest);
    return { searches, reservations, repricing, asked };
  };

  it('for residents, with their insurance, and back again', async () => {
    const { searches, reservations, repricing, asked } = await start({});
    reservations.setTravelInsurance(10);
    const [total, { ida }] = [
      reservations.reservationTotalActual,
      reservations.reservationTripActual,
    ];

    expect(await firstValueFrom(repricing.reprice({ residencia: 'R' }))).toBe(true);
    expect(reservations.reservationTotalActual).toBeLessThan(total / 2);
    expect(reservations.reservationTripActual.ida).toMatchObject({
      departureHour: ida.departureHour,
      accommodation: ida.accommodation,
    });
    expect(reservations.reservationTripActual.ida.extra.travelInsurance).toBeLessThan(10);
    expect(searches.nextTripPlanningActual.residencia).toBe('R');
    expect(asked().map(({ residencia }) => residencia)).toEqual(['P', 'R']);

    await firstValueFrom(repricing.reprice({ residencia: 'P' }));
    expect(reservations.reservationTripActual.ida.rates[0].importeTarifa).toBe(
      ida.rates[0].importeTarifa,
    );
  });

  it('for a vehicle with a parking card, whose mark stays out of the search', async () => {
    const { searches, reservations, repricing, asked } = await start({
      ...{ vehiculo: 'T1', numVehiculos: 1, mascotasPequenas: '1' },
    });
    reservations.takePetsOutOfFares('ida', 0, 1);
    reservations.takePetsOutOfFares('vuelta', 0, 1);
    const total = reservations.reservationTotalActual;

    await firstValueFrom(repricing.reprice({ hasParkingCard: true }));
    expect(repricing.hasParkingCard).toBe(true);
    expect(reservations.reservationTotalActual).toBeLessThan(total);
    expect(asked().at(-1)).toMatchObject({ promoCode: '#TEA', mascotasPequenas: '0' });
    expect(searches.nextTripPlanningActual).toMatchObject({ promoCode: '', mascotasPequenas: '1' });

    // A change of residence keeps the card.
    await firstValueFrom(repricing.reprice({ residencia: 'R' }));
    expect(asked().at(-1)).toMatchObject({ promoCode: '#TEA', residencia: 'R' });
    await firstValueFrom(repricing.reprice({ residencia: 'P', hasParkingCard: false }));
    expect(reservations.reservationTotalActual).toBe(total);
  });

  it('only where they are still sold', async () => {
    const { searches, reservations, repricing } = await start({});
    const before = reservations.reservationTripActual;
    reservations.setNextTripPersistence({ ...before, vuelta: { ...before.vuelta, boat: 'Gone' } });
    const reservation = reservations.reservationTripActual;
    expect(await firstValueFrom(repricing.reprice({ residencia: 'R' }))).toBe(false);
    expect(reservations.reservationTripActual).toBe(reservation);
    expect(searches.nextTripPlanningActual.residencia).toBe('P');
  });
});
