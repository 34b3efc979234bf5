import ca from '../../../assets/i18n/ca.json';
import en from '../../../assets/i18n/en.json';
import es from '../../../assets/i18n/es.json';
import fr from '../../../assets/i18n/fr.json';
import it from '../../../assets/i18n/it.json';

/** The keys of all texts, each with the values that it takes in. */
function shapeOf(texts: unknown, path = ''): string[] {
  if (typeof texts === 'string')
    return [path + [...texts.matchAll(/\{\{.*?\}\}/g)].sort().join('')];
  return Object.entries(texts as object).flatMap(([key, value]) =>
    shapeOf(value, `${path}.${key}`),
  );
}

describe('the texts', () => {
  test.each(Object.entries({ ca, es, fr, it }))(
    'of %s are those of English',
    (_language, texts) => {
      expect(shapeOf(texts)).toEqual(shapeOf(en));
    },
  );
});
