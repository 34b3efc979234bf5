/*
 * Writes an update into the member's record in place, so whoever holds that record sees the
 * change. The phone number is checked before anything is written, which leaves the record
 * untouched on a refusal; then come the plain fields and last the addresses. The world's
 * `isLeastKind` switch decides whether omitted values stay or are emptied.
 */
import {
  CLUBS_OWN,
  type MemberAddress,
  type MemberUpdateRequest,
} from '../../src/app/core/club/loyalty-member.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import type { ClubRecord } from './club-record.ts';
import type { Member } from './members.ts';

/** An update always carries the whole member: all of it is overwritten, and what is left out stays at best. */
export function updateMember(
  world: World,
  { record }: Member,
  update: MemberUpdateRequest['dataMember'],
): void {
  const { member, address } = update;
  const phoneTaken = world.members.list.some(
    ({ record: other }) => other !== record && other.phoneVld === member.phoneVld,
  );
  // An empty number is never refused, so several members may have none.
  if (member.phoneVld && phoneTaken) throw new Refusal(409, 'PHONE_EXIST');

  const leftOut = Object.keys(record).filter((field) => !(field in member) && !isClubsOwn(field));
  const emptied = world.switches.isLeastKind ? leftOut.map((field) => [field, ''] as const) : [];
  for (const [field, value] of [...Object.entries(member), ...emptied]) {
    // Fields that the record doesn't already have are dropped.
    if (!Object.hasOwn(record, field)) continue;
    // Flags are kept as text: true becomes 'true', which profileOf compares with, and null becomes
    // ''.
    Object.assign(record, { [field]: field === 'language' ? Number(value) : String(value ?? '') });
  }
  for (const { actionDescriptor, ...entry } of address) {
    changeAddress(record, actionDescriptor, entry, world.switches.isLeastKind);
  }
}

const isClubsOwn = (field: string) => (CLUBS_OWN as readonly string[]).includes(field);

function changeAddress(
  record: ClubRecord,
  action: string | undefined,
  entry: Partial<MemberAddress>,
  isEmptiedBefore: boolean,
): void {
  const index = record.address.findIndex(({ idAddress }) => idAddress === entry.idAddress);
  if (action === 'D') {
    if (index >= 0) record.address.splice(index, 1);
    return;
  }
  // An unknown id gave index -1, which reads as undefined here and marks the address as new.
  const known = record.address[index];
  const changed = {
    ...(isEmptiedBefore ? emptyAddress : (known ?? emptyAddress)),
    ...entry,
    idAddress: known?.idAddress ?? record.memberId * 10 + record.address.length + 1,
  };
  // Replaces a known address where it stands; at the end of the list there is nothing to remove,
  // so a new one is appended.
  record.address.splice(known ? index : record.address.length, 1, changed);
}

const emptyAddress: Omit<MemberAddress, 'idAddress'> = {
  alias: '',
  addressType: '',
  addressName: '',
  additionalAddress: '',
  number: '',
  portal: '',
  stairs: '',
  floor: '',
  door: '',
  postalCode: '',
  localty: '',
  municipality: '',
  province: '',
  country: '',
  mainAddress: true,
  billingAddress: false,
};
