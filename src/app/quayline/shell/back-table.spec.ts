import { stepBack } from './back-table';

/** What pages set when they open, as far as the way back needs it. */
const opened: Readonly<Record<string, string>> = {
  '/quay-line/manage-card/list': 'for-my',
  '/quay-line/manage-card/new-card/others/summary': 'for-other',
};

function wayOut(flow: string, url: string): string[] {
  const way = [url];
  while (!way.at(-1)!.startsWith('/tabs/')) {
    const step = stepBack(flow, way.at(-1)!, '3001');
    flow = opened[step.address] ?? step.flow;
    way.push(step.address);
    if (way.length > 12) throw new Error(`Stuck: ${way.join(' ← ')}`);
  }
  return way;
}

const kinds = ['my', 'other', 'child', 'vehicle'].map((kind) => `for-${kind}`);
const flows = [
  '',
  'invitation',
  'my-account',
  'edit',
  'edit-card',
  'edit-card-3001',
  'new-activation',
  'new-activation-bonus',
  'new-activation-ocr',
  'new-activation-ocr-bonus',
  'for-child-ocr',
  'for-child-bonus',
  'for-child-ocr-bonus',
  'for-other-modify',
  ...kinds,
  ...[...kinds, 'new-activation'].map((flow) => `${flow}-add-payment`),
  'for-other-add-payment-modify',
];
const pages = [
  ...['list', 'info', 'new-card'].map((page) => `manage-card/${page}`),
  ...['list', 'select', 'add/card'].map((page) => `payment-methods/${page}`),
  ...['qr-card', 'qr-card/edit/3001', 'qr-card/dispo'],
  ...['mine', 'children', 'others', 'vehicle'].flatMap((kind) =>
    ['', '/first-one', '/form', '/summary', '/bonus-resident', '/payment-method', '/alias'].map(
      (step) => `manage-card/new-card/${kind}${step}`,
    ),
  ),
].map((page) => `/quay-line/${page}`);

it.each(flows)('back leads out of the card service from every page in the flow "%s"', (flow) => {
  for (const page of pages) expect(wayOut(flow, page).length).toBeGreaterThan(1);
});

it('gives a wizard its flow back when no payment method was added', () => {
  const url = '/quay-line/payment-methods/select';
  expect(stepBack('for-other-add-payment', url, '')).toEqual({
    address: '/quay-line/manage-card/new-card/others/payment-method',
    flow: 'for-other',
  });
});

it('goes by the page, whatever names its address holds', () => {
  const url = '/quay-line/manage-card/info;nameInvitation=Benedita?name=/edit/list';
  expect(stepBack('new-activation', url, '').address).toBe('/tabs/next-trip');
});
