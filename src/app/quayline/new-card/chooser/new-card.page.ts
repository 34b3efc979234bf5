/*
 * Offers the kinds of card a member can start and leads into the wizard of the chosen one. On
 * creation the page decides from the previous address whether the member is coming back to a card
 * already begun or starting another, and in the second case empties the shared wizard holders. The
 * buttons come from a fixed table filtered by activation flags. A press sets the flow first and
 * navigates afterwards, and for the member's own card it looks up the existing cards before both.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { isOwnCard } from '../../../club-view/cards/card-records';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { CardKind } from '../../../core/quayline/card-kinds';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import type { QuaylineActivation } from '../../../core/quayline/quayline-activation';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import {
  AdultDataService,
  ChildrenDataService,
  FirstCardService,
  MyDataService,
  SaveVehicleService,
} from '../../../core/quayline/wizard-holders';
import { StorageService } from '../../../core/storage/storage.service';
import { optional } from '../../../core/utilities/streams';
import { IconComponent, type IconName } from '../../../ui-kit/icon/icon.component';
import { CardsExplainedComponent } from '../../cards/cards-explained.component';
import { CardStep, stepAddress } from '../wizard/card-step';

interface Choice {
  readonly kind: CardKind;
  /**
   * The end of a translation key: 'FOR_MY' is shown as the text of 'NEW_CARD.FOR_MY'.
   */
  readonly text: string;
  readonly icon: IconName;
  /** What offers it to the member; the own card is offered to everybody. */
  readonly flag?: keyof QuaylineActivation;
}

/**
 * The buttons appear in this order. The template tracks them by kind, so a kind may stand here
 * only once.
 */
const choices: readonly Choice[] = [
  { kind: CardKind.mine, text: 'FOR_MY', icon: 'corvenna-user' },
  {
    kind: CardKind.others,
    text: 'FOR_OTHER_ADULT',
    icon: 'corvenna-human',
    flag: 'quaylineOtherAdultsActive',
  },
  {
    kind: CardKind.children,
    text: 'FOR_CHILDREN',
    icon: 'corvenna-passenger',
    flag: 'quaylineMenoresActive',
  },
  {
    kind: CardKind.vehicle,
    text: 'FOR_VEHICLE',
    icon: 'corvenna-car',
    flag: 'quaylineVehiclesActive',
  },
];

/** Asks whom a new card is for. */
@Component({
  selector: 'corvenna-new-card',
  imports: [CardsExplainedComponent, IconComponent, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'NEW_CARD.WHOM_IT_IS' | translate }}</h2>
        <p class="quiet">{{ 'NEW_CARD.DESCRIPTION' | translate }}</p>
        @for (choice of offered(); track choice.kind) {
          <button type="button" class="card row" (click)="begin(choice)">
            <corvenna-icon [name]="choice.icon" />
            <strong class="grow">{{ 'NEW_CARD.' + choice.text | translate }}</strong>
            <corvenna-icon name="corvenna-arrow-right" />
          </button>
        }
        <corvenna-info-modal />
      </div>
    </ion-content>
  `,
})
export class NewCardPage {
  private readonly router = inject(Router);
  private readonly flows = inject(FlowDataService);
  private readonly cards = inject(UserCardsService);
  private readonly loading = inject(LoadingService);
  private readonly saves = inject(CardSaveService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  /**
   * forget() empties just the holders in this list. One that isn't in it keeps its data when the
   * next card begins.
   */
  private readonly holders = [
    inject(MyDataService),
    inject(FirstCardService),
    inject(ChildrenDataService),
    inject(AdultDataService),
    inject(SaveVehicleService),
  ];

  /**
   * Until the stored activation has arrived, flags() is undefined and only the entry without a
   * flag passes. The others join as soon as their flag is truthy.
   */
  protected readonly offered = computed(() =>
    choices.filter(({ flag }) => !flag || this.flags()?.[flag]),
  );

  constructor() {
    inject(AnalyticsService).logCreateCardQuayline();
    // Those that fill the form of a vehicle's card would push it down if they came after it.
    inject(SavedDataService).load().pipe(optional('saved vehicles')).subscribe();
    // The running navigation is known only until it ends, so it is read here in the constructor.
    // Without a previous one, String() gives "undefined", which doesn't match, and everything is
    // forgotten. "new-card/alias" matches and keeps the data, whereas "new-card/success" doesn't,
    // because of the lookahead.
    const { previousNavigation } = this.router.currentNavigation() ?? {};
    // Whoever only steps back finds what they have entered. For everybody else a new card begins.
    if (!/new-card\/(?!.*success)/.test(String(previousNavigation?.finalUrl))) this.forget();
  }

  protected begin({ kind }: Choice): void {
    // Only the own card needs the list. The other kinds get null at once and so take the same path
    // below without a request.
    const cards$ = kind === CardKind.mine ? this.cards.getListCardData() : of(null);
    this.loading.during(cards$).subscribe((cards) => {
      // The comparison with false tells "no own card" from "not asked". An empty list, or one with
      // other people's cards alone, gives false and counts as first. With null the result is
      // undefined, so isFirst stays false.
      const isFirst = cards?.some(isOwnCard) === false;
      // The wizards of other cards say themselves what the member is doing.
      this.flows.setDataFlow(isFirst ? 'new-activation' : 'for-my');
      // A first own card goes straight to the document step. In the other cases stepAddress() gets
      // no step and picks the address from the kind alone.
      const first = isFirst ? CardStep.document : undefined;
      void this.router.navigateByUrl(stepAddress(kind, first));
    });
  }

  /** What an earlier card was to be is none of the next one's business. */
  private forget(): void {
    for (const holder of this.holders) holder.clear();
    this.saves.forgetAttempt();
  }
}
