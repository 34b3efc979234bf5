import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { CardKind } from '../../core/quayline/card-kinds';
import { unbuilt } from '../../ui-kit/unbuilt/unbuilt.route';
import { VehicleCardWizard } from './vehicle/vehicle-wizard';
import { commonSteps, step, wizardRoute } from './wizard/card-wizard';
import { OwnCardWizard } from './wizard/person-wizard';

const routes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./chooser/new-card.page').then((m) => m.NewCardPage),
  },
  wizardRoute(CardKind.mine, OwnCardWizard, [
    { path: '', redirectTo: 'payment-method', pathMatch: 'full' },
    unbuilt('first-one'),
    ...commonSteps,
  ]),
  unbuilt('children'),
  unbuilt('others'),
  wizardRoute(CardKind.vehicle, VehicleCardWizard, [
    step('', () => import('./vehicle/add-vehicle.page').then((m) => m.AddVehiclePage)),
    ...commonSteps,
  ]),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NewCardModule {}
