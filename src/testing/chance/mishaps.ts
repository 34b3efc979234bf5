/** What happens to one request, the first of a step being number 0. */
export interface Mishap {
  readonly at: number;
  /**
   * Follows the keys below, and stepsOf draws from the same keys, so a new entry is played at
   * once. Only names that begin with "other" are given a `by`.
   */
  readonly what: keyof typeof mishaps;
  /** What somebody else does. */
  readonly by?: string;
}

/** Who suffers it. */
interface Sufferer {
  endApp(): void;
  letOther(by: string): void;
}

/**
 * Decides whether the company gets the request, by calling carryOut or not, and separately what
 * the app gets to hear.
 */
type Course = (
  carryOut: () => Promise<Response>,
  request: Request,
  sufferer: Sufferer,
  by: string,
) => Promise<Response>;

const lost = () => Promise.reject(new TypeError('Failed to fetch'));
/**
 * Stays pending for good, so whoever waits for the answer must give up by themselves.
 */
const never = () => new Promise<never>(() => undefined);

/** "After" the company has done its part, all the same. */
export const mishaps = {
  'lost before': lost,
  'lost after': (carryOut) => carryOut().then(lost),
  'fails before': async () => Response.json({ code: 500 }, { status: 500 }),
  'fails after': async (carryOut) => {
    await carryOut();
    return new Response('Gateway timeout', { status: 504 });
  },
  refused: async (_carryOut, request) => refusalOf(request),
  'empty after': async (carryOut) => {
    await carryOut();
    return new Response('');
  },
  "hotel's page": async () => new Response('<!doctype html><title>Sign in</title>'),
  'slow after': async (carryOut) => {
    const answer = await carryOut();
    // Runs on the faked clock of the play, so it costs no real time.
    await new Promise((done) => setTimeout(done, 25_000));
    return answer;
  },
  silent: never,
  'app ends before': async (_carryOut, _request, sufferer) => {
    sufferer.endApp();
    // An app that has ended gets neither an answer nor an error.
    return never();
  },
  'app ends after': async (carryOut, _request, sufferer) => {
    await carryOut();
    sufferer.endApp();
    return never();
  },
  'other before': async (carryOut, _request, sufferer, by) => {
    sufferer.letOther(by);
    return carryOut();
  },
  'other after': async (carryOut, _request, sufferer, by) => {
    const answer = await carryOut();
    sufferer.letOther(by);
    return answer;
  },
} satisfies Record<string, Course>;

/**
 * Widens the entry to Course, so that it can be called with all four arguments, however few it
 * declares.
 */
export const courseOf = (what: Mishap['what']): Course => mishaps[what];

/** Each call says no in its own way. */
async function refusalOf(request: Request): Promise<Response> {
  // The first two refusals come with status 200 and say no only in the body; the others are a
  // plain 409. The body can be read here because a refused request is never carried out.
  const { pathname } = new URL(request.url);
  if (pathname.endsWith('/crearReserva')) {
    const { crearReserva } = (await request.json()) as { crearReserva: { localizador?: string } };
    const { localizador = '' } = crearReserva;
    return Response.json({ localizador, existeError: true, descripcionError: 'No quedan plazas' });
  }
  if (pathname.includes('/checkin/')) return Response.json({ estado: 'KO' });
  return Response.json({ code: '409', message: 'No es posible' }, { status: 409 });
}
