import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import type { Crossing } from './timetable.ts';

export interface Promotion {
  /** Of the fare that it opens. */
  readonly codTarifa: string;
  readonly conditions: string;
}

interface PromotionCode extends Promotion {
  /** As travellers type it. */
  readonly code: string;
  /** As the booking system knows it and a search sends it back. */
  readonly key: string;
  /** Used up: it holds for the search, but no place is left. */
  readonly state: 'open' | 'expired' | 'used up';
}

const promotionCodes: readonly PromotionCode[] = [
  {
    code: 'VERANO',
    key: 'PRM01VERANO',
    codTarifa: 'VER',
    conditions: 'Un 15 % menos para pasajeros en todas las rutas. No acumulable a otras ofertas.',
    state: 'open',
  },
  {
    code: 'INVIERNO',
    key: 'PRM02INVIERNO',
    codTarifa: 'INV',
    conditions:
      'Código de invierno - Viajes del 7 de enero al 15 de marzo de 2026.•Mínimo dos adultos.•Solo ida y vuelta',
    state: 'expired',
  },
  {
    code: 'AGOTADO',
    key: 'PRM03AGOTADO',
    codTarifa: 'AGO',
    conditions: 'Código de plazas limitadas - Válido todos los días.•Hasta agotar existencias',
    state: 'used up',
  },
];

const lateCrossing: Promotion = {
  codTarifa: 'OFE',
  conditions: 'Un 15 % menos para pasajeros en la última salida del día. Plazas limitadas.',
};

/** By either form of the code. */
export function findPromotion(code: string): PromotionCode | undefined {
  return promotionCodes.find((one) => one.code === code || one.key === code);
}

/** What is sold cheaper without any code: standard seats of crossings that are hard to fill. */
export function offerOfTheCrossing(
  { departure }: Crossing,
  accommodation: string,
): Promotion | undefined {
  return departure.offer && accommodation === 'CALMIRA' ? lateCrossing : undefined;
}

/** The fare at which a place is sold. One code goes for a whole booking, also where it isn't on offer. */
export const fareFor = (codTarifa: string, crossing: Crossing, accommodation: string): string =>
  codTarifa === lateCrossing.codTarifa && !offerOfTheCrossing(crossing, accommodation)
    ? RateCode.nor
    : codTarifa;
