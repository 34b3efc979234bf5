/*
 * Shows the member's cards on tabs and leads to the page of the one chosen. The activated flags
 * come first and let the request for cards start; `cardLists` splits the answer by tab, and
 * `sections` divides the open tab's list for the template. The open tab is one signal, which
 * starts from the card last left and changes through `show`. EditDataService and FlowDataService
 * carry state between pages, so the constructor resets them and `open` fills them before it
 * navigates.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { afterPause } from '../../../core/device/pause.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { EditDataService } from '../../../core/quayline/edit-data.service';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { StorageService } from '../../../core/storage/storage.service';
import { lastKnown } from '../../../core/utilities/last-known';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { TabStripComponent } from '../../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import {
  type Advantage,
  otherCardAdvantages,
  ownCardAdvantages,
  vehicleCardAdvantages,
} from '../advantages';
import { cardLists, type CardState, cardState, type CardTab, tabOf } from '../card-groups';
import { CardsExplainedComponent } from '../cards-explained.component';
import { CardRowsComponent } from './card-rows.component';

interface Section {
  readonly heading?: string;
  readonly text?: string;
  readonly cards: readonly QuaylineCard[];
}

const explanations: Readonly<Record<CardTab, readonly Advantage[]>> = {
  mine: ownCardAdvantages,
  otherUser: otherCardAdvantages,
  vehicle: vehicleCardAdvantages,
};

/** All cards that the member has or manages. */
@Component({
  selector: 'corvenna-card-list',
  imports: [
    CardRowsComponent,
    CardsExplainedComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    RouterLink,
    TabStripComponent,
    TranslatePipe,
  ],
  templateUrl: './card-list.page.html',
})
export class CardListPage {
  private readonly analytics = inject(AnalyticsService);
  private readonly router = inject(Router);
  private readonly flow = inject(FlowDataService);
  private readonly edited = inject(EditDataService);
  private readonly member = inject(UserDataPersService).member;
  private readonly userCards = inject(UserCardsService);

  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  protected readonly asked = rxResource({
    // While the flags are undefined or null the params are undefined, which keeps the resource
    // idle: no request for cards goes out before the flags are there.
    params: () => this.flags() ?? undefined,
    stream: () => this.userCards.getListCardData(),
  });
  private readonly cards = lastKnown(this.asked);
  private readonly lists = computed(() => {
    const cards = this.cards();
    // Stays undefined until there are cards, so that `sections` can tell a list not yet loaded
    // from an empty one.
    return cards && cardLists(cards, this.member(), this.flags() ?? {});
  });

  /**
   * `as const` keeps each id a literal type rather than a string, so that it can serve as a
   * `CardTab`.
   */
  protected readonly tabs = computed(() => [
    { id: 'mine', text: 'CARD_QR.MY_CARDS' } as const,
    { id: 'otherUser', text: 'CARD_QR.OTHER_USER' } as const,
    ...(this.flags()?.quaylineVehiclesActive
      ? [{ id: 'vehicle', text: 'CARD_QR.VEHICLES' } as const]
      : []),
  ]);
  /** That of the card from whose page the member comes back. */
  protected readonly tab = signal<CardTab>(this.tabBefore());

  /**
   * Undefined means no cards yet. With two active and one pending card on the `otherUser` tab, the
   * blocked section is dropped and two remain: the active one, with a text but no heading, then
   * the pending one. The own tab gives one section even when its list is empty.
   */
  protected readonly sections = computed<readonly Section[] | undefined>(() => {
    const cards = this.lists()?.[this.tab()];
    // An own card shows here in whatever state it is.
    if (!cards || this.tab() === 'mine') return cards && [{ cards }];
    const having = (state: CardState) => cards.filter((card) => cardState(card) === state);
    const texts = 'QUAYLINE_INFO.';
    return [
      {
        text: this.tab() === 'otherUser' ? texts + 'OTHER_CARDS' : undefined,
        cards: having('active'),
      },
      {
        heading: texts + 'BLOCKED_TITLE',
        text: texts + 'BLOCKED_INFO',
        cards: having('blocked'),
      },
      {
        heading: texts + 'PENDING_TITLE',
        text: texts + 'PENDING_INFO',
        cards: having('pending'),
      },
    ].filter((section) => section.cards.length);
  });

  protected readonly explanation = computed(() => explanations[this.tab()]);
  /** What speaks for cards of others, while the member has none. */
  protected readonly invitation = [
    '1_MY_NEW_ACTIVATION_A',
    '2_MY_NEW_ACTIVATION',
    '3_MY_NEW_ACTIVATION',
  ];

  constructor() {
    this.flow.setDataFlow('for-my');
    this.edited.setIdCardQr('');
    this.edited.setLastCardCreate('');
    // The `tab` field has already read the left card, since field initialisers run before the
    // constructor body. Cleared any earlier, the page would open on `mine` whatever card was left.
    this.edited.setLeftCard(null);
    this.analytics.logManageQuayline();
    afterPause().subscribe(() => this.asked.reload());
  }

  /**
   * Runs while the fields are being set up, so `edited` and `member` must stay declared above
   * `tab`.
   */
  private tabBefore(): CardTab {
    const left = this.edited.getLeftCard();
    return left ? tabOf(left, this.member()) : 'mine';
  }

  protected show(tab: CardTab): void {
    this.tab.set(tab);
    // The first tab is set without `show`, so a page that opens straight on `otherUser` logs
    // nothing here.
    if (tab === 'otherUser') this.analytics.logCreatePassOtherQuayline();
  }

  protected open({ quaylineId }: QuaylineCard): void {
    this.analytics.logViewCardsQuayline();
    // Flow and id are set before the navigation, so that they are in place when the edit page
    // opens.
    this.flow.setDataFlow('edit-card');
    this.edited.setIdCardQr(String(quaylineId));
    void this.router.navigate(['/quay-line/qr-card/edit', quaylineId]);
  }
}
