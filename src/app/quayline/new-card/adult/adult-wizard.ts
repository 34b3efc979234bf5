/*
 * Leads through the steps for another adult's card and adds a correction mode to the base wizard.
 * The mode is on while the shared flow is `for-other-modify`: `correct` turns it on, and `mayOpen`
 * turns it off when the summary is opened. `confirmed` holds the answers the summary is to show
 * after a correction, so a finished one replaces them and an abandoned one is undone.
 */
import { inject, Service } from '@angular/core';
import type { ActivatedRouteSnapshot, GuardResult } from '@angular/router';
import type { Observable } from 'rxjs';
import type { NewCard } from '../../../club-view/cards/card-save.service';
import { endsWithMember } from '../../../core/member/ends-with-member';
import { CardKind, CardUserType, usualAlias } from '../../../core/quayline/card-kinds';
import type { CardFlow } from '../../../core/quayline/flow-data.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import { AdultDataService } from '../../../core/quayline/wizard-holders';
import { CardStep } from '../wizard/card-step';
import { CardWizard, type WizardStep } from '../wizard/card-wizard';

/** A card that another adult is invited to, and for whose trips the member pays. */
@Service()
export class AdultCardWizard extends CardWizard {
  override readonly kind = CardKind.others;
  override readonly alias = usualAlias[CardUserType.other];
  override readonly choices = inject(AdultDataService);
  /** What the summary shows again when a correction is left by the way back. */
  private readonly confirmed = endsWithMember<CardHolderData | null>(null);

  /**
   * Without data nothing is found to destructure, and each step but the summary counts as not
   * done.
   */
  override steps(): readonly WizardStep[] {
    const { personalDocumentNumber, paymentMethod, aliasCard, email } = this.choices.data ?? {};
    return [
      { path: CardStep.adult, isDone: !!personalDocumentNumber },
      { path: CardStep.payment, isDone: !!paymentMethod },
      { path: CardStep.alias, isDone: !!aliasCard },
      { path: CardStep.email, isDone: !!email },
      { path: CardStep.summary, isDone: true },
    ];
  }

  /** Opens a step from the summary, which then follows it. */
  correct(path: string): void {
    this.confirmed.next(this.choices.data);
    this.flows.setDataFlow('for-other-modify');
    void this.open(path);
  }

  override goOn(): void {
    if (!this.isCorrecting) {
      super.goOn();
      return;
    }
    // `mayOpen` copies `confirmed` back into the choices, so without this line an alias corrected
    // from `Home` to `Work` would be `Home` again on the summary.
    this.confirmed.next(this.choices.data);
    void this.open(CardStep.summary);
  }

  /**
   * During a correction the way back leads to the summary, not to the step that comes earlier in
   * the list.
   */
  override stepBefore(): string | undefined {
    return this.isCorrecting ? this.addressOf(CardStep.summary) : super.stepBefore();
  }

  override mayOpen(route: ActivatedRouteSnapshot): GuardResult {
    if (this.isCorrecting && route.routeConfig?.path === CardStep.summary) {
      // Restored before the inherited guard runs, so that it meets the answers the summary will
      // show.
      this.choices.set(this.confirmed.value ?? {});
      this.flows.setDataFlow('for-other');
    }
    return super.mayOpen(route);
  }

  protected override get flow(): CardFlow {
    return this.isCorrecting ? 'for-other-modify' : 'for-other';
  }

  protected override save(card: NewCard): Observable<QuaylineCard> {
    // The `!` marks check nothing at run time: saving relies on earlier steps having stored the
    // data and an email.
    const adult = this.choices.data!;
    return this.saves.saveAdultCard(adult, card, adult.email!);
  }

  private get isCorrecting(): boolean {
    return this.flows.syncGetDataFlow() === 'for-other-modify';
  }
}
