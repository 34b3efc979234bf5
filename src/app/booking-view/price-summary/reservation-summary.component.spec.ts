import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import { anOffer, aRate, aSailing } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { ReservationSummaryComponent } from './reservation-summary.component';

describe('the price summary of a stored booking', () => {
  let total: number;

  beforeEach(async () => {
    const { world } = startSandbox();
    await startCore(provideTranslateService({ lang: 'en' }));
    const { locator } = addBooking(world, {
      ...{ from: 'DEN', to: 'IBZ', inDays: 40, backAfter: 7, people: 'AAM', vehicles: 'T1 M1' },
      ...{ extras: 'COMDE COMDE P', extrasBack: 'P', insured: true },
    });
    const changes = TestBed.inject(ChangeSessionService);
    await firstValueFrom(changes.open(locator));
    changes.begin('hour');
    const summary = TestBed.inject(ReservationSummaryService);
    total = (await firstValueFrom(summary.getInfo())).importeTotalReserva;
  });

  async function show(viewMode: boolean) {
    const fixture = TestBed.createComponent(ReservationSummaryComponent);
    fixture.componentRef.setInput('viewMode', viewMode);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    for (const leg of element.querySelectorAll<HTMLElement>('[aria-expanded]')) leg.click();
    await fixture.whenStable();
    const cents = (text: string | null | undefined) =>
      Math.round(Number(/(-?[\d,]+)\s€/.exec(text ?? '')![1].replace(',', '.')) * 100);
    const amounts = (selector: string) =>
      [...element.querySelectorAll(selector)].map((row) => cents(row.textContent));
    return { element, cents, amounts };
  }
  const sum = (amounts: readonly number[]) => amounts.reduce((all, one) => all + one, 0);

  function expectLinesToAddUp({ element, cents, amounts }: Awaited<ReturnType<typeof show>>) {
    const legs = amounts('[aria-expanded]');
    for (const [index, leg] of element.querySelectorAll('corvenna-breakdown').entries()) {
      const lines = [...leg.querySelectorAll('.price-row')].map(({ textContent }) => {
        const [, count] = /(\d+) x /.exec(textContent)!;
        return Number(count) * cents(textContent);
      });
      expect(sum(lines)).toBe(legs[index]);
    }
    return legs;
  }

  it('adds up, line by line, to what was booked', async () => {
    const shown = await show(true);
    const legs = expectLinesToAddUp(shown);
    const rows = shown.amounts('corvenna-detail-reservation > .price-row');
    expect(rows.pop()).toBe(Math.round(total * 100));
    expect(sum([...legs, ...rows])).toBe(Math.round(total * 100));
  });

  it('adds up, line by line, when a pet travels in another place than booked', async () => {
    const reservations = TestBed.inject(ReservationPersService);
    const [pet] = reservations.reservationTripActual.ida.extra.additionalService.filter(
      ({ clase }) => clase === 'P',
    );
    reservations.setRemoveAdditionalServiceChange(pet, 'ida');
    reservations.setAddAdditionalServiceChange({ ...pet, clase: 'PA', precio: 33 }, 'ida');
    expectLinesToAddUp(await show(false));
  });

  it('tells the old and the new price of a change, what is to be paid and earned', async () => {
    const choose = (importeTarifa: number) => {
      const offer = anOffer({ tarifas: [aRate({ importeTarifa })] });
      TestBed.inject(ReservationPersService).setDataRateSelected(offer, 'ida', aSailing());
    };
    choose(0);
    choose(25 - TestBed.inject(ReservationSummaryService).getTotalToPay());
    const { amounts } = await show(false);
    const [current, last, toPay] = amounts('corvenna-detail-reservation > .price-row').slice(-3);
    expect([current - last, last, toPay]).toEqual([2500, Math.round(total * 100), 2500]);
    const points = await firstValueFrom(TestBed.inject(ReservationSummaryService).getPoints());
    expect(points).toBe(Math.floor(total + 25));
  });
});
