import { globSync, readFileSync } from 'node:fs';
import compatibility, { type Identifier } from '@mdn/browser-compat-data' with { type: 'json' };
import { expect, test } from '@playwright/test';
import postcss, { type Declaration } from 'postcss';

const targets = readFileSync('.browserslistrc', 'utf8');
const versionOf = (browser: string) =>
  Number(new RegExp(`^${browser} (.*)`, 'm').exec(targets)![1]);
/** By the names that the compatibility data has for their browsers. */
const oldest = { safari_ios: versionOf('iOS'), webview_android: versionOf('Chrome') } as const;

/** Without them a page is a little slower, its lines are less even, or a button looks the same when pressed. */
const dispensable = [
  ...['content-visibility', 'contain-intrinsic-block-size'],
  ...['text-wrap', 'scrollbar-width', 'color-mix()'],
];
/** An iPhone with iOS 16 knows them, and forgets what stands in some containers: see `large-type.ts`. */
const faulty = ['container', 'container-type'];

/** Whether one of the oldest phones lacks what later versions of its browser have. */
function isMissing(thing: Identifier | undefined): boolean {
  const support = thing?.__compat?.support;
  return Object.entries(oldest).some(([browser, version]) => {
    const own = [support?.[browser as keyof typeof oldest]].flat();
    return own.every((one) => one?.version_added && parseFloat(one.version_added) > version);
  });
}

const scripts = globSync('dist/browser/*.js').map((file) => readFileSync(file, 'utf8'));
const styles = [
  ...globSync('dist/browser/*.css').map((file) => readFileSync(file, 'utf8')),
  ...scripts.flatMap((script) =>
    [...script.matchAll(/styles:\[`([^`]*)`/g)].map(([, style]) => style),
  ),
];

function missingIn({ prop, value }: Declaration): string[] {
  const { properties, types } = compatibility.css;
  const property = properties[prop];
  if (isMissing(property) || faulty.includes(prop)) return [prop];
  const words = [...value.matchAll(/(?<![\w-])[a-z][\w-]*/g)].map(([word]) => word);
  const units = [...value.matchAll(/\d([a-z]+)/g)].map(([, unit]) => unit);
  return [
    ...words.filter((word) => isMissing(property?.[word])).map((word) => `${prop}: ${word}`),
    ...words
      .filter((word) => isMissing(types[word] ?? types['color'][word]))
      .map((word) => `${word}()`),
    ...units.filter((unit) => isMissing(types['length'][unit])).map((unit) => `1${unit}`),
  ];
}

// The build makes syntax older, and gives styles their older names. What a browser lacks it can't replace.
test.describe('the oldest phones have', () => {
  test('all functions that are called by their names', () => {
    const owners = { ...compatibility.api, ...compatibility.javascript.builtins };
    const missing = scripts.flatMap((script) => [
      ...[...script.matchAll(/\b([A-Z]\w+)\.(\w+)(?=\()/g)]
        .filter(([, owner, name]) => {
          const members = owners[owner] as Identifier | undefined;
          return isMissing(members?.[`${name}_static`] ?? members?.[name]);
        })
        .map(([call]) => call),
      // Looking behind in texts.
      ...(script.match(/\(\?<[=!].*?\)/g) ?? []),
    ]);
    expect(missing).toEqual([]);
  });

  test('all styles that matter', () => {
    const { selectors, 'at-rules': rules } = compatibility.css;
    const missing = new Set<string>();
    for (const style of styles) {
      const sheet = postcss.parse(style);
      sheet.walkDecls((one) => missingIn(one).forEach((name) => missing.add(name)));
      sheet.walkAtRules(({ name }) => {
        if (isMissing(rules[name])) missing.add(`@${name}`);
      });
      sheet.walkRules(({ selector }) => {
        for (const [part, name] of selector.matchAll(/::?([\w-]+)/g)) {
          if (isMissing(selectors[name])) missing.add(part);
        }
      });
    }
    expect([...missing].filter((name) => !dispensable.includes(name))).toEqual([]);
  });
});
