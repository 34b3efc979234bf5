import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { wholeRows } from '../http/whole-answer';
import { byName, inNormalLetters, type NamedOption } from './countries';
import { keptList } from './kept-list';

/** The lists that the club keeps for its forms. */
export const MasterDimensionCode = {
  nacionalidad: 'NACIONALIDAD',
  idioma: 'IDIOMA',
  motivoViaje: 'MOTIVOVIAJE',
  tipoAcomodacion: 'TIPOACOMODACION',
  tipoTarifaWeb: 'TIPOTARIFAWEB',
} as const;
export type MasterDimensionCode = (typeof MasterDimensionCode)[keyof typeof MasterDimensionCode];

export interface MasterDimensionEntry {
  /** What the club's records hold: for a nationality "ESP". */
  readonly customDimensionCd: string;
  readonly customDimensionSd: string;
  readonly data: {
    /** What everybody else calls it: for a nationality "ES". */
    readonly code: string;
    /** Its name by language. */
    readonly dimension_sd?: Readonly<Record<string, string | undefined>>;
  };
}

@Service()
export class MasterDimensionService {
  private readonly communication = inject(CommunicationService);
  private readonly dimensions = new Map<
    MasterDimensionCode,
    Observable<readonly MasterDimensionEntry[]>
  >();

  getMastersDimension(code: MasterDimensionCode): Observable<readonly MasterDimensionEntry[]> {
    const dimension = this.dimensions.get(code) ?? keptList(() => this.ask(code));
    this.dimensions.set(code, dimension);
    return dimension;
  }

  /** By name. */
  getNationalities(): Observable<readonly MasterDimensionEntry[]> {
    return this.getMastersDimension(MasterDimensionCode.nacionalidad).pipe(
      wholeRows('loyalty/master/dimension', ['customDimensionCd', 'data']),
      map((entries) =>
        [...entries].sort((one, other) =>
          one.customDimensionSd < other.customDimensionSd ? -1 : 1,
        ),
      ),
    );
  }

  private ask(code: MasterDimensionCode): Observable<readonly MasterDimensionEntry[]> {
    const request = { companyId: 7, customDimensionType: code, source: 'RESERCOM' };
    return this.communication.post(api`loyalty/master/dimension`, request, 'list');
  }
}

/** The country of a nationality that a club record holds under either of its codes. */
export function countryOfNationality(
  code: string,
  nationalities: readonly MasterDimensionEntry[],
): string | undefined {
  const entry =
    nationalities.find(({ data }) => data.code === code) ??
    nationalities.find(({ customDimensionCd }) => customDimensionCd === code);
  return entry?.data.code || undefined;
}

/** The club's own code of a country. */
export const nationalityOfCountry = (
  country: string,
  nationalities: readonly MasterDimensionEntry[],
): string | undefined => nationalities.find(({ data }) => data.code === country)?.customDimensionCd;

/** What a member chooses their nationality from, under the club's own codes and names. */
export const clubNationalities = (
  nationalities: readonly MasterDimensionEntry[],
  language: string,
): readonly NamedOption[] =>
  byName(
    nationalities.map(({ customDimensionCd, customDimensionSd, data: { dimension_sd } }) => ({
      value: customDimensionCd,
      text: inNormalLetters(dimension_sd?.[language] || dimension_sd?.['es'] || customDimensionSd),
    })),
  );
