import { Hono } from 'hono';
import { StringUtils } from '../../src/app/core/utilities/string-utils.ts';
import { languageOf, texts } from '../languages.ts';
import { drawingAt } from './drawings/drawings.ts';

const about = texts(
  'Aquí se abre la web de Corvenna. En el sandbox, cada página enseña solo su dirección.',
  'Aquí s’obre el web de Corvenna. Al sandbox, cada pàgina només ensenya la seva adreça.',
  'This is where Corvenna’s web site opens. In the sandbox, each page only shows its address.',
  'C’est ici que s’ouvre le site de Corvenna. Dans le sandbox, chaque page n’affiche que son adresse.',
  'Qui si apre il sito di Corvenna. Nel sandbox ogni pagina mostra solo il suo indirizzo.',
);

/** The company's web site: its pictures, and a plain page wherever the app links to. */
export function siteRoutes(): Hono {
  const routes = new Hono();
  routes.get('/documents/*', (context) => {
    const drawing = drawingAt(context.req.path.split('/documents/')[1]);
    if (!drawing) return context.notFound();
    context.header('Cache-Control', 'max-age=3600');
    return context.body(drawing, 200, { 'Content-Type': 'image/svg+xml' });
  });
  routes.get('/*', (context) => {
    const [, , language, ...page] = context.req.path.split('/');
    const title = (page.at(-1) ?? 'corvenna').replaceAll('-', ' ');
    return context.html(sitePage(languageOf(language), title, context.req.url));
  });
  return routes;
}

function sitePage(language: keyof typeof about, title: string, address: string): string {
  return `<!doctype html>
<html lang="${language}">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${StringUtils.toMarkup(title)} · Corvenna</title>
  <style>
    body { margin: 0; font: 16px/1.5 Figtree, system-ui, sans-serif; color: #16232b; background: #f4f7f8 }
    header { padding: 20px; color: #fff; background: #008193; font-weight: 800; letter-spacing: .08em }
    img { display: block; width: 100%; height: 200px; object-fit: cover }
    main { max-width: 640px; margin: auto; padding: 20px }
    h1::first-letter { text-transform: uppercase }
    code { overflow-wrap: anywhere; color: #566670 }
  </style>
  <header>CORVENNA</header>
  <img src="/site/documents/scenes/sea.svg" alt="">
  <main>
    <h1>${StringUtils.toMarkup(title)}</h1>
    <p>${about[language]}</p>
    <code>${StringUtils.toMarkup(address)}</code>
  </main>
</html>`;
}
