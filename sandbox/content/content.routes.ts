import { Hono } from 'hono';
import { configuration } from '../configuration.ts';
import { languageOf } from '../languages.ts';
import { refusal } from '../refusal.ts';
import type { Asking } from './asking.ts';
import {
  clubAdvantages,
  clubBanner,
  clubRegistration,
  earningPoints,
  inviteFriends,
  usingPoints,
} from './club-pages.ts';
import { hero, homeSlides, practicalInformation } from './home.ts';
import { mealDescriptions } from './meals.ts';
import { portMaps, portPages } from './port-pages.ts';
import { shipMap, shipSheets } from './ship-sheets.ts';

const { liferay, liferayBasicAuth } = configuration;

const contents: Readonly<Record<string, (asking: Asking) => unknown>> = {
  [liferay.contenidoHero]: hero,
  [liferay.images]: homeSlides,
  [liferay.practicalInformationContent]: practicalInformation,
  [liferay.clubAdvantatges]: clubAdvantages,
  [liferay.myClubBanner]: clubBanner,
  [liferay.registerClubContent]: clubRegistration,
  [liferay.clubInviteFriends]: inviteFriends,
  [liferay.points.niveles]: earningPoints,
  [liferay.points.retos]: usingPoints,
  [liferay.foodExtrasDescriptions]: mealDescriptions,
  [liferay.ships]: shipMap,
  [liferay.portsMaps]: portMaps,
  ...shipSheets,
  ...portPages,
};

/** The content-management service: whoever has the credential gets texts in their language. */
export function contentRoutes(): Hono {
  const routes = new Hono();
  routes.get('/structured-contents/*', (context) => {
    if (context.req.header('authorization') !== `Basic ${liferayBasicAuth}`) {
      throw refusal('401', 'The credential is missing or wrong');
    }
    const path = context.req.path.slice(context.req.path.indexOf('structured-contents/'));
    const content = contents[path]?.({
      language: languageOf(context.req.header('accept-language')),
      url: context.req.url,
    });
    if (content === undefined) throw refusal('404', `There is no content at ${path}`);
    return typeof content === 'string' ? context.html(content) : context.json(content);
  });
  return routes;
}
