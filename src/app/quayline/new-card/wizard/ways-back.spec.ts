/*
 * Opens a late page of each wizard and goes back until the wizard is left, comparing the address
 * after each move. A row of the table gives the flow, a function that fills the holders, the page
 * to open and the addresses expected from there. The routes come from the real module, so its
 * guards run too, and a catch-all takes the addresses outside it.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { startCore } from '../../../../testing/core';
import { type CardFlow, FlowDataService } from '../../../core/quayline/flow-data.service';
import type { QuaylineActivation } from '../../../core/quayline/quayline-activation';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import type { QuaylinePaymentMethod } from '../../../core/quayline/payment-method';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import {
  AdultDataService,
  ChildrenDataService,
  FirstCardService,
  MyDataService,
  SaveVehicleService,
} from '../../../core/quayline/wizard-holders';
import { StorageService } from '../../../core/storage/storage.service';
import { NavigationService } from '../../shell/navigation.service';

const chooser = '/quay-line/manage-card/new-card';
/**
 * An own card's wizard leads here from its first step, or to `home` if the card is an invitation.
 * A further card goes back to the chooser.
 */
const info = '/quay-line/manage-card/info';
const home = '/tabs/next-trip';

/**
 * The steps only ask whether there is a payment method, so an id is enough.
 */
const paymentMethod = { quaylinePaymentId: 3203 } as QuaylinePaymentMethod;
const named = { paymentMethod, aliasCard: 'Trabajo' };
const bonusData = {
  documentType: '3',
  hasAuthorization: true,
  location: '70244',
  locationDescription: 'Formentera',
  province: 'IB',
};
/**
 * `checked` marks the summary as done. Without it `mayOpen()` would lead from any later page back
 * to the summary.
 */
const scanned: CardHolderData = { scanned: true, checked: true };
/**
 * `scanned: false` makes the way back pass the summary by. A resident's first card has the steps
 * first-one, summary, bonus-resident and payment-method: back from bonus-resident finds the
 * summary before it, but takes its `wayBack`, which is first-one with the form open.
 */
const typed: CardHolderData = { scanned: false, checked: true };
/**
 * `resident` adds the step for the proof of residence, and `bonusData` marks it as done.
 */
const resident = { resident: true, bonusData };

beforeEach(async () => {
  // Cleared before the core starts, so that nothing an earlier row has stored is found by the next
  // one.
  localStorage.clear();
  await startCore(provideTranslateService());
  TestBed.inject(Router).resetConfig([
    {
      path: chooser.slice(1),
      loadChildren: () => import('../new-card.module').then((m) => m.NewCardModule),
    },
    { path: '**', children: [] },
  ]);
  // Without this flag `VehicleCardGuard` answers with the chooser.
  const flags = { quaylineVehiclesActive: true } as QuaylineActivation;
  TestBed.inject(StorageService).setActivatedQuayline(flags);
});

/**
 * These helpers return a function, because the table is built before any `beforeEach` has run: the
 * holders may only be injected inside the test.
 */
const first = (person: CardHolderData) => () => TestBed.inject(FirstCardService).set(person);
/**
 * A child's wizard keeps the person and the choices in one holder, so both are set together.
 */
const child = (person: CardHolderData) => () =>
  TestBed.inject(ChildrenDataService).set({ ...person, ...named });
const adult = () =>
  TestBed.inject(AdultDataService).set({
    ...named,
    personalDocumentNumber: '36925814G',
    email: 'marta@example.com',
  });
/**
 * The flow alone doesn't make an invitation. If no card were stored, `OwnCardWizard` would take
 * the steps of a new activation and lead back to `info`.
 */
const invited = (person: CardHolderData) => () => {
  TestBed.inject(StorageService).setDataInvitationCard({ quaylineId: 3006 } as QuaylineCard);
  first(person)();
};

