import { inject, type Type } from '@angular/core';
import { type Route, Router, type Routes } from '@angular/router';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import type { CardKind } from '../../../core/quayline/card-kinds';
import { CARD_LIST } from '../../shell/back-table';
import { CardStep } from './card-step';
import { CardWizard } from './card-wizard';
import { PersonWizard } from './person-wizard';

/**
 * The pages on the way to a new card, which get their wizard by `inject(CardWizard)`:
 *
 *     wizardRoute(CardKind.vehicle, VehicleCardWizard, [step('', …), ...commonSteps])
 */
export function wizardRoute(kind: CardKind, wizard: Type<CardWizard>, steps: Routes): Route {
  return {
    path: kind,
    // From which the way back follows.
    data: { wizard },
    providers: [{ provide: CardWizard, useExisting: wizard }],
    children: steps,
  };
}

export const step = (path: string, loadComponent: Route['loadComponent']): Route => ({
  path,
  pathMatch: 'full',
  canActivate: [(route) => inject(CardWizard).mayOpen(route)],
  loadComponent,
});

/** The same for every card, whatever is asked before. */
export const commonSteps: Routes = [
  step(CardStep.payment, () =>
    import('../payment/payment-step.page').then((m) => m.PaymentStepPage),
  ),
  step(CardStep.alias, () => import('../alias/alias.page').then((m) => m.AliasPage)),
  {
    path: CardStep.success,
    // Nothing to tell after a new start of the app.
    canActivate: [
      () => inject(CardSaveService).savedCard !== null || inject(Router).parseUrl(CARD_LIST),
    ],
    loadComponent: () => import('../success/success.page').then((m) => m.SuccessPage),
  },
];

/** Its pages get their wizard by `inject(PersonWizard)`. */
export function personRoute(
  kind: CardKind,
  wizard: Type<PersonWizard>,
  first: string,
  more: Routes = [],
): Route {
  const route = wizardRoute(kind, wizard, [
    step(first, () => import('../identity/identity.page').then((m) => m.IdentityPage)),
    step(CardStep.summary, () => import('../summary/summary.page').then((m) => m.SummaryPage)),
    step(CardStep.residence, () =>
      import('../residence/bonus-resident.page').then((m) => m.BonusResidentPage),
    ),
    ...commonSteps,
    ...more,
  ]);
  return {
    ...route,
    providers: [...route.providers!, { provide: PersonWizard, useExisting: wizard }],
  };
}
