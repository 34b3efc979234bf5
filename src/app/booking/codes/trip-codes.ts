import type { CodeOf } from './code-of.ts';

/** Kind of trip as the booking API writes it. */
export const TripType = {
  ida: 'ida',
  vuelta: 'vuelta',
  idaVuelta: 'ida-vuelta',
  vueltaAbierta: 'vuelta-abierta',
} as const;
export type TripType = CodeOf<typeof TripType>;
