import { inject } from '@angular/core';
import { type ActivatedRouteSnapshot, type GuardResult, Router } from '@angular/router';
import type { Observable } from 'rxjs';
import { CardSaveService, type NewCard } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import type { AliasType, CardKind } from '../../../core/quayline/card-kinds';
import { type CardFlow, FlowDataService } from '../../../core/quayline/flow-data.service';
import { MockService } from '../../../core/quayline/mock.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import type { CardChoices } from '../../../core/quayline/wizard-data';
import type { WizardHolder } from '../../../core/quayline/wizard-holder';
import { CHOOSER } from '../../shell/back-table';
import { CardStep, stepAddress } from './card-step';

export interface WizardStep {
  /** One of `CardStep`, or empty for a page that has the wizard's own address. */
  readonly path: string;
  /** Whether the member has told what it asks for. */
  readonly isDone: boolean;
  /** What the way back opens in its place, where it goes on by itself. */
  readonly wayBack?: string;
}

/**
 * A way to a new card. Its pages ask, keep the answers in the holder and call `goOn()`: which page
 * follows, where back leads, and that the card is saved after the last one, is settled here. A page gets
 * its wizard by `inject(CardWizard)`, from the routes in `wizard-routes.ts`.
 */
export abstract class CardWizard {
  protected readonly flows = inject(FlowDataService);
  protected readonly saves = inject(CardSaveService);
  private readonly router = inject(Router);
  private readonly loading = inject(LoadingService);
  private readonly mock = inject(MockService);

  abstract readonly kind: CardKind;
  /** What the card is called unless the member types a name. */
  abstract readonly alias: (typeof AliasType)[keyof typeof AliasType];
  /** Where all steps find what pays for the card and what it is called. */
  abstract readonly choices: WizardHolder<CardChoices>;

  /** In their order, as far as they apply to what was told so far. The page that tells of success follows. */
  abstract steps(): readonly WizardStep[];
  /** What the member is doing, for the pages outside the wizard. */
  protected abstract readonly flow: CardFlow;
  protected abstract save(card: NewCard): Observable<QuaylineCard>;

  /** Where back leads from the first step. */
  protected get beginning(): string {
    return CHOOSER;
  }

  /** The page that tells of success. */
  protected endAt(): string {
    return CardStep.success;
  }

  /** All of it is saved: the next card begins anew. */
  protected forget(): void {
    this.saves.forgetAttempt();
    this.choices.clear();
  }

  /** From the step on screen to the one after it. */
  goOn(): void {
    // A second tap while the next page loads would pass that page by.
    if (this.router.currentNavigation()) return;
    const steps = this.steps();
    const next = steps.at(this.placeIn(steps) + 1) ?? this.missing();
    if (next) void this.open(next.path);
    else this.finish();
  }

  /** Where back leads from the step on screen; undefined from any other page. */
  stepBefore(): string | undefined {
    const steps = this.steps();
    const place = this.placeIn(steps);
    if (place < 0) return undefined;
    if (place === 0) return this.beginning;
    const { path, wayBack = path } = steps[place - 1];
    return this.addressOf(wayBack);
  }

  /** Whoever comes to a step too early is led to the first one that is still to be done. */
  mayOpen({ routeConfig }: ActivatedRouteSnapshot): GuardResult {
    const path = routeConfig!.path!;
    const paths = this.steps().map((step) => step.path);
    const last = this.missing()?.path ?? paths.at(-1)!;
    const isOpen = paths.slice(0, paths.indexOf(last) + 1).includes(path);
    // Sample data stand for what wasn't told.
    if (!isOpen && !this.mock.isMockState) return this.router.parseUrl(this.addressOf(last));
    this.flows.setDataFlow(this.flow);
    return true;
  }

  protected open(path: string): Promise<boolean> {
    return this.router.navigateByUrl(this.addressOf(path));
  }

  protected addressOf(path: string): string {
    return stepAddress(this.kind, path);
  }

  /** Of the step on screen. A page that couldn't be loaded was never there. */
  private placeIn(steps: readonly WizardStep[]): number {
    const [here] = this.router.url.split('?', 1);
    return steps.findIndex(({ path }) => this.addressOf(path) === here);
  }

  private missing(): WizardStep | undefined {
    return this.steps().find(({ isDone }) => !isDone);
  }

  private finish(): void {
    const { aliasCard: alias = '', paymentMethod } = this.choices.data ?? {};
    const end = this.endAt();
    this.loading.during(this.save({ alias, paymentMethod })).subscribe(() => {
      void this.open(end).then(() => this.forget());
    });
  }
}
