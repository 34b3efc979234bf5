/*
 * Defines the way to a vehicle's card: licence plate, payment, alias, then saving. The inherited
 * wizard calls steps() anew for each move, so an answer counts as soon as it is in the holder.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import type { NewCard } from '../../../club-view/cards/card-save.service';
import { CardKind, CardUserType, usualAlias } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { SaveVehicleService } from '../../../core/quayline/wizard-holders';
import { CardStep } from '../wizard/card-step';
import { CardWizard, type WizardStep } from '../wizard/card-wizard';

/** A card with which a vehicle of the member boards. */
@Service()
export class VehicleCardWizard extends CardWizard {
  override readonly kind = CardKind.vehicle;
  protected override readonly flow = 'for-vehicle';
  override readonly alias = usualAlias[CardUserType.vehicle];
  override readonly choices = inject(SaveVehicleService);

  override steps(): readonly WizardStep[] {
    const { carLicense, paymentMethod, aliasCard } = this.choices.data ?? {};
    return [
      { path: '', isDone: !!carLicense },
      { path: CardStep.payment, isDone: !!paymentMethod },
      { path: CardStep.alias, isDone: !!aliasCard },
    ];
  }

  /**
   * `finish()` calls this only when no step is left undone. The first step needs a `carLicense`,
   * so `data` can't be empty here.
   */
  protected override save(card: NewCard): Observable<QuaylineCard> {
    return this.saves.saveVehicleCard(this.choices.data!, card);
  }
}
