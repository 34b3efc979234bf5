import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../../sandbox/sandbox.ts';
import { startCore } from '../../../../testing/core';
import { startSandbox } from '../../../../testing/sandbox';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { CrossingChoiceService } from '../choice/crossing-choice.service';
import { CrossingSearchService } from '../results/crossing-search.service';
import { RefusedPromotionService } from '../results/refused-promotion.service';
import { ResidentFaresService } from './resident-fares.service';

describe('the fares of residents', () => {
  let sandbox: Sandbox;
  let searches: NextTripPersService;
  let reservations: ReservationPersService;

  beforeEach(async () => {
    sandbox = startSandbox();
    sandbox.world.stoppedAt = new Date('2027-05-10T09:00:00Z');
    await startCore(provideTranslateService());
    searches = TestBed.inject(NextTripPersService);
    reservations = TestBed.inject(ReservationPersService);
    searches.updateNextTripPlanning({
      codigoOrigen: 'MEL',
      codigoDestino: 'MAL',
      tipoViaje: 'ida',
      fechaIda: '17/05/2027',
      residencia: 'P',
    });

    const crossings = TestBed.inject(CrossingSearchService);
    crossings.searchPlanning();
    await vi.waitUntil(() => crossings.days());
    const [planning] = crossings.days()![0].travel.trayectos;
    TestBed.inject(CrossingChoiceService).choose({
      planning,
      selected: planning.acomodaciones[0],
      directionTravel: 'ida',
      isOpen: false,
    });
  });

  function askAsResident(): Promise<void> {
    const asked = firstValueFrom(TestBed.inject(ResidentFaresService).openDiscountPopup());
    document.querySelector<HTMLElement>('[role=dialog] .option:last-child')?.click();
    return asked;
  }

  it('take the place of the others, those of a fare upgrade too', async () => {
    const total = reservations.reservationTotalActual;
    const [, upgrade] = reservations.reservationTripActual.ida.rates;
    reservations.setExtraFlexibility(upgrade, 'ida');
    await askAsResident();
    expect(searches.nextTripPlanningActual.residencia).toBe('R');
    expect(reservations.reservationTripActual.ida.departureDate).toBe('17/05/2027');
    expect(reservations.reservationTotalActual).toBeLessThan(total / 2);
  });

  it('may not go with a promotion code, which the traveller is told', async () => {
    searches.updateNextTripPlanning({ promoCode: 'PRM01VERANO', promoCodeValue: 'VERANO' });
    sandbox.world.interruptions.push({ path: 'planificacion', status: 200, body: [] });
    await askAsResident();
    await vi.waitUntil(() => TestBed.inject(RefusedPromotionService).isOpen());
  });

  it('change nothing when they cannot be had', async () => {
    const before = reservations.reservationTripActual;
    sandbox.world.interruptions.push({ path: 'planificacion', status: 500 });
    await expect(askAsResident()).rejects.toMatchObject({ status: 500 });
    expect(searches.nextTripPlanningActual.residencia).toBe('P');
    expect(searches.getNameResidentDiscount()).toBeNull();
    expect(reservations.reservationTripActual).toBe(before);
  });
});
