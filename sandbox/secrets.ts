import type { World } from './world.ts';

/**
 * A value as the log may hold it: no password, and in place of a token whose it is and which one,
 * "100001-2" for the second of member 100001. So a test still sees that a renewed token was used.
 */
export function withoutSecret(world: World, key: string, value: unknown): unknown {
  if (typeof value !== 'string' || !value) return value;
  if (/password|^data2$/i.test(key)) return '(hidden)';
  if (!/token|authorization/i.test(key)) return value;
  const [scheme, token] = value.includes(' ') ? value.split(' ') : ['', value];
  return `${scheme} ${world.tokens.get(token)?.name ?? '(hidden)'}`.trim();
}
