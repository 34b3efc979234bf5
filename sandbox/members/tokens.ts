import type { Context } from 'hono';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { memberById, type Member } from './members.ts';

/** Who a token was given to: the app itself, or a member by their number. */
type TokenHolder = 'app' | number;

export interface IssuedToken {
  /** What the request log calls it: the holder and a running number. */
  readonly name: string;
  readonly holder: TokenHolder;
  /** In seconds since 1970. */
  readonly exp: number;
}

export function issueToken(world: World, holder: TokenHolder): string {
  const exp = Math.floor(world.now().getTime() / 1000) + world.switches.tokenSeconds;
  const signature = crypto
    .getRandomValues(new Uint8Array(16))
    .reduce((text, byte) => text + byte.toString(16), '');
  const token = [
    { alg: 'HS256', typ: 'JWT' },
    { sub: String(holder), exp },
  ]
    .map((part) => btoa(JSON.stringify(part)).replaceAll('=', ''))
    .concat(signature)
    .join('.');
  const earlier = [...world.tokens.values()].filter((one) => one.holder === holder).length;
  world.tokens.set(token, { name: `${holder}-${earlier + 1}`, holder, exp });
  return token;
}

function bearerOf(world: World, context: Context): IssuedToken | undefined {
  const bearer = context.req.header('authorization')?.replace(/^Bearer /, '');
  return world.tokens.get(bearer ?? '');
}

/** Refuses a request that doesn't carry a valid token. */
export function tokenHolder(world: World, context: Context): TokenHolder {
  const issued = bearerOf(world, context);
  if (!issued || issued.exp * 1000 < world.now().getTime()) {
    throw refusal('401', 'The token is missing or has expired');
  }
  return issued.holder;
}

/** Whoever is signed in, on calls that visitors make too. */
export function signedInMember(world: World, context: Context): number | null {
  const holder = bearerOf(world, context)?.holder;
  return typeof holder === 'number' ? holder : null;
}

/**
 * The member who asks. Requests also name the member and a token in their query or body: these must
 * be the member's own, but the token there may be an old one, since the app keeps the one it got first.
 */
export function askingMember(
  world: World,
  context: Context,
  named: { customerId?: unknown; token?: unknown } = {},
): Member {
  const holder = tokenHolder(world, context);
  const member = holder === 'app' ? undefined : memberById(world, holder);
  if (!member) throw refusal('401', "The token is not a member's");
  const ofAnother =
    (named.customerId !== undefined && Number(named.customerId) !== holder) ||
    (named.token !== undefined && world.tokens.get(String(named.token))?.holder !== holder);
  if (ofAnother) throw refusal('403', "This is another member's");
  return member;
}
