/*
 * Tests the table of ways back without a router: the address that `stepBack` returns is fed in
 * again as the page now open. One test walks every flow from every page, the others pin down
 * single steps where the query or a name in the address matters.
 */
import type { CardFlow } from '../../core/quayline/flow-data.service';
import { addingPaymentFor, CARD_LIST, stepBack } from './back-table';

/**
 * Returns all addresses on the way, the start included. In the flow 'edit',
 * `/quay-line/qr-card/dispo` leads to `/quay-line/qr-card` and then to `/tabs/next-trip`, which
 * makes three.
 */
function wayOut(flow: CardFlow, url: string): string[] {
  const way = [url];
  while (!way.at(-1)!.startsWith('/tabs/')) {
    way.push(stepBack(flow, way.at(-1)!, '3001'));
    // The list says what the member is doing from there on.
    if (way.at(-1) === CARD_LIST) flow = 'for-my';
    // Two pages that lead back to each other would loop for good; the limit turns that into a
    // failure that prints the way.
    if (way.length > 12) throw new Error(`Stuck: ${way.join(' ← ')}`);
  }
  return way;
}

const flows: readonly CardFlow[] = [
  '',
  'invitation',
  'my-account',
  'edit',
  'edit-card',
  'new-activation',
  'for-my',
  'for-other',
  'for-other-modify',
  'for-child',
  'for-vehicle',
];
const pages = [
  ...['list', 'info', 'new-card'].map((page) => `manage-card/${page}`),
  ...['list', 'select', 'add/card'].map((page) => `payment-methods/${page}`),
  ...['qr-card', 'qr-card/edit/3001', 'qr-card/dispo'],
  'manage-card/new-card/mine/personalize/success-invitation',
].map((page) => `/quay-line/${page}`);

it.each(flows)('back leads out of the card service from every page in the flow "%s"', (flow) => {
  for (const page of pages) expect(wayOut(flow, page).length).toBeGreaterThan(1);
});

it('leads whoever adds no payment method to where they wanted one', () => {
  const card = '/quay-line/qr-card/edit/3001';
  const kinds = addingPaymentFor(`${card}?showPay=true`);
  const form = kinds.replace('select', 'add/card');
  // From the form back leads to the kinds with `for` intact, and from there to the card without
  // its query.
  expect([stepBack('edit', form, ''), stepBack('edit', kinds, '')]).toEqual([kinds, card]);
});

it('goes by the page, whatever names its address holds', () => {
  // The name contains `/edit/list`, which a search through the whole address would take for a
  // page.
  const url = '/quay-line/manage-card/info;nameInvitation=Benedita?name=/edit/list';
  expect(stepBack('new-activation', url, '')).toBe('/tabs/next-trip');
});
