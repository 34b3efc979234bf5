/** Member states of the European Union. */
export const EuCountries: readonly {
  readonly code: string;
  readonly description: { readonly es: string };
}[] = [
  { code: 'AT', description: { es: 'AUSTRIA' } },
  { code: 'BE', description: { es: 'BELGICA' } },
  { code: 'BG', description: { es: 'BULGARIA' } },
  { code: 'HR', description: { es: 'CROACIA' } },
  { code: 'CY', description: { es: 'CHIPRE' } },
  { code: 'CZ', description: { es: 'REPUBLICA CHECA' } },
  { code: 'DK', description: { es: 'DINAMARCA' } },
  { code: 'EE', description: { es: 'ESTONIA' } },
  { code: 'FI', description: { es: 'FINLANDIA' } },
  { code: 'FR', description: { es: 'FRANCIA' } },
  { code: 'DE', description: { es: 'ALEMANIA' } },
  { code: 'GR', description: { es: 'GRECIA' } },
  { code: 'HU', description: { es: 'HUNGRIA' } },
  { code: 'IE', description: { es: 'IRLANDA' } },
  { code: 'IT', description: { es: 'ITALIA' } },
  { code: 'LV', description: { es: 'LETONIA' } },
  { code: 'LT', description: { es: 'LITUANIA' } },
  { code: 'LU', description: { es: 'LUXEMBURGO' } },
  { code: 'MT', description: { es: 'MALTA' } },
  { code: 'NL', description: { es: 'HOLANDA' } },
  { code: 'PL', description: { es: 'POLONIA' } },
  { code: 'PT', description: { es: 'PORTUGAL' } },
  { code: 'RO', description: { es: 'RUMANIA' } },
  { code: 'SK', description: { es: 'ESLOVAQUIA' } },
  { code: 'SI', description: { es: 'ESLOVENIA' } },
  { code: 'ES', description: { es: 'ESPAÑA' } },
  { code: 'SE', description: { es: 'SUECIA' } },
];
