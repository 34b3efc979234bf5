import type { MiddlewareHandler } from 'hono';
import type { ConsultReservation } from '../src/app/booking/bookings/consult-reservation.ts';
import type { World } from './world.ts';

type Row = Readonly<Record<string, unknown>>;

/** One answer of the company in another form: its body, its status, or both. */
interface Form {
  readonly body?: (answer: Row) => unknown;
  readonly status?: (answer: Row) => number | undefined;
}

/**
 * What the company has left open, by the path of the answer. Each of these is a question to the company. Until it
 * is answered the app has to take what the sandbox says by itself and this, which is harder to take.
 */
const forms: Readonly<Record<string, Form>> = {
  /** Which status has the refusal of a password? */
  loginclub: { status: ({ attempts }) => (attempts ? 500 : undefined) },
  /** And that of a one-time code? */
  'verify-code': { status: ({ result }) => (result === 'KO' ? 400 : undefined) },
  /** Is a refused payment an answer of the hub, or an error? */
  'paymenthub/v3/transactionresult': { status: ({ errorCode }) => (errorCode ? 500 : undefined) },
  /** Do amounts come as numbers or as texts? And what tells a day of the way out: false, 0, null? */
  planificacion: {
    body: (days) =>
      deeply(days, (name, value) =>
        name === 'vuelta' ? (value ? 1 : null) : amountAsText(name, value),
      ),
  },
  consultarReservas: { body: storedBooking },
  'reserva/documento': { body: storedBooking },
  /** Are extras listed by unit or by class, and is `importe` for one of them or for all? */
  desgloseImporte: {
    body: (breakdown) =>
      deeply(breakdown, (name, value) =>
        name === 'serviciosAdicionales' ? byClass(value as readonly Extra[]) : value,
      ),
  },
  /** For which bookings is there no `idaRoute`? Are flags that aren't set told at all? */
  'checkin/status': {
    body: (status) =>
      deeply({ ...status, idaRoute: null }, (_name, value) =>
        value === false ? undefined : value,
      ),
  },
  /** Do the last digits of a bank card come as a number? */
  'quayline/cards': { body: (cards) => deeply(cards, digitsAsNumber) },
  'quayline/card': { body: (card) => deeply(card, digitsAsNumber) },
  'quaylinepayment/payments': { body: (methods) => deeply(methods, digitsAsNumber) },
};

export function leastKindAnswers(world: World): MiddlewareHandler {
  return async (context, next) => {
    await next();
    if (!world.switches.isLeastKind) return;
    const form = Object.entries(forms).find(([path]) =>
      `${context.req.path}/`.startsWith(`/api/${path}/`),
    )?.[1];
    const { headers, ok, status } = context.res;
    if (!form || !headers.get('Content-Type')?.includes('json')) return;
    const answer = (await context.res.json()) as Row;
    context.res = Response.json((ok && form.body?.(answer)) || answer, {
      status: form.status?.(answer) ?? status,
    });
  };
}

/** The answer with another value for some of its fields, at any depth. */
const deeply = (answer: unknown, change: (name: string, value: unknown) => unknown): unknown =>
  JSON.parse(JSON.stringify(answer), change);

/** Of a way back that there is none, are counts and lists empty texts, too? */
function storedBooking(answer: Row): unknown {
  const { vuelta, ...booking } = answer as unknown as ConsultReservation;
  const emptied = (_name: string, value: unknown) =>
    value === 0 || (Array.isArray(value) && !value.length) ? '' : value;
  const isThere = vuelta.pasajeVta.rutaVta.destinoVta !== '';
  return deeply({ ...booking, vuelta: isThere ? vuelta : deeply(vuelta, emptied) }, amountAsText);
}

const amountAsText = (name: string, value: unknown) =>
  typeof value === 'number' && /^(cpe|importe|tarifa)/i.test(name) ? value.toFixed(2) : value;

const digitsAsNumber = (name: string, value: unknown) =>
  name === 'cardNumber' && /^\d+$/.test(String(value)) ? Number(value) : value;

interface Extra {
  readonly clase: string;
  readonly cantidad: number;
}

/** With the price of one. */
const byClass = (units: readonly Extra[]): readonly Extra[] =>
  [...new Set(units.map(({ clase }) => clase))].map((clase) => {
    const same = units.filter((unit) => unit.clase === clase);
    return { ...same[0], cantidad: same.length };
  });
