import { byName, Countries, nationalityOptions } from '../../core/reference/countries';
import { StringUtils } from '../../core/utilities/string-utils';

/** Boards with a card, but isn't on the list for bookings. */
const dominica = { value: 'DM', text: 'Dominica' };

/** What a cardholder's nationality is chosen from. */
export const cardNationalities = (language: string) =>
  byName([...nationalityOptions(language), dominica]);

/** Spanish documents write these in another way than our list does. */
const otherNames: Readonly<Record<string, string>> = {
  HOLANDA: 'NL',
  SWAZILANDIA: 'SZ',
  'SERBIA-MONTENEGRO': 'RS',
  DOMINICA: 'DM',
};

/** The code of a country by its name in any of our languages; empty for none. */
export function countryNamed(name: string): string {
  const country = Countries.find(({ description }) =>
    Object.values(description).some((one) => StringUtils.isSameName(one, name)),
  );
  return country?.code ?? otherNames[name.trim().toUpperCase()] ?? '';
}
