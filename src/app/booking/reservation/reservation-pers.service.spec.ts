import { computed } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TestBed } from '@angular/core/testing';
import { aRate, aSailing, aService, anOffer } from '../../../testing/booking-samples';
import type { ConsultReservation } from '../bookings/consult-reservation';
import type { CheckoutPassenger } from './reservation';
import { fareToPay } from './reservation-totals';
import { ReservationPersService } from './reservation-pers.service';
import { insurancePrice } from './reservation-totals';

describe('the reservation', () => {
  let store: ReservationPersService;
  const fares = [
    aRate({ importeTarifa: 45.5, importeCpe: 3.2 }),
    aRate({ codFlexibilidad: 'F1', importeTarifa: 60 }),
  ];

  beforeEach(() => {
    store = TestBed.inject(ReservationPersService);
    store.setDataRateSelected(anOffer({ tarifas: fares }), 'ida', aSailing());
  });

  const classes = () =>
    store.reservationTripActual.ida.extra.additionalService.map(({ clase }) => clase);

  it('adds up fare, emission charge, extras and insurance', () => {
    store.setAddAdditionalService({ additionalService: aService({ precio: 12 }) }, 'ida');
    store.setTravelInsurance(1.87);

    expect(store.reservationTotalActual).toBe(62.57);
    expect(store.reservationGoingTotalActual).toBe(45.5);
    expect(store.reservationLapTotalActual).toBe(0);
  });

  it('pays the emission charge of both crossings, and insures fares with that of the way out', () => {
    const fare = (importeTarifa: number) => [aRate({ importeTarifa, importeCpe: 3.2 })];
    store.setDataRateSelected(anOffer({ tarifas: fare(100) }), 'ida', aSailing());
    store.setDataRateSelected(anOffer({ tarifas: fare(90) }), 'vuelta', aSailing());
    expect(store.reservationTotalActual).toBe(196.4);
    expect(insurancePrice(store.reservationTripActual)).toBeCloseTo(193.2 * 0.0387, 9);

    store.reopenLeg('ida');
    expect(store.reservationTotalActual).toBe(93.2);
  });

  it('pays for a more flexible fare, but never for a mini fare as an upgrade', () => {
    store.setExtraFlexibility(aRate({ codFlexibilidad: 'F2', importeTarifa: 99 }), 'ida');
    expect(store.reservationTotalActual).toBe(48.7);

    store.setExtraFlexibility(fares[1], 'ida');
    expect(store.reservationTotalActual).toBe(63.2);
    expect(store.reservationGoingTotalActual).toBe(60);
  });

  it('reaches a signal made from one leg with every operation, and spoils no fare taken from an answer', () => {
    TestBed.runInInjectionContext(() => {
      const reservation = toSignal(store.reservationTrip$, { requireSync: true });
      const going = computed(() => reservation().ida);
      const before = going();

      store.setAddPassenger([{ name: 'Ana' } as CheckoutPassenger], 'ida');
      expect(going().checkout.passengers.map(({ name }) => name)).toEqual(['Ana']);
      store.editPassenger({ name: 'Eva' } as CheckoutPassenger, 0);
      expect(going().checkout.passengers.map(({ name }) => name)).toEqual(['Eva']);
      store.takePetsOutOfFares('ida', 1, 0);
      expect(going().rates[0].isPetCalculated).toBe(true);

      expect(before.checkout.passengers).toEqual([]);
      expect(fares[0].isPetCalculated).toBeUndefined();
    });
  });

  it('takes the searched pets out of every fare once', () => {
    const fare = aRate({ importeTarifa: 100, tarifaMascotaGrande: 20, tarifaMascotaPequena: 5 });
    store.updateRates([fare, { ...fare, importeTarifa: 130 }], 'ida');
    store.setExtraFlexibility(fare, 'ida');

    store.takePetsOutOfFares('ida', 1, 2);
    store.takePetsOutOfFares('ida', 1, 2);

    const { rates, extra } = store.reservationTripActual.ida;
    expect([...rates, extra.rate].map((rate) => rate?.importeTarifa)).toEqual([70, 100, 70]);
  });

  it('tells the ways of removing an extra apart', () => {
    for (const orden of ['1', '2', '3']) {
      store.setAddAdditionalServiceChange(aService({ orden }), 'ida');
    }
    store.setAddAdditionalServiceChange(aService({ clase: 'PARKD' }), 'ida');
    const orders = () =>
      store.reservationTripActual.ida.extra.additionalService.map(({ orden }) => orden);

    store.setRemoveUnicAdditionalService(aService(), 'ida');
    expect(orders()).toEqual(['1', '2', '1']);
    store.setRemoveAdditionalServiceChange(aService(), 'ida');
    expect(orders()).toEqual(['2', '1']);
    store.setRemoveAdditionalServiceChange(aService({ clase: 'DEST' }), 'ida');
    expect(classes()).toEqual(['COMDE', 'PARKD']);
    store.setRemoveAdditionalService(aService(), 'ida');
    expect(classes()).toEqual(['PARKD']);
  });

  it('holds one contribution to cleaner fuel at most, and charges nothing for it', () => {
    const contribution = aService({ clase: 'CVGNL', precio: 1 });
    store.setContributionLine(contribution, 'ida');
    store.setContributionLine(contribution, 'ida');
    store.calcReservationTotal();

    expect(classes()).toEqual(['CVGNL']);
    expect(store.reservationTotalActual).toBe(48.7);
  });

  it('lets the crossing of one leg be chosen anew and keeps the other', () => {
    const back = anOffer({ tarifas: [aRate({ importeTarifa: 40 })] });
    store.setDataRateSelected(back, 'vuelta', aSailing({ vuelta: true }));
    store.setAddAdditionalService({ additionalService: aService() }, 'ida');
    store.setAddAdditionalService({ additionalService: aService() }, 'vuelta');
    store.setExtraFlexibility(aRate({ codFlexibilidad: 'F0', importeTarifa: 80 }), 'vuelta');

    store.reopenLeg('ida');

    expect(store.reservationTripActual.ida.accommodation).toBe('');
    expect(classes()).toEqual([]);
    expect(store.reservationTotalActual).toBe(52);
  });

  it('pays one surcharge for both legs, and all new prices at once', () => {
    const back = anOffer({ tarifas: [aRate({ importeTarifa: 40, importeCpe: 3.2 })] });
    store.setDataRateSelected(back, 'vuelta', aSailing({ vuelta: true }));
    store.setTravelInsurance(2);
    const totals: number[] = [];
    store.reservationTotal$.subscribe((total) => totals.push(total));

    const half = aRate({ importeTarifa: 20, importeCpe: 1.6 });
    store.setPrices({ ida: { rates: [half] }, vuelta: { rates: [half] } });
    expect(totals).toEqual([93.9, 44.81]);
  });

  it('asks for the conditions of an insurance before the traveller goes on', () => {
    const completed: boolean[] = [];
    store.isAssuranceCompleted$.subscribe((isCompleted) => completed.push(isCompleted));
    store.setAssuranceStatus(true, false);
    store.setAssuranceStatus(true, true);
    expect(completed).toEqual([true, false, true]);
  });

  it('changes the open ticket of one leg or of both', () => {
    store.setIsOpen({ ida: false, vuelta: true }, 1);
    store.setIsOpen({ ida: true, vuelta: false }, 0);
    expect(store.getIsOpen()).toEqual({ ida: true, vuelta: true });
    store.setIsOpen({ ida: false, vuelta: false });
    expect(store.getIsOpen()).toEqual({ ida: false, vuelta: false });
  });

  describe('while a stored booking is changed', () => {
    const line = { ...aService(), info1: null };

    beforeEach(() => {
      store.setChangePersistence({
        ida: { serviciosIda: [{ ...line, precio: 12, cantidad: 2 }] },
        vuelta: { serviciosVta: [] },
      } as unknown as ConsultReservation);
      store.setModifyingReservation(true, 'ABC123', 0, 45.5);
    });

    it('has totals of its legs only, at their chosen fares', () => {
      store.setExtraFlexibility(fares[1], 'ida');
      expect(store.reservationTotalActual).toBe(0);
      expect(store.reservationGoingTotalActual).toBe(45.5);
    });

    it('counts booked extras until others of their kind take their place, and pets as they are', () => {
      expect(store.getAddedServicesOnBooking('ida')).toBe(24);
      store.setAddAdditionalServiceChange(aService({ clase: 'PARKD', precio: 30 }), 'ida');
      store.setAddAdditionalServiceChange(aService({ clase: 'G', precio: 9 }), 'ida');
      expect(store.getAddedServicesOnBooking('ida')).toBe(63);
      store.setAddAdditionalServiceChange(aService(), 'ida');
      expect(store.getAddedServicesOnBooking('ida')).toBe(51);
    });

    it('takes what is booked and insured along to a new crossing, at the price of that one', () => {
      store.setAddAdditionalServiceChange(aService(), 'ida');
      store.setTravelInsurance(1);
      store.setExtraFlexibility(fares[0], 'ida');

      store.reopenLeg('ida');
      const later = aSailing({ fechaSalida: '09/08/2027', horaSalida: '17:00' });
      store.setDataRateSelected(anOffer({ tarifas: [fares[1]] }), 'ida', later);

      const { extra } = store.reservationTripActual.ida;
      expect(extra).toMatchObject({
        additionalService: [{ clase: 'COMDE', fecha: '09/08/2027', hora: '17:00' }],
        travelInsurance: 1,
      });
      expect(fareToPay(store.reservationTripActual.ida)?.importeTarifa).toBe(60);
    });

    it('counts no contribution to cleaner fuel: screens add what was given', () => {
      store.setAddAdditionalServiceChange(aService({ clase: 'CVGNL', precio: 1 }), 'vuelta');
      expect(store.getAddedServicesOnBooking('vuelta')).toBe(0);
    });

    it('keeps what was booked when only the locator is told again', () => {
      store.setModifyingReservation(true, 'ABC123');
      expect(store.getModifyinbReservation()).toMatchObject({
        importeTotalReserva: 0,
        importeSinExtras: 45.5,
      });
    });
  });
});
