export interface Accommodation {
  readonly code: string;
  /** The booking screens read "Butaca" and "Camarote" off the name, so it is Spanish everywhere. */
  readonly name: string;
  readonly kind: 'seat' | 'cabin';
  /** On top of the standard seat, in shares of its price. */
  readonly supplement: number;
  /** The better one that is offered to whoever picks this. */
  readonly upgrade?: string;
  readonly adultsOnly?: true;
}

export const accommodations: readonly Accommodation[] = [
  offer('seat', 'CALMIRA', 'BUTACA CALMIRA', 0, { upgrade: 'CALMIRAPLUS' }),
  offer('seat', 'CALMIRAPLUS', 'BUTACA CALMIRA PLUS', 0.32),
  offer('seat', 'ORBELLE', 'BUTACA ORBELLE', 0.5),
  offer('seat', 'VIP', 'BUTACA VIP', 0.75),
  offer('seat', 'NOADULTS', 'BUTACA SOLO ADULTOS', 0.6, { adultsOnly: true }),
  offer('cabin', 'C4', 'CAMAROTE CUADRUPLE', 1, { upgrade: 'C4P' }),
  offer('cabin', 'C4P', 'CAMAROTE CUADRUPLE PLUS', 1.2),
  offer('cabin', 'C4E', 'CAMAROTE CUADRUPLE EXTERIOR', 1.3),
  offer('cabin', 'C2', 'CAMAROTE DOBLE', 1.6),
  offer('cabin', 'C4H', 'CAMAROTE COMPARTIDO HOMBRES', 0.7, { adultsOnly: true }),
  offer('cabin', 'C4M', 'CAMAROTE COMPARTIDO MUJERES', 0.7, { adultsOnly: true }),
  offer('cabin', 'CVM', 'SALA PRIVADA', 0.9),
  offer('cabin', 'CPS', 'CAMAROTE PREMIUM SUITE', 2.4),
  offer('cabin', 'CPE', 'CAMAROTE PREMIUM EXTERIOR', 2),
  offer('cabin', 'CQE', 'CAMAROTE QUINTUPLE EXTERIOR', 1.4),
  offer('cabin', 'C2ORBELLE', 'CAMAROTE DOBLE ORBELLE', 1.8),
];

function offer(
  kind: Accommodation['kind'],
  code: string,
  name: string,
  supplement: number,
  terms: Partial<Accommodation> = {},
): Accommodation {
  return { code, name, kind, supplement, ...terms };
}

export function accommodationOf(code: string): Accommodation {
  const found = accommodations.find((one) => one.code === code);
  if (!found) throw new Error(`No accommodation ${code}`);
  return found;
}
