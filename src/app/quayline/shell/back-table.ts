import type { CardFlow } from '../../core/quayline/flow-data.service';

export const HOME = '/tabs/next-trip';
const ACCOUNT = '/tabs/my-account';
export const INFO = '/quay-line/manage-card/info';
export const CARD_LIST = '/quay-line/manage-card/list';
export const CHOOSER = '/quay-line/manage-card/new-card';
export const PAYMENT_METHODS = '/quay-line/payment-methods/list';
const PAYMENT_KINDS = '/quay-line/payment-methods/select';
const WALLET = '/quay-line/qr-card';

/** Where back leads, by the page that is open: the last part of its address. */
type WayBack = Readonly<Record<string, string>>;

const flows: Readonly<Partial<Record<CardFlow, WayBack>>> = {
  'my-account': {
    list: ACCOUNT,
    info: HOME,
    select: PAYMENT_METHODS,
    card: PAYMENT_KINDS,
  },
  'new-activation': { info: HOME },
  invitation: { info: HOME, 'success-invitation': HOME },
};

/**
 * From a page of the card service to the one before it. Steps of wizards aren't here: their order tells
 * it. `cardId` is the card whose page was opened last.
 */
export function stepBack(flow: CardFlow, url: string, cardId: string): string {
  const page = pageOf(url);
  const editPage = cardId ? `${WALLET}/edit/${cardId}` : CARD_LIST;
  // The codes are looked at from a card's own page, and from the banners of the other two.
  if (page === 'qr-card') {
    if (flow === 'edit-card') return editPage;
    return flow === 'my-account' ? ACCOUNT : HOME;
  }
  if (page === 'dispo') return WALLET;
  if (page === 'edit') return flow === 'edit' ? WALLET : CARD_LIST;
  const asker = wantedFor(url);
  if (asker) return page === 'card' ? addingPaymentFor(asker) : asker.split('?', 1)[0];
  if (flow === 'edit' || flow === 'edit-card') return editPage;
  if (!flow) return HOME;
  return flows[flow]?.[page] ?? (page === 'list' ? HOME : CARD_LIST);
}

/** Whoever wants a new payment method stands in the address of the pages that register it. */
export const addingPaymentFor = (address: string): string =>
  `${PAYMENT_KINDS}?for=${encodeURIComponent(address)}`;

export const wantedFor = (url: string): string | null =>
  new URLSearchParams(url.split('?')[1]).get('for');

/** The path alone decides: names that travel in an address may hold any word. */
export function pathOf(url: string): readonly string[] {
  return url
    .split(/[?#]/, 1)[0]
    .split('/')
    .map((part) => part.split(';', 1)[0]);
}

function pageOf(url: string): string {
  const path = pathOf(url);
  return path.includes('edit') ? 'edit' : path.at(-1)!;
}
