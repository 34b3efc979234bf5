/*
 * Maps the addresses below the new-card path to pages that load on demand: a chooser at the empty
 * path, then one branch for each kind of card. The route helpers build the branches from a kind, a
 * wizard class and a list of steps, so the pages of a branch work with the wizard named there. The
 * own-card and vehicle branches also carry guards.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { CardKind } from '../../core/quayline/card-kinds';
import { AdultCardWizard } from './adult/adult-wizard';
import { hasAcceptedCard } from './invitation/accepted-card.guard';
import { isNoInvitedStart } from './invitation/invited-start.guard';
import { VehicleCardGuard } from './vehicle/vehicle-card.guard';
import { VehicleCardWizard } from './vehicle/vehicle-wizard';
import { CardStep } from './wizard/card-step';
import { hasOwnCardFlow } from './wizard/own-card.guard';
import { MinorCardWizard, OwnCardWizard } from './wizard/person-wizard';
import { commonSteps, personRoute, step, wizardRoute } from './wizard/wizard-routes';

/**
 * The router takes the first match, so order counts: the redirect for the bare own-card path has
 * to stand before the branch of the same kind. Where a helper's route is spread, canActivate comes
 * after the spread and so replaces a value the helper might set under that key.
 */
const routes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./chooser/new-card.page').then((m) => m.NewCardPage),
  },
  // Without a step it is the way of members who have a card of their own.
  { path: CardKind.mine, redirectTo: `${CardKind.mine}/${CardStep.payment}`, pathMatch: 'full' },
  {
    ...personRoute(CardKind.mine, OwnCardWizard, CardStep.document, [
      step(CardStep.personalize, () =>
        import('./invitation/personalize.page').then((m) => m.PersonalizePage),
      ),
      {
        path: CardStep.accepted,
        canActivate: [hasAcceptedCard],
        // The router runs canActivate before it calls this import, so a navigation that the guard
        // refuses doesn't fetch the page.
        loadComponent: () =>
          import('./invitation/success-invitation.page').then((m) => m.SuccessInvitationPage),
      },
    ]),
    canActivate: [isNoInvitedStart, hasOwnCardFlow],
  },
  personRoute(CardKind.children, MinorCardWizard, ''),
  wizardRoute(CardKind.others, AdultCardWizard, [
    { path: '', redirectTo: CardStep.adult, pathMatch: 'full' },
    step(CardStep.adult, () => import('./adult/adult-form.page').then((m) => m.AdultFormPage)),
    step(CardStep.email, () =>
      import('./adult/invitation-email.page').then((m) => m.InvitationEmailPage),
    ),
    step(CardStep.summary, () =>
      import('./adult/adult-summary.page').then((m) => m.AdultSummaryPage),
    ),
    ...commonSteps,
  ]),
  {
    ...wizardRoute(CardKind.vehicle, VehicleCardWizard, [
      step('', () => import('./vehicle/add-vehicle.page').then((m) => m.AddVehiclePage)),
      ...commonSteps,
    ]),
    canActivate: [VehicleCardGuard],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NewCardModule {}
