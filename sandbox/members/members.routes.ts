/*
 * Handles the life of a membership over HTTP: service login, member sign-in, profile, password
 * recovery, joining and leaving. The service login issues a token for the app, and a member's
 * sign-in issues one for their number; profile and leaving then find the member from number and
 * token through askingMember. Members, movements and saved data all live in the shared world, so a
 * sign-up shows in the next profile.
 */
import { Hono } from 'hono';
import { dayFirst } from '../calendar.ts';
import { balanceOf, levelOf } from '../club/points.ts';
import { changeSavedData, favouriteRoute } from '../club/saved-data.ts';
import { welcomeGift } from '../club/seeded-movements.ts';
import { configuration } from '../configuration.ts';
import { findRoute } from '../fleet/catalogue.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import type { ClubRecord } from './club-record.ts';
import { join, leave, memberByDocument, recoverPassword, signIn, type SignUp } from './members.ts';
import { municipalities } from './municipalities.ts';
import { askingMember, issueToken, tokenHolder } from './tokens.ts';

/** Signing in, joining the club and leaving it. */
export function memberRoutes(world: World): Hono {
  const routes = new Hono();

  routes.post('/auth/login', async (context) => {
    const { username, password } = await context.req.json<{ username: string; password: string }>();
    const { apiUsername, apiPassword } = configuration;
    // One answer for both mismatches, so the caller can't tell whether the name or the password
    // was wrong.
    if (username !== apiUsername || password !== apiPassword) {
      throw refusal('401', 'Unknown service account');
    }
    return context.json({ jwtRefreshToken: issueToken(world, 'app') });
  });

  routes.post('/loginclub', async (context) => {
    // The result isn't used. It runs before signIn, so if it throws, no password attempt is
    // counted.
    tokenHolder(world, context);
    const { data1, data2 } = await context.req.json<{ data1: string; data2: string }>();
    // Document and password arrive in Base64. A refused password throws inside signIn, so no
    // member token is issued below.
    const { record } = signIn(world, atob(data1), atob(data2));
    return context.json({
      customerId: String(record.memberId),
      imgProfileB64: record.profileImg,
      token: issueToken(world, record.memberId),
      insiderId: `corvenna-${record.memberId}`,
    });
  });

  routes.get('/club/datos', (context) => {
    const { customerId, token } = context.req.query();
    return context.json(
      profileOf(world, askingMember(world, context, { customerId, token }).record),
    );
  });

  routes.get('/olvidopassword', (context) => {
    const known = recoverPassword(world, context.req.query('documento') ?? '');
    // An unknown document also gets status 200; only the text tells the two apart.
    return context.json(known ? 'OK' : 'NOT_FOUND');
  });

  routes.get('/login-config', (context) =>
    context.json({
      enabledBiometricLoginIos: world.switches.biometricsOnIos,
      enabledBiometricLoginAndroid: world.switches.biometricsOnAndroid,
    }),
  );

  routes.post('/altaclub', async (context) => {
    const signUp = await context.req.json<SignUp>();
    const answer = join(world, signUp);
    // Only after 'OK': when the document is already taken, welcome would find the existing member
    // by it and give them the gift.
    if (answer === 'OK') welcome(world, signUp);
    return context.text(answer);
  });

  routes.post('/bajaclub', async (context) => {
    const { memberId, token } = await context.req.json<{ memberId: string; token: string }>();
    leave(world, askingMember(world, context, { customerId: memberId, token }));
    return context.text('OK');
  });

  routes.get('/municipios', (context) => context.json(municipalities));

  return routes;
}

/** What the club's page promises to whoever joins, and the route that they have chosen there. */
function welcome(world: World, { numDoc, origen, destino }: SignUp): void {
  // The assertion holds because join has just added this member. The look-up ignores the case of
  // the document, as join stores it in capitals.
  const { memberId } = memberByDocument(world, numDoc)!.record;
  world.club.movements.push(welcomeGift(memberId, world.now()));
  const route = findRoute(origen, destino);
  // The gift is already booked by now, so a member without a favourite route still gets it.
  if (!route) return;
  // Saves the ports of the route found, not the search codes that the sign-up carries.
  const data = { port_from: route.puertoOrigen, port_to: route.puertoDestino };
  changeSavedData(world, memberId, [{ data, form_sd: 'FavoriteJourney', method: 'POST' }]);
}

/** The member as the booking side knows them. */
function profileOf(world: World, record: ClubRecord) {
  const route = favouriteRoute(world, record.memberId);
  // Translates the club's values for booking: gender '1' becomes 'H', '2' becomes 'M' and the rest
  // 'O', the reverse of what join does with 'H' and 'M'. The date 9999-01-01, which stands for no
  // expiry, goes out empty, and '+34' loses its plus. Points and level are worked out on each
  // call, since the record doesn't hold them.
  return {
    nombre: record.firstname,
    apellido1: record.surname1,
    apellido2: record.surname2,
    tipoDoc: record.doctype,
    numDoc: record.docId,
    sexo: { 1: 'H', 2: 'M' }[record.gender] ?? 'O',
    fechaNacimiento: dayFirst(record.birthdate),
    fechaCaducidadDocumento:
      record.docexpiredate === '9999-01-01' ? '' : dayFirst(record.docexpiredate),
    email: record.emailVld,
    residencia: record.resident,
    municipioResidencia: record.residence_municipality,
    nacionalidad: record.nationality1,
    telefono: record.phoneVld,
    prefijoTelefono: record.phone_country_code.replace('+', ''),
    puntos: balanceOf(world, record.memberId).available,
    rutaFavorita: { puertos: route, nodos: route },
    legal: record.legal === 'true',
    familiaNumerosa: record.large_family === 'true',
    paisResidencia: record.resident === '7' ? record.nationality1.slice(0, 2) : 'ES',
    levelClub: String(levelOf(world, record.memberId).level.id),
  };
}