/** From the last page of each wizard, by the way back alone, until it is left. The chooser is ''. */
it.each<[string, CardFlow, () => void, string[]]>([
  [
    'a first card, scanned',
    'new-activation',
    first(scanned),
    ['mine/summary', 'mine/first-one', info],
  ],
  [
    'a first card, scanned, of a resident',
    'new-activation',
    first({ ...scanned, ...resident }),
    ['mine/bonus-resident', 'mine/summary', 'mine/first-one', info],
  ],
  [
    'a first card, typed',
    'new-activation',
    first(typed),
    ['mine/payment-method', 'mine/first-one?openAddDataModal=true', info],
  ],
  [
    'a first card, typed, of a resident',
    'new-activation',
    first({ ...typed, ...resident }),
    ['mine/payment-method', 'mine/bonus-resident', 'mine/first-one?openAddDataModal=true', info],
  ],
  [
    'a first card, typed, with something wrong',
    'new-activation',
    first(typed),
    ['mine/summary', 'mine/first-one', info],
  ],
  [
    'a further card',
    'for-my',
    () => TestBed.inject(MyDataService).set(named),
    ['mine/alias', 'mine/payment-method', ''],
  ],
  [
    'an invitation, scanned',
    'invitation',
    invited(scanned),
    ['mine/summary', 'mine/first-one', home],
  ],
  [
    'an invitation, scanned, of a resident',
    'invitation',
    invited({ ...scanned, ...resident }),
    ['mine/bonus-resident', 'mine/summary', 'mine/first-one', home],
  ],
  [
    'an invitation, typed, of a resident',
    'invitation',
    invited({ ...typed, ...resident }),
    ['mine/personalize', 'mine/bonus-resident', 'mine/first-one', home],
  ],
  [
    "a child's card, scanned",
    'for-child',
    child(scanned),
    ['children/alias', 'children/payment-method', 'children/summary', 'children', ''],
  ],
  [
    "a child's card, scanned, of a resident",
    'for-child',
    child({ ...scanned, ...resident }),
    [
      'children/alias',
      'children/payment-method',
      'children/bonus-resident',
      'children/summary',
      'children',
      '',
    ],
  ],
  [
    "a child's card, typed",
    'for-child',
    child(typed),
    ['children/alias', 'children/payment-method', 'children', ''],
  ],
  [
    "a child's card, typed, of a resident",
    'for-child',
    child({ ...typed, ...resident }),
    ['children/alias', 'children/payment-method', 'children/bonus-resident', 'children', ''],
  ],
  [
    "another adult's card",
    'for-other',
    adult,
    ['others/summary', 'others/email', 'others/alias', 'others/payment-method', 'others/form', ''],
  ],
  [
    "a correction of another adult's card",
    'for-other-modify',
    adult,
    ['others/alias', 'others/summary', 'others/email'],
  ],
  [
    "a vehicle's card",
    'for-vehicle',
    () => TestBed.inject(SaveVehicleService).set({ ...named, carLicense: '1234ABC' }),
    ['vehicle/alias', 'vehicle/payment-method', 'vehicle', ''],
  ],
])('of %s', async (_card, flow, tell, [last, ...before]) => {
  const router = TestBed.inject(Router);
  const navigation = TestBed.inject(NavigationService);
  // 'vehicle/alias' is put after the chooser's address, '' is dropped so that the chooser itself
  // remains, and an address with a leading slash stays as it is.
  const addressOf = (step: string) =>
    step.startsWith('/') ? step : [chooser, step].filter(Boolean).join('/');
  // Flow and answers have to be there before the page is opened: the guards read both, and would
  // lead elsewhere.
  TestBed.inject(FlowDataService).setDataFlow(flow);
  tell();
  await router.navigateByUrl(addressOf(last));
  for (const step of before) {
    navigation.redirectToPreviusNavigation();
    // Waits for the navigation to end. The next move back is worked out from the router's address,
    // so starting it earlier would count from the old page.
    await expect.poll(() => router.url).toBe(addressOf(step));
  }
});
