import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { clubRecord, type ClubRecord } from './club-record.ts';
import { customers, seededMembers } from './seeded-members.ts';

export interface Member {
  readonly password: string;
  /** One record feeds the sign-in, the profile and the club. */
  readonly record: ClubRecord;
}

export interface Members {
  readonly list: Member[];
  /** Nobody gets the number of a member who has left. */
  nextId: number;
  /** Refused passwords since the last good one, by document. */
  readonly failedAttempts: Map<string, number>;
  /** What one-time codes were asked for, and by whom: a code is good for nothing else. */
  readonly codesSent: Set<string>;
}

const MAX_ATTEMPTS = 5;

export function createMembers(now: Date): Members {
  return {
    list: seededMembers(now),
    nextId: Math.max(...Object.values(customers)) + 1,
    failedAttempts: new Map(),
    codesSent: new Set(),
  };
}

export function memberByDocument(world: World, document: string): Member | undefined {
  return world.members.list.find(({ record }) => record.docId === document.toUpperCase());
}

export function memberById(world: World, customerId: number | string): Member | undefined {
  return world.members.list.find(({ record }) => record.memberId === Number(customerId));
}

/** An unknown document counts its attempts too, so that nobody learns who is a member. */
export function signIn(world: World, document: string, password: string): Member {
  const { failedAttempts } = world.members;
  const key = document.toUpperCase();
  const failed = failedAttempts.get(key) ?? 0;
  const member = memberByDocument(world, key);
  if (member?.password === password && failed < MAX_ATTEMPTS) {
    failedAttempts.delete(key);
    return member;
  }
  const attempts = Math.min(failed + 1, MAX_ATTEMPTS);
  failedAttempts.set(key, attempts);
  throw new Refusal(403, { attempts, maxAttempts: MAX_ATTEMPTS });
}

/** Sends the member an e-mail, which also opens a locked account. False for an unknown document. */
export function recoverPassword(world: World, document: string): boolean {
  if (!memberByDocument(world, document)) return false;
  return world.members.failedAttempts.delete(document.toUpperCase()) || true;
}

export interface SignUp {
  readonly nombre: string;
  readonly apellido1: string;
  readonly apellido2: string;
  readonly tipoDoc: string;
  readonly numDoc: string;
  /** "H" man, "M" woman. */
  readonly sexo: string;
  readonly fechaExpiracion: string;
  readonly fechaNacimiento: string;
  readonly coms: boolean;
  readonly email: string;
  readonly password: string;
  readonly municipioResidencia: string;
  readonly nacionalidad: string;
  readonly telefono: string;
  readonly prefijoTelefono: string;
  readonly residencia: number;
  /** The ends of the favourite route, by the codes of searches; empty for none. */
  readonly origen: string;
  readonly destino: string;
}

/** "OK", or why the club doesn't take the new member. */
export function join(world: World, signUp: SignUp): string {
  const { list } = world.members;
  const document = signUp.numDoc.toUpperCase();
  if (list.some(({ record }) => record.phoneVld === signUp.telefono)) return 'PHONE_EXIST';
  if (memberByDocument(world, document)) return 'Ya existe un socio con este documento';

  list.push({
    password: signUp.password,
    record: clubRecord({
      memberId: world.members.nextId++,
      creation_time: world.now().toISOString(),
      firstname: signUp.nombre,
      surname1: signUp.apellido1,
      surname2: signUp.apellido2,
      doctype: signUp.tipoDoc || 'D',
      docId: document,
      docexpiredate: signUp.fechaExpiracion || '9999-01-01',
      gender: { H: '1', M: '2' }[signUp.sexo] ?? '0',
      birthdate: signUp.fechaNacimiento,
      emailVld: signUp.email,
      phoneVld: signUp.telefono,
      phone_country_code: `+${signUp.prefijoTelefono}`,
      nationality1: signUp.nacionalidad,
      resident: String(signUp.residencia),
      residence_municipality: signUp.municipioResidencia,
      coms_whatsapp: signUp.coms ? 'true' : 'false',
    }),
  });
  return 'OK';
}

export function leave(world: World, member: Member): void {
  const { list } = world.members;
  list.splice(list.indexOf(member), 1);
}
