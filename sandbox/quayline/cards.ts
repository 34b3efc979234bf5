/*
 * Reads and changes the cards kept in world.quayline, where a card holds just the identifiers of
 * its holder, vehicle and payment method. Reading joins these into a full record, so a change to a
 * holder or vehicle shows on every card that uses it. Members reach a card as its manager or
 * through the holder's document, and a card of others is refused with a 403. Changes go through
 * store, which works on the shared list.
 */
import type { QuaylineCardRequest } from '../../src/app/core/quayline/card-requests.ts';
import type { QuaylineCardRecord } from '../../src/app/core/quayline/quayline-card.ts';
import { addDays, dayFirst, dayOf } from '../calendar.ts';
import { memberByDocument, memberById, type Member } from '../members/members.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { store, type StoredCard, type StoredHolder } from './quayline.ts';

/** Codes that clients and promotions have given out. */
const CODES = ['SUMMER10', 'SAVINA'];
const CODE_DAYS = 60;

/**
 * The exclamation mark relies on each stored card having a known holder; saveCard checks this
 * before it stores one.
 */
const holderOf = (world: World, card: StoredCard): StoredHolder =>
  world.quayline.holders.find(({ quaylineUserId }) => quaylineUserId === card.quaylineUserId)!;

/** The member manages the card, or it was made for them. */
const concerns = (world: World, card: StoredCard, { record }: Member) =>
  card.memberId === record.memberId || holderOf(world, card).document === record.docId;

export function cardsOf(world: World, member: Member): QuaylineCardRecord[] {
  return world.quayline.cards
    .filter((card) => concerns(world, card, member))
    .map((card) => cardRecord(world, card));
}

/** Whoever has a card from another member may look up who that is. */
export function mayReadCardsOf(world: World, member: Member, managerId: number): boolean {
  // For somebody else's number, one card managed by that member and held under the asker's
  // document is enough.
  const managed = world.quayline.cards.filter((card) => card.memberId === managerId);
  return (
    member.record.memberId === managerId || managed.some((card) => concerns(world, card, member))
  );
}

export function cardById(world: World, id: string): StoredCard {
  // The identifier comes as text and is compared as a number, so text that isn't numeric becomes
  // NaN, matches no card and ends in the 404.
  const card = world.quayline.cards.find(({ quaylineId }) => quaylineId === Number(id));
  if (!card) throw refusal('404', `No card ${id}`);
  return card;
}

/** A card that the member may change. */
export function ownCard(world: World, id: string, member: Member): StoredCard {
  const card = cardById(world, id);
  if (!concerns(world, card, member)) throw refusal('403', "This is another member's card");
  return card;
}

/** The card as it is read: with its holder, its vehicle and what pays for it as they are now. */
export function cardRecord(world: World, card: StoredCard): QuaylineCardRecord {
  const { vehicles, methods } = world.quayline;
  const holder = holderOf(world, card);
  const vehicle = vehicles.find((one) => one.quaylineVehicleId === card.quaylineVehicleId);
  const method = methods.find((one) => one.quaylinePaymentId === card.quaylinePaymentId);
  // Contact details come from the member who has the holder's document. A holder who isn't a
  // member gets null for all three; a prefix of +34 is given as 34.
  const reached = memberByDocument(world, holder.document)?.record;
  return {
    ...holder,
    ...card,
    memberDocNum: memberById(world, card.memberId)?.record.docId ?? '',
    qrData: `QUAYLINE-${card.quaylineId}-${vehicle?.vehicleLicense ?? holder.document}`,
    // Nothing is known of who came without it.
    lastName2: holder.lastName2 || null,
    provinceResidence: holder.residenceProvincia || null,
    phone: reached?.phoneVld ?? null,
    prefix: reached?.phone_country_code.replace('+', '') ?? null,
    email: reached?.emailVld ?? null,
    paymentType: method?.paymentType ?? null,
    paymentMethod: method?.paymentMethod ?? null,
    cardNumber: method?.cardNumber ?? null,
    vehicleType: vehicle?.vehicleType ?? '',
    vehicleBrand: vehicle?.vehicleBrand ?? '',
    vehicleModel: vehicle?.vehicleModel ?? '',
    vehicleLicense: vehicle?.vehicleLicense ?? '',
  };
}

/** Makes a card, or changes of a stored one what the request names. */
export function saveCard(
  world: World,
  request: Partial<QuaylineCardRequest>,
  member: Member,
): StoredCard {
  const { quayline } = world;
  // A missing or zero quaylineId means a new card. Otherwise the stored one must exist and concern
  // the member, or this throws before anything is changed.
  const before = request.quaylineId
    ? ownCard(world, String(request.quaylineId), member)
    : undefined;
  // Later spreads win: defaults, then the stored card, then the request. So when a holder edits a
  // card and the request names no memberId, its manager stays.
  const wanted: StoredCard = {
    quaylineId: 0,
    memberId: member.record.memberId,
    quaylineUserId: 0,
    quaylinePaymentId: null,
    quaylineVehicleId: 0,
    alias: '',
    enabled: true,
    blockedUser: '',
    promocode: '',
    promoCodeDate: '',
    inviteMail: '',
    nameInvitation: '',
    ...before,
    ...(request as Partial<StoredCard>),
  };
  const { quaylinePaymentId: payment, quaylineUserId: user, quaylineVehicleId: vehicle } = wanted;
  // A holder is required, while a null payment and a vehicle of 0 are allowed.
  const isKnown =
    quayline.holders.some((one) => one.quaylineUserId === user) &&
    (payment === null || quayline.methods.some((one) => one.quaylinePaymentId === payment)) &&
    (!vehicle || quayline.vehicles.some((one) => one.quaylineVehicleId === vehicle));
  if (!isKnown) throw refusal('400', 'No such holder, payment method or vehicle');
  // Turning a disabled card on clears blockedUser. A new card has no earlier state, so this never
  // applies to it.
  const isAccepted = wanted.enabled && before?.enabled === false;
  return store(quayline.cards, 'quaylineId', {
    ...wanted,
    blockedUser: isAccepted ? '' : wanted.blockedUser,
  });
}

export function changeCard(world: World, card: StoredCard, change: Partial<StoredCard>): void {
  store(world.quayline.cards, 'quaylineId', { ...card, ...change });
}

export function removeCards(world: World, isMeant: (card: StoredCard) => boolean): void {
  const { cards } = world.quayline;
  // Empties and refills the same array, so that whoever holds a reference to it sees the removal.
  cards.splice(0, cards.length, ...cards.filter((card) => !isMeant(card)));
}

export function setCode(world: World, ids: readonly string[], code: string, member: Member): void {
  if (code && !CODES.includes(code)) throw refusal('400', 'El código no es válido');
  const until = dayFirst(addDays(dayOf(world.now()), CODE_DAYS));
  // The whole list is checked before the loop starts: with one foreign or unknown card among
  // three, none gets the code.
  for (const card of ids.map((id) => ownCard(world, id, member))) {
    // An empty code clears both fields. A card without a vehicle takes the code but gets no end
    // date.
    const promoCodeDate = code && card.quaylineVehicleId ? until : '';
    changeCard(world, card, { promocode: code, promoCodeDate });
  }
}
