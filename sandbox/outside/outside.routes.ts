/*
 * Serves the scripts that the app's page loads from outside, and the wallet pages. A script is a
 * function of this program turned into its source text and called with its words as JSON, so it
 * runs in the browser with nothing but that argument. Consent settings are read from the switches
 * at each request.
 */
import { Hono } from 'hono';
import { configuration } from '../configuration.ts';
import { texts } from '../languages.ts';
import type { Switches } from '../switches.ts';
import { playAnalytics } from './analytics.ts';
import { playConsentService } from './consent-service.ts';
import { walletPass } from './wallet-passes.ts';
import { playWebChat } from './web-chat.ts';

const consent = {
  vendor: configuration.analyticsVendor,
  question: texts(
    '¿Podemos medir cómo usas la app, para mejorarla?',
    'Podem mesurar com fas servir l’app, per millorar-la?',
    'May we measure how you use the app, to improve it?',
    'Pouvons-nous mesurer votre usage de l’appli, pour l’améliorer\u00a0?',
    'Possiamo misurare come usi l’app, per migliorarla?',
  ),
  agree: texts('Aceptar', 'Acceptar', 'Agree', 'Accepter', 'Accetta'),
  refuse: texts('Rechazar', 'Rebutjar', 'Refuse', 'Refuser', 'Rifiuta'),
};

/**
 * The chat element carries one of these tokens as an attribute, so the greetings are keyed by
 * token, not by language.
 */
const { es, ca, en, fr } = configuration.destygoWebchat;
const greetings = {
  [es]: '¡Hola! ¿En qué podemos ayudarte?',
  [ca]: 'Hola! En què et podem ajudar?',
  [en]: 'Hello! How can we help you?',
  [fr]: 'Bonjour\u00a0! Comment pouvons-nous vous aider\u00a0?',
};

/** Services of other companies that come into the app's page as scripts. */
export function outsideRoutes(switches: Switches): Hono {
  const routes = new Hono();
  // The words come from a function so that a switch changed between two requests shows in the next
  // script. The never parameter lets functions with different arguments pass the type check.
  const script = (path: string, play: (texts: never) => void, words: () => object) =>
    routes.get(path, (context) => {
      context.header('Content-Type', 'text/javascript; charset=utf-8');
      return context.body(`(${play})(${JSON.stringify(words())})`);
    });
  script('/consent.js', playConsentService, () => ({
    ...consent,
    answer: switches.consentAnswer,
    isLate: switches.isLeastKind,
  }));
  script('/web-chat.js', playWebChat, () => greetings);
  script('/analytics.js', playAnalytics, () => ({}));
  // Must stand before the :voucher route, which matches this path too: Hono tries handlers in the
  // order they were added.
  routes.get('/wallet/es-ES/corvenna-club', async (context) =>
    context.html(await walletPass('card', context.req.query())),
  );
  routes.get('/wallet/es-ES/:voucher', async (context) =>
    context.html(await walletPass('voucher', context.req.query())),
  );
  // What it hears stands among the recorded requests.
  routes.post('/analytics', (context) => context.body(null, 204));
  return routes;
}
