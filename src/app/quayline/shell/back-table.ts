import { CardKind } from '../../core/quayline/card-kinds';

const HOME = '/tabs/next-trip';
const ACCOUNT = '/tabs/my-account';
const INFO = '/quay-line/manage-card/info';
export const CARD_LIST = '/quay-line/manage-card/list';
const CHOOSER = '/quay-line/manage-card/new-card';
const PAYMENT_METHODS = '/quay-line/payment-methods/list';
const PAYMENT_KINDS = '/quay-line/payment-methods/select';
const WALLET = '/quay-line/qr-card';

const editPage = (cardId: string) => (cardId ? `${WALLET}/edit/${cardId}` : CARD_LIST);
const step = (kind: CardKind, name: string) => `${CHOOSER}/${kind}/${name}`;
const mine = (name: string) => step(CardKind.mine, name);
const children = (name: string) => step(CardKind.children, name);
const others = (name: string) => step(CardKind.others, name);

/** Where back leads, by the page that is open: the last part of its address. */
type WayBack = Readonly<Record<string, string>>;

/** The document's page, with the form open in which it was typed. */
const TYPED = 'first-one?openAddDataModal=true';

/** A page that its flow doesn't know leads as here, or to the cards. */
const elsewhere: WayBack = { list: HOME, 'new-card': CARD_LIST };

const firstCard: WayBack = {
  info: HOME,
  'first-one': INFO,
  summary: mine('first-one'),
  'bonus-resident': mine('summary'),
  'payment-method': mine('summary'),
  alias: mine('payment-method'),
};

const child: WayBack = {
  children: CHOOSER,
  summary: `${CHOOSER}/children`,
  'bonus-resident': `${CHOOSER}/children`,
  'payment-method': `${CHOOSER}/children`,
  alias: children('payment-method'),
};

/**
 * The way back of each flow. Flows are set by the page that begins one, and by steps that take a turn:
 * "-ocr" after the scan of a document, "-bonus" after the proof of residence, "-modify" while something
 * is corrected from the summary.
 */
const flows: Readonly<Record<string, WayBack>> = {
  'my-account': {
    list: ACCOUNT,
    info: HOME,
    select: PAYMENT_METHODS,
    card: PAYMENT_KINDS,
  },
  'for-my': { 'payment-method': CHOOSER, alias: mine('payment-method') },
  'new-activation': { ...firstCard, 'payment-method': mine(TYPED) },
  'new-activation-bonus': {
    ...firstCard,
    'bonus-resident': mine(TYPED),
    'payment-method': mine('bonus-resident'),
  },
  'new-activation-ocr': firstCard,
  'new-activation-ocr-bonus': { ...firstCard, 'payment-method': mine('bonus-resident') },
  invitation: {
    info: HOME,
    'first-one': HOME,
    summary: mine('first-one'),
    'bonus-resident': mine('first-one'),
    personalize: mine('bonus-resident'),
    'success-invitation': HOME,
  },
  'for-other': {
    form: CHOOSER,
    'payment-method': others('form'),
    alias: others('payment-method'),
    email: others('alias'),
    summary: others('email'),
  },
  'for-child': child,
  'for-child-ocr': {
    ...child,
    'bonus-resident': children('summary'),
    'payment-method': children('summary'),
  },
  'for-child-bonus': { ...child, 'payment-method': children('bonus-resident') },
  'for-child-ocr-bonus': {
    ...child,
    'bonus-resident': children('summary'),
    'payment-method': children('bonus-resident'),
  },
  'for-vehicle': {
    vehicle: CHOOSER,
    'payment-method': `${CHOOSER}/vehicle`,
    alias: step(CardKind.vehicle, 'payment-method'),
  },
};

/** A wizard that was left to add a payment method: what it goes on with, and at whose card. */
const interrupted: Readonly<Record<string, readonly [flow: string, kind: CardKind]>> = {
  'for-my-add-payment': ['for-my', CardKind.mine],
  'new-activation-add-payment': ['new-activation', CardKind.mine],
  'for-other-add-payment': ['for-other', CardKind.others],
  'for-other-add-payment-modify': ['for-other-modify', CardKind.others],
  'for-child-add-payment': ['for-child', CardKind.children],
  'for-vehicle-add-payment': ['for-vehicle', CardKind.vehicle],
};

export interface Step {
  readonly address: string;
  readonly flow: string;
}

/** From a page of the card service to the one before it. `cardId` is the card whose page was opened last. */
export function stepBack(flow: string, url: string, cardId: string): Step {
  const page = pageOf(url);
  const stay = (address: string): Step => ({ address, flow });
  // The codes are looked at from a card's own page, and from the banners of the other two.
  if (page === 'qr-card') {
    if (flow === 'edit-card') return stay(editPage(cardId));
    return stay(flow === 'my-account' ? ACCOUNT : HOME);
  }
  if (page === 'dispo') return stay(WALLET);
  if (flow in interrupted) {
    return page === 'card' ? stay(PAYMENT_KINDS) : afterAddingPayment(flow, cardId);
  }
  if (flow === 'edit' || flow === 'edit-card') {
    if (page === 'edit') return stay(flow === 'edit' ? WALLET : CARD_LIST);
    return stay(page === 'card' ? PAYMENT_KINDS : editPage(cardId));
  }
  if (flow === 'for-other-modify') return stay(others('summary'));
  const way = flows[flow];
  return stay(way ? (way[page] ?? elsewhere[page] ?? CARD_LIST) : HOME);
}

/** To the pages that register a payment method. */
export const addingPayment = (flow: string): Step => ({
  address: PAYMENT_KINDS,
  flow: flow.replace(/^(for-[a-z]+|new-activation).*?(-modify)?$/, '$1-add-payment$2'),
});

/** Back to whoever wanted a new payment method. */
export function afterAddingPayment(flow: string, cardId: string): Step {
  if (flow in interrupted) {
    const [before, kind] = interrupted[flow];
    return { address: step(kind, 'payment-method'), flow: before };
  }
  const isEdited = (flow === 'edit' || flow === 'edit-card') && cardId;
  return { address: isEdited ? `${editPage(cardId)}?showPay=true` : PAYMENT_METHODS, flow };
}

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
