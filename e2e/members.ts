import { customers } from '../sandbox/members/seeded-members.ts';
import type { World } from '../sandbox/world.ts';
import { usedBefore } from './phone.ts';

/** What the phone keeps of a member who signed in on an earlier day, with a token that has run out. */
export function signedIn(user: string, password: string): Record<string, string> {
  const expired = btoa(JSON.stringify({ exp: 1 }));
  return {
    ...usedBefore,
    AUTHDATA: JSON.stringify({ token: `e30.${expired}.x` }),
    LOGINDATA: JSON.stringify({ user, password }),
  };
}

/** Ana has these points, from one present. */
export function givePoints({ club, since }: World, points: number): void {
  const description = { es: '', ca: '', en: '', fr: '', it: '' };
  club.movements.length = 0;
  club.movements.push({ memberId: customers.ana, at: since, points, kind: 'OFFER', description });
}
