/** Each make with its models by the type that prices them. */
const makes: Record<string, Record<string, string>> = {
  CITROEN: { T1: 'C3, C4, C5', T2: 'JUMPY COMBI', T5: 'SPACETOURER', F0: 'BERLINGO', F1: 'JUMPER' },
  FIAT: { T1: '500, PANDA, TIPO', T3: '500X', F0: 'DOBLO', F1: 'DUCATO' },
  FORD: { T1: 'FIESTA, FOCUS', T3: 'KUGA', T5: 'GALAXY', F0: 'TRANSIT CONNECT', F1: 'TRANSIT' },
  'LAND ROVER': { T3: 'DISCOVERY SPORT, RANGE ROVER EVOQUE', T4: 'DEFENDER' },
  RENAULT: { T1: 'CLIO, MEGANE', T3: 'CAPTUR, KADJAR', T5: 'ESPACE', F0: 'KANGOO', F1: 'MASTER' },
  SEAT: { T1: 'IBIZA, LEON', T3: 'ARONA, ATECA', T5: 'ALHAMBRA' },
  TOYOTA: { T1: 'AYGO, COROLLA, YARIS', T3: 'LAND CRUISER, RAV4', F0: 'PROACE CITY' },
  VOLKSWAGEN: { T1: 'GOLF, POLO', T3: 'TIGUAN', T5: 'TOURAN', T6: 'CALIFORNIA', F0: 'CADDY' },
  VOLVO: { T1: 'S60, V40', T3: 'XC40, XC60' },
};

export const makeNames: readonly string[] = Object.keys(makes);

interface CarModel {
  readonly nombre: string;
  readonly tipo: string;
}

export function modelsOf(make: string): CarModel[] {
  return Object.entries(makes[make] ?? {}).flatMap(([tipo, names]) =>
    names.split(', ').map((nombre) => ({ nombre, tipo })),
  );
}
