import { inject, Service } from '@angular/core';
import { map, type Observable, of, switchMap } from 'rxjs';
import { MissingCmsCodeText } from '../codes/booking-codes';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { promotionConditions } from './promotion-conditions';
import { PromotionService } from './promotion.service';

/** Shorter ones are no codes, though the server may know something under them. */
const MIN_LENGTH = 3;

interface CheckedPromotion {
  /** In the form that the search for crossings takes; empty for what is no code at all. */
  readonly promoCode: string;
  /** Why the code doesn't hold for the search. */
  readonly refusal?: { readonly conditions: string };
}

/** Asks the company whether a promotion code holds for the search as it stands. */
@Service()
export class PromotionCheckService {
  private readonly promotions = inject(PromotionService);
  private readonly searches = inject(NextTripPersService);

  check(typed: string): Observable<CheckedPromotion> {
    const search = this.searches.nextTripPlanningActual;
    return this.promotions
      .getPromoValidation(typed, search.codigoDestino, search.codigoOrigen)
      .pipe(
        switchMap((known) => {
          // The booking system knows codes that the content server doesn't.
          if (known === MissingCmsCodeText) return this.validate(typed, search);
          return known && typed.length >= MIN_LENGTH
            ? this.validate(known, search)
            : of({ promoCode: '' });
        }),
      );
  }

  /** What a code asks for, even if it holds for the search: its last places may be gone. */
  getConditions(typed: string): Observable<string> {
    return this.check(typed).pipe(
      switchMap(({ promoCode, refusal }) =>
        refusal ? of(refusal.conditions) : this.loadConditions(promoCode),
      ),
    );
  }

  private validate(promoCode: string, search: PlanningRequest): Observable<CheckedPromotion> {
    return this.promotions
      .validatePromo(validationRequest(promoCode, search))
      .pipe(
        switchMap((answer) =>
          Number(answer) > 0
            ? of({ promoCode })
            : this.loadConditions(promoCode).pipe(
                map((conditions) => ({ promoCode, refusal: { conditions } })),
              ),
        ),
      );
  }

  private loadConditions(promoCode: string): Observable<string> {
    return this.promotions.getPromoCodeConditions(promoCode).pipe(map(promotionConditions));
  }
}

const validationRequest = (promoCode: string, search: PlanningRequest) => ({
  agencia: '',
  origenIda: search.codigoOrigen,
  destinoIda: search.codigoDestino,
  fechaSalidaIda: search.fechaIda,
  fechaSalidaVta: search.fechaVuelta,
  codAcomodacionIda: '',
  codAcomodacionVta: '',
  codFlexibilidad: search.codFlexibilidad,
  tipoViaje: search.tipoViaje,
  numAdultos: search.adultos,
  numMenores: search.menores,
  numBebes: search.bebes,
  residencia: search.residencia,
  codBonificacion: search.bonusCode,
  tarFidelizacion: promoCode,
  mascotasGrande: search.mascotasGrandes,
  mascotasPeque: search.mascotasPequenas,
  tipoVeh: search.vehiculo,
  numVeh: String(search.numVehiculos),
  longitudVeh: search.longitudVehiculo,
});
