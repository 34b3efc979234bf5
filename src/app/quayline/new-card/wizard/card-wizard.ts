import { inject, type Type } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type GuardResult,
  type Route,
  Router,
  type Routes,
} from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { CardSaveService, type NewCard } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import type { AliasType, CardKind } from '../../../core/quayline/card-kinds';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import { MockService } from '../../../core/quayline/mock.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import type { CardChoices } from '../../../core/quayline/wizard-data';
import type { WizardHolder } from '../../../core/quayline/wizard-holder';
import { CARD_LIST } from '../../shell/back-table';

export interface WizardStep {
  /** The last part of its address, empty for a page that has the wizard's own. */
  readonly path: string;
  /** Whether the member has told what it asks for. */
  readonly isDone: boolean;
}

/**
 * A way to a new card. Its pages ask, keep the answers in the holder and call `goOn()`: which page
 * follows, and that the card is saved after the last one, is settled here.
 *
 *     wizardRoute(CardKind.vehicle, VehicleWizard, [step('', …), ...commonSteps])
 *
 * A page gets its wizard by `inject(CardWizard)`.
 */
export abstract class CardWizard {
  protected readonly flows = inject(FlowDataService);
  protected readonly saves = inject(CardSaveService);
  private readonly router = inject(Router);
  private readonly loading = inject(LoadingService);
  private readonly mock = inject(MockService);
  private readonly translate = inject(TranslateService);

  abstract readonly kind: CardKind;
  /** What the card is called unless the member types a name. */
  abstract readonly alias: (typeof AliasType)[keyof typeof AliasType];
  /** Where all steps find what pays for the card and what it is called. */
  abstract readonly choices: WizardHolder<CardChoices>;

  /** In their order, as far as they apply to what was told so far. The page that tells of success follows. */
  abstract steps(): readonly WizardStep[];
  /** What back-table.ts needs to know for the way back from a step. */
  protected abstract flowAt(path: string): string;
  protected abstract save(card: NewCard): Observable<QuaylineCard>;

  /** The page that tells of success. */
  protected endAt(): string {
    return 'success';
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
    const paths = this.steps().map(({ path }) => path);
    // A page that couldn't be loaded was never on screen.
    const [here] = this.router.url.split('?', 1);
    const next = paths.findIndex((path) => this.addressOf(path) === here) + 1;
    const missing = this.missing();
    if (next < paths.length) void this.open(paths[next]);
    else if (missing) void this.open(missing.path);
    else this.finish();
  }

  /** Whoever comes to a step too early is led to the first one that is still to be done. */
  mayOpen({ routeConfig }: ActivatedRouteSnapshot): GuardResult {
    const path = routeConfig!.path!;
    const paths = this.steps().map((step) => step.path);
    const last = this.missing()?.path ?? paths.at(-1)!;
    const isOpen = paths.slice(0, paths.indexOf(last) + 1).includes(path);
    // Sample data stand for what wasn't told.
    if (!isOpen && !this.mock.isMockState) return this.router.parseUrl(this.addressOf(last));
    this.flows.setDataFlow(this.flowAt(path));
    return true;
  }

  protected open(path: string, query = ''): Promise<boolean> {
    return this.router.navigateByUrl(this.addressOf(path) + query);
  }

  private addressOf(path: string): string {
    return ['/quay-line/manage-card/new-card', this.kind, path].filter(Boolean).join('/');
  }

  private missing(): WizardStep | undefined {
    return this.steps().find(({ isDone }) => !isDone);
  }

  private finish(): void {
    const { aliasCard, paymentMethod } = this.choices.data ?? {};
    const alias = aliasCard ?? this.translate.instant(this.alias.text);
    const end = this.endAt();
    this.loading.during(this.save({ alias, paymentMethod })).subscribe(() => {
      void this.open(end).then(() => this.forget());
    });
  }
}

export function wizardRoute(kind: CardKind, wizard: Type<CardWizard>, steps: Routes): Route {
  return {
    path: kind,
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
  step('payment-method', () =>
    import('../payment/payment-step.page').then((m) => m.PaymentStepPage),
  ),
  step('alias', () => import('../alias/alias.page').then((m) => m.AliasPage)),
  {
    path: 'success',
    // Nothing to tell after a new start of the app.
    canActivate: [
      () => inject(CardSaveService).savedCard !== null || inject(Router).parseUrl(CARD_LIST),
    ],
    loadComponent: () => import('../success/success.page').then((m) => m.SuccessPage),
  },
];
