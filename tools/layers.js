import { dirname, relative, resolve } from 'node:path';

const app = resolve(import.meta.dirname, '../src/app');

/** Lowest first: code uses only what stands before it. Pages, in all other folders, use these alone. */
const ground = ['core', 'ui-kit', 'booking', 'payment', 'booking-view', 'club-view'];

function isClosed(from, to) {
  if (from === 'shell' || from === to) return false;
  if (!ground.includes(to)) return true;
  return ground.includes(from) && ground.indexOf(to) > ground.indexOf(from);
}

const folderOf = (file) => relative(app, file).split('/')[0];

/** Types may come from anywhere: they are gone at run time. */
const isOnlyTypes = ({ importKind, exportKind, specifiers }) =>
  importKind === 'type' ||
  exportKind === 'type' ||
  (specifiers?.length > 0 && specifiers.every((one) => one.importKind === 'type'));

/** Keeps the folders of the app in layers. */
export const layers = {
  meta: {
    type: 'problem',
    schema: [],
    messages: { closed: '{{from}} must not use {{to}}: move what both need to a lower folder.' },
  },
  create(context) {
    const from = folderOf(context.filename);
    const check = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string' || !source.startsWith('.') || isOnlyTypes(node)) return;
      const to = folderOf(resolve(dirname(context.filename), source));
      if (!to.startsWith('.') && isClosed(from, to)) {
        context.report({ node, messageId: 'closed', data: { from, to } });
      }
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
