// Draws the app's icon set: `npm run icons` after a change in icons.json or shapes/.
// Most shapes come from the ionicons package; our own are drawn on a grid of 24 with a line of 1.6.
import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const tools = dirname(fileURLToPath(import.meta.url));
const root = join(tools, '..');
const icons = JSON.parse(readFileSync(join(tools, 'icons.json'), 'utf8'));

function symbol(name, icon) {
  const { shape, own, colour, mirrored } = typeof icon === 'string' ? { shape: icon } : icon;
  const drawing = own
    ? `<g fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${readFileSync(join(tools, 'shapes', `${own}.svg`), 'utf8').trim()}</g>`
    : readFileSync(join(root, 'node_modules/ionicons/dist/svg', `${shape}-outline.svg`), 'utf8')
        .replace(/^.*?<svg[^>]*>/s, '')
        .replace('</svg>', '');
  const size = own ? 24 : 512;
  const turned = mirrored ? `<g transform="matrix(-1 0 0 1 ${size} 0)">${drawing}</g>` : drawing;
  const style = colour ? ` color="var(--${colour})"` : '';
  return `<symbol id="${name}" viewBox="0 0 ${size} ${size}"${style}>${turned}</symbol>`;
}

writeFileSync(
  join(root, 'src/assets/icons/set.svg'),
  `<svg xmlns="http://www.w3.org/2000/svg" fill="currentColor">\n${Object.entries(icons)
    .map(([name, icon]) => symbol(name, icon))
    .join('\n')}\n</svg>\n`,
);
writeFileSync(
  join(root, 'src/app/ui-kit/icon/icon-names.ts'),
  `// Made by tools/icons.mjs.\nexport const iconNames = [\n${Object.keys(icons)
    .map((name) => `  '${name}',`)
    .join('\n')}\n] as const;\n`,
);
