/*
 * Compares the keys and placeholders of each language's texts with those of the English file, so a
 * text that one language lacks or has too many fails under its code.
 */
import english from '../../../assets/i18n/en.json';
import { languages } from './languages';

/** The keys of all texts, each with the values that it takes in. */
function shapeOf(texts: unknown, path = ''): string[] {
  // Sorted, because a translation may name the same values in another order.
  if (typeof texts === 'string')
    return [path + [...texts.matchAll(/\{\{.*?\}\}/g)].sort().join('')];
  return Object.entries(texts as object).flatMap(([key, value]) =>
    shapeOf(value, `${path}.${key}`),
  );
}

describe('the texts', () => {
  test.each(languages.map(({ code }) => code))('of "%s" are those of English', async (code) => {
    const file = (await import(`../../../assets/i18n/${code}.json`)) as { default: unknown };
    expect(shapeOf(file.default)).toEqual(shapeOf(english));
  });
});
