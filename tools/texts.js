import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

const all = JSON.parse(
  readFileSync(resolve(import.meta.dirname, '../src/assets/i18n/en.json'), 'utf8'),
);
const groups = Object.keys(all).join('|');
/** A whole key, or the beginning of one whose end comes from a value. Examples in comments don't count. */
const literal = new RegExp(
  `^\\s*\\*.*|(['"\`])(?<key>(?:${groups})\\.[\\w.%+-]*)(?<open>\\$\\{|\\1\\s*\\+)?`,
  'gm',
);

/** True for groups of texts too. */
const exists = (key) =>
  key.split('.').reduce((texts, part) => (part ? texts?.[part] : texts), all) !== undefined;

/** What a component calls the common beginning of its texts, for its template too. */
function beginningsFor(file, source) {
  const component = file.replace(/\.html$/, '.ts');
  const code =
    component === file || !existsSync(component) ? source : readFileSync(component, 'utf8');
  return [...code.matchAll(/(\w+) = '([\w.]+\.)'/g)].filter(([, , beginning]) => exists(beginning));
}

function* keysIn(file, source) {
  for (const { index, groups } of source.matchAll(literal)) {
    const { key, open } = groups;
    if (key) yield { index, key: open ? key.slice(0, key.lastIndexOf('.') + 1) : key };
  }
  for (const [, name, beginning] of beginningsFor(file, source)) {
    for (const { 1: end, index } of source.matchAll(new RegExp(`\\b${name} \\+ '([^']+)'`, 'g'))) {
      yield { index, key: beginning + end };
    }
  }
}

/** Finds keys of texts that no language has: travellers would read the key itself. */
export const texts = {
  meta: {
    type: 'problem',
    schema: [],
    messages: { unknown: 'There is no text "{{key}}" in src/assets/i18n.' },
  },
  create({ filename, physicalFilename, sourceCode, report }) {
    // An inline template is read with its component.
    if (filename !== physicalFilename) return {};
    return {
      Program() {
        for (const { index, key } of keysIn(filename, sourceCode.text)) {
          if (exists(key)) continue;
          report({ loc: sourceCode.getLocFromIndex(index), messageId: 'unknown', data: { key } });
        }
      },
    };
  },
};
