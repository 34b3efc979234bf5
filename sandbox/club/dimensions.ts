import { inEachLanguage, languages, texts, type Texts } from '../languages.ts';

/** One value of a list that the club keeps for all its forms. */
interface DimensionEntry {
  readonly customDimensionCd: string;
  readonly customDimensionSd: string;
  readonly data: { readonly code: string; readonly dimension_sd: Texts };
}

/** The club knows countries by three letters, everybody else by two. */
const nationalities =
  'ESP ES,AND AD,ARG AR,AUT AT,BEL BE,BGR BG,BOL BO,BRA BR,CAN CA,CHE CH,CHL CL,CHN CN,COL CO,CUB CU,' +
  'CZE CZ,DEU DE,DNK DK,DOM DO,DZA DZ,ECU EC,EST EE,FIN FI,FRA FR,GBR GB,GRC GR,HND HN,HRV HR,HUN HU,' +
  'IND IN,IRL IE,ISL IS,ISR IL,ITA IT,JPN JP,LTU LT,LUX LU,LVA LV,MAR MA,MEX MX,MLT MT,NLD NL,NOR NO,' +
  'PAK PK,PER PE,PHL PH,POL PL,PRT PT,PRY PY,ROU RO,SEN SN,SRB RS,SVK SK,SVN SI,SWE SE,TUR TR,UKR UA,' +
  'URY UY,USA US,VEN VE,ZAF ZA';

const entry = (code: string, name: Texts, data = code): DimensionEntry => ({
  customDimensionCd: code,
  customDimensionSd: name.es,
  data: { code: data, dimension_sd: name },
});

const dimensions: Readonly<Record<string, () => DimensionEntry[]>> = {
  NACIONALIDAD: () => {
    const names = inEachLanguage((language) => new Intl.DisplayNames(language, { type: 'region' }));
    return nationalities.split(',').map((pair) => {
      const [code, country] = pair.split(' ');
      return entry(
        code,
        inEachLanguage((language) => (names[language].of(country) ?? country).toUpperCase()),
        country,
      );
    });
  },
  IDIOMA: () =>
    languages.map((language, index) => {
      const name = new Intl.DisplayNames(language, { type: 'language' }).of(language) ?? language;
      const capitalised = name[0].toUpperCase() + name.slice(1);
      return entry(
        String(index + 1),
        inEachLanguage(() => capitalised),
        language,
      );
    }),
  MOTIVOVIAJE: () => [
    entry('1', texts('Vacaciones', 'Vacances', 'Holidays', 'Vacances', 'Vacanze')),
    entry('2', texts('Trabajo', 'Feina', 'Work', 'Travail', 'Lavoro')),
    entry(
      '3',
      texts(
        'Visitar a la familia',
        'Visitar la família',
        'Visiting family',
        'Visite à la famille',
        'Visita alla famiglia',
      ),
    ),
    entry('4', texts('Salud', 'Salut', 'Health', 'Santé', 'Salute')),
  ],
  TIPOACOMODACION: () => [
    entry('1', texts('Butaca', 'Butaca', 'Seat', 'Fauteuil', 'Poltrona')),
    entry(
      '2',
      texts(
        'Butaca superior',
        'Butaca superior',
        'Premium seat',
        'Fauteuil supérieur',
        'Poltrona superiore',
      ),
    ),
    entry('3', texts('Camarote', 'Camarot', 'Cabin', 'Cabine', 'Cabina')),
  ],
  TIPOTARIFAWEB: () => [
    entry('1', texts('Flexible', 'Flexible', 'Flexible', 'Flexible', 'Flessibile')),
    entry('2', texts('Reducida', 'Reduïda', 'Reduced', 'Réduite', 'Ridotta')),
    entry('3', texts('Mini', 'Mini', 'Mini', 'Mini', 'Mini')),
  ],
};

export function dimension(type: string): DimensionEntry[] {
  return dimensions[type]?.() ?? [];
}
