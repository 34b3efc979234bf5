/** A province of Spain under the company's own code. Ceuta and Melilla are none. */
export interface Province {
  /**
   * Distinct within `Provinces`; `otherNames` repeats it to tie a second spelling to its province.
   * It can't be guessed from the name: "VA" is Valencia, while Valladolid is "VL".
   */
  readonly code: string;
  /**
   * In `Provinces` this is the text that `provinceOptions` shows. In `otherNames` it serves only
   * to be matched and never leaves `provinceOf`.
   */
  readonly name: string;
}

/** By their Spanish names, in the company's order. */
export const Provinces: readonly Province[] = [
  { code: 'AL', name: 'Álava' },
  { code: 'AB', name: 'Albacete' },
  { code: 'AC', name: 'Alicante' },
  { code: 'AM', name: 'Almeria' },
  { code: 'AS', name: 'Asturias' },
  { code: 'AV', name: 'Ávila' },
  { code: 'BA', name: 'Badajoz' },
  { code: 'BC', name: 'Barcelona' },
  { code: 'BU', name: 'Burgos' },
  { code: 'CA', name: 'Cáceres' },
  { code: 'CD', name: 'Cádiz' },
  { code: 'CT', name: 'Cantabria' },
  { code: 'CS', name: 'Castellón' },
  { code: 'CR', name: 'Ciudad Real' },
  { code: 'CB', name: 'Córdoba' },
  { code: 'CO', name: 'La Coruña' },
  { code: 'CU', name: 'Cuenca' },
  { code: 'GE', name: 'Gerona' },
  { code: 'GR', name: 'Granada' },
  { code: 'GU', name: 'Guadalajara' },
  { code: 'GP', name: 'Guipúzcoa' },
  { code: 'HV', name: 'Huelva' },
  { code: 'HC', name: 'Huesca' },
  { code: 'IB', name: 'Islas Baleares' },
  { code: 'JA', name: 'Jaen' },
  { code: 'LE', name: 'León' },
  { code: 'LD', name: 'Lerida' },
  { code: 'LU', name: 'Lugo' },
  { code: 'MA', name: 'Madrid' },
  { code: 'MG', name: 'Málaga' },
  { code: 'MU', name: 'Murcia' },
  { code: 'NA', name: 'Navarra' },
  { code: 'OR', name: 'Orense' },
  { code: 'PA', name: 'Palencia' },
  { code: 'PM', name: 'Las Palmas' },
  { code: 'PO', name: 'Pontevedra' },
  { code: 'RJ', name: 'La Rioja' },
  { code: 'SA', name: 'Salamanca' },
  { code: 'SE', name: 'Segovia' },
  { code: 'SV', name: 'Sevilla' },
  { code: 'SO', name: 'Soria' },
  { code: 'TA', name: 'Tarragona' },
  { code: 'TE', name: 'Santa Cruz de Tenerife' },
  { code: 'TR', name: 'Teruel' },
  { code: 'TO', name: 'Toledo' },
  { code: 'VA', name: 'Valencia' },
  { code: 'VL', name: 'Valladolid' },
  { code: 'VZ', name: 'Vizcaya' },
  { code: 'ZM', name: 'Zamora' },
  { code: 'ZA', name: 'Zaragoza' },
];

/** How identity cards write the provinces that have another name too. */
const otherNames: readonly Province[] = [
  { code: 'AL', name: 'Araba' },
  { code: 'AC', name: 'Alacant' },
  { code: 'AM', name: 'Almería' },
  { code: 'CS', name: 'Castelló' },
  { code: 'CO', name: 'Coruña, A' },
  { code: 'GE', name: 'Girona' },
  { code: 'GP', name: 'Gipuzkoa' },
  { code: 'IB', name: 'Illes Balears' },
  { code: 'JA', name: 'Jaén' },
  { code: 'LD', name: 'Lleida' },
  { code: 'OR', name: 'Ourense' },
  { code: 'PM', name: 'Palmas, Las' },
  { code: 'RJ', name: 'Rioja, La' },
  { code: 'VA', name: 'València' },
  { code: 'VZ', name: 'Bizkaia' },
];

/** As a list offers them. */
export const provinceOptions = Provinces.map(({ code, name }) => ({ value: code, text: name }));

/** Under any of its names, in capitals or not. */
export function provinceOf(name: string): Province | undefined {
  // Only capitals and outer spaces are evened out. Accents still count, which is why "Jaen" and
  // "Jaén" each need an entry, and "Avila" without its accent finds nothing.
  const wanted = name.trim().toUpperCase();
  // Both sides are put in capitals, so the lists can keep their normal spelling. For example, "
  // girona " becomes "GIRONA" and meets the entry "Girona" with code "GE".
  const found = [...Provinces, ...otherNames].find((one) => one.name.toUpperCase() === wanted);
  // The second search swaps an entry of `otherNames` for the one in `Provinces` with the same
  // code, so "Girona" gives the province named "Gerona". Without a match the code is undefined,
  // which no province has, and the result is undefined too; an empty name ends the same way.
  return Provinces.find(({ code }) => code === found?.code);
}
