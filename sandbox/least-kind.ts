import type { MiddlewareHandler } from 'hono';
import type { ConsultReservation } from '../src/app/booking/bookings/consult-reservation.ts';
import type { World } from './world.ts';

type Row = Readonly<Record<string, unknown>>;

/** One answer of the company in another form: its body, its status, or both. */
interface Form {
  readonly body?: (answer: Row) => unknown;
  readonly status?: (answer: Row) => number | undefined;
}

const refusedAsFailure = ({ message }: Row) => (message ? 500 : undefined);

/**
 * What the company has left open, by the path of the answer: the questions stand beside the app's records. Until they
 * are answered, the app has to take both what the sandbox says by itself and this, which is harder.
 */
const forms: Readonly<Record<string, Form>> = {
  loginclub: { status: ({ attempts }) => (attempts ? 500 : undefined) },
  'verify-code': { status: ({ result }) => (result === 'KO' ? 400 : undefined) },
  'loyalty/user/member/exchanges/change': { status: refusedAsFailure },
  'loyalty/nsg/members/transfer/loyalty-units': { status: refusedAsFailure },
  'paymenthub/v3/transactionresult': { status: ({ errorCode }) => (errorCode ? 500 : undefined) },
  planificacion: {
    body: (days) =>
      deeply(days, (name, value) =>
        name === 'vuelta' ? (value ? 1 : null) : amountAsText(name, value),
      ),
  },
  consultarReservas: { body: storedBooking },
  'reserva/documento': { body: storedBooking },
  desgloseImporte: {
    body: (breakdown) =>
      deeply(breakdown, (name, value) =>
        name === 'serviciosAdicionales' ? byClass(value as readonly Extra[]) : value,
      ),
  },
  'checkin/status': {
    body: (status) =>
      deeply({ ...status, idaRoute: null }, (_name, value) =>
        value === false ? undefined : value,
      ),
  },
  'quayline/cards': { body: (cards) => deeply(cards, digitsAsNumber) },
  'quayline/card': { body: (card) => deeply(card, digitsAsNumber) },
  'quaylinepayment/payments': { body: (methods) => deeply(methods, digitsAsNumber) },
  'quaylinepayment/error-payment-data': {
    body: (trips) => deeply(trips, (name, value) => (name === 'amount' ? String(value) : value)),
  },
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

/** A way back that there is none has empty texts also for its counts and lists. */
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
