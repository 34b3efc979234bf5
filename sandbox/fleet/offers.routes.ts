import { Hono, type Context } from 'hono';
import { MissingCmsCodeText } from '../../src/app/booking/codes/booking-codes.ts';
import type { AdditionalServicesRequest } from '../../src/app/booking/extras/additional-services-request.ts';
import type { PromoValidationRequest } from '../../src/app/booking/planning/promo-validation-request.ts';
import { dayFrom } from '../calendar.ts';
import { worthOfVoucher } from '../club/coupons.ts';
import { languageOf } from '../languages.ts';
import type { World } from '../world.ts';
import { extraLine, extrasOn } from './extras-offer.ts';
import { makeNames, modelsOf } from './makes.ts';
import { accommodationProducts } from './products.ts';
import { findPromotion } from './promotions.ts';
import { ships } from './ships.ts';
import { findCrossing } from './timetable.ts';

/** What goes with a crossing: extras, promotion codes, and what is known of places and cars. */
export function offerRoutes(world: World): Hono {
  const routes = new Hono();

  const extrasOfLeg = async (context: Context) => {
    const leg = await context.req.json<AdditionalServicesRequest>();
    const { puertoOrigen, puertoDestino, fechaSalida, horaSalida, acomodacion } = leg;
    const day = dayFrom(fechaSalida);
    const crossing = findCrossing(puertoOrigen, puertoDestino, day, horaSalida);
    const language = languageOf(context.req.query('idioma'));
    const extras = crossing ? extrasOn(crossing, acomodacion) : [];
    return context.json(extras.map((extra) => extraLine(extra, leg, language)));
  };
  // One old page writes the path in lower case.
  routes.post('/serviciosAdicionales', extrasOfLeg);
  routes.post('/serviciosadicionales', extrasOfLeg);

  routes.get('/serviciosAdicionales/show-insurance', (context) => context.json(true));

  routes.get('/serviciosAdicionales/gnl-config', (context) => {
    const explained = 'https://www.corvenna.example/gnl';
    return context.json({
      buquesGNL: ships.filter((ship) => ship.naturalGas).map((ship) => ship.code),
      cantidadesGNL: [1, 5, 10],
      showFixedOptions: true,
      showFreeOption: true,
      gnlLinkES: explained,
      gnlLinkEN: explained,
      gnlLinkCA: explained,
      gnlLinkFR: explained,
      gnlLinkIT: explained,
    });
  });

  routes.get('/promocion/:code/:destination/:origin', (context) =>
    context.text(findPromotion(context.req.param('code'))?.key ?? MissingCmsCodeText),
  );

  routes.post('/promotion/validate', async (context) => {
    const { tarFidelizacion } = await context.req.json<PromoValidationRequest>();
    const promotion = findPromotion(tarFidelizacion);
    const holds = promotion
      ? promotion.state !== 'expired'
      : worthOfVoucher(world, tarFidelizacion) > 0;
    return context.text(holds ? '1' : '0');
  });

  routes.get('/promotion/conditions/:code', (context) =>
    context.text(findPromotion(context.req.param('code'))?.conditions ?? ''),
  );

  routes.get('/marcasvehiculo', (context) => context.json({ marcas: makeNames }));
  routes.get('/modelos/:make', (context) => context.json(modelsOf(context.req.param('make'))));

  routes.get('/funnel/acomodaciones', (context) =>
    context.json(accommodationProducts(languageOf(context.req.query('langId')))),
  );

  return routes;
}
