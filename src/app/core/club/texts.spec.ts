/*
 * Checks that an empty text counts as missing, so that the fallback decides.
 */
import { inLanguage } from './texts';

it('shows the Spanish words of the club only where that is better than nothing', () => {
  const texts = { es: 'Viaje', fr: '' };
  expect([inLanguage(texts, 'fr'), inLanguage(texts, 'fr', 'es')]).toEqual([undefined, 'Viaje']);
});
