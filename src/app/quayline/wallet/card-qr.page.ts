/*
 * Shows the member's cards with their codes, in tabs, and holds other work back until they are
 * drawn. Cards, member and flags give `lists`; these and the earlier position give `place`; both
 * together give the card in view, on which the vehicle part, the state and the download depend.
 * The constructor asks for the cards and later starts the check for unpaid trips, which closes the
 * page if it ends unsettled. The services for codes and pictures are loaded only when used.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  injectAsync,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { delay, exhaustMap, filter, from, merge, take, tap } from 'rxjs';
import { afterPause } from '../../core/device/pause.service';
import { PhoneKeys } from '../../core/device/phone-keys';
import { ScreenLight } from '../../core/device/screen-light';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import { PromosService } from '../../core/quayline/promos.service';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StorageService } from '../../core/storage/storage.service';
import { currentTime } from '../../core/utilities/current-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import type { HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { largeCode } from '../../ui-kit/qr-code/large-code.component';
import { SheetComponent } from '../../ui-kit/sheet/sheet.component';
import { SlidesComponent } from '../../ui-kit/slides/slides.component';
import { TabStripComponent } from '../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import { type CardLists, cardLists, type CardTab, isActiveCard } from '../cards/card-groups';
import { CardNamePipe } from '../cards/card-name.pipe';
import { holderName, vehicleName } from '../cards/card-texts';
import { NavigationService } from '../shell/navigation.service';
import { CardFaceComponent } from './card-face.component';
import { DownloadCardComponent } from './download/download-card.component';
import { NextCrossingComponent } from './space/next-crossing.component';
import type { IslandRoute } from './space/vehicle-space.service';
import { UnpaidCheckService } from './unpaid/unpaid-check.service';
import { cardTabs, hasExpiredCode, type Place, placeOf, withoutExpiredCode } from './wallet-cards';

/** Milliseconds that a slow phone has for the codes alone. */
const TO_DRAW = 100;

/**
 * The member's cards at the gate. Their codes come first: everything else that the page asks for or
 * draws waits until they are seen.
 */
@Component({
  selector: 'corvenna-card-qr',
  providers: [UnpaidCheckService],
  imports: [
    CardNamePipe,
    CardFaceComponent,
    DownloadCardComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    NextCrossingComponent,
    PlaceholderComponent,
    RouterLink,
    SheetComponent,
    SlidesComponent,
    TabStripComponent,
    TranslatePipe,
    WarningComponent,
  ],
  templateUrl: './card-qr.page.html',
  styleUrl: './card-qr.page.scss',
  host: { class: 'night' },
})
export class CardQrPage {
  protected readonly memberCards = inject(MemberCardsService);
  private readonly promos = inject(PromosService);
  private readonly edited = inject(EditDataService);
  private readonly navigation = inject(NavigationService);
  private readonly router = inject(Router);
  private readonly flow = inject(FlowDataService);
  private readonly modals = inject(ModalService);
  private readonly member = inject(UserDataPersService).member;
  protected readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  private readonly unpaid = inject(UnpaidCheckService);
  /**
   * Holds a function, not the service: the import starts when `addCode` or `removeCode` calls it,
   * so opening the page doesn't wait for that code.
   */
  private readonly codes = injectAsync(() =>
    import('./codes/card-codes.service').then((m) => m.CardCodesService),
  );
  private readonly pictures = injectAsync(() =>
    import('./download/card-picture.service').then((m) => m.CardPictureService),
  );

  protected readonly header: HeaderOptions = { buttons: { close: true }, theme: 'transparent' };

  /** The card that the member comes for, such as one that they have just made. */
  private readonly wanted = this.edited.getLastCardCreate();
  /** What was known before doesn't hold for a card that has just been made or changed. */
  private readonly isOutdated = linkedSignal<boolean, boolean>({
    source: this.memberCards.isLoading,
    // With a wanted card this is true during the first loading, false once that ends, and false in
    // later loadings, because `before.value` is false by then. So only the first answer is waited
    // for, and later refreshes leave the cards on screen. Without a wanted card it is false
    // throughout.
    computation: (isLoading, before) => isLoading && (before?.value ?? this.wanted !== ''),
  });
  /**
   * Undefined means that the cards aren't there yet, which differs from three empty lists: the
   * check for unpaid trips waits for the first value that isn't undefined.
   */
  protected readonly lists = computed(() => {
    const cards = this.memberCards.cards();
    if (!cards || this.isOutdated()) return undefined;
    return cardLists(cards.map(withoutExpiredCode), this.member(), this.flags() ?? {});
  });
  /** The card that the member has brought into view stays there when the cards are asked for again. */
  protected readonly place = linkedSignal<CardLists | undefined, Place>({
    source: this.lists,
    // `before.source` holds the previous lists, so the old tab and index still find the card that
    // was in view, and its id is looked up in the new lists even if its position has shifted. If
    // no card was in view, the wanted one is looked up instead.
    computation: (lists, before) => {
      const seen = before?.source?.[before.value.tab][before.value.index];
      return placeOf(lists ?? noCards, seen ? String(seen.quaylineId) : this.wanted);
    },
  });
  /**
   * No tabs at all if the member has only cards of their own. Otherwise their own tab stays even
   * when empty, and the others need a card: with none of their own, two vehicles and no other
   * user's, the tabs are `mine` with 0 and `vehicle` with 2.
   */
  protected readonly tabs = computed(() => {
    const lists = this.lists() ?? noCards;
    if (!lists.vehicle.length && !lists.otherUser.length) return [];
    return cardTabs
      .map((tab) => ({ ...tab, count: lists[tab.id].length }))
      .filter(({ id, count }) => id === 'mine' || count);
  });
  protected readonly cards = computed(() => this.lists()?.[this.place().tab] ?? []);

  /**
   * Undefined while the open tab has no card at this index, so whatever reads it has to allow for
   * none.
   */
  private readonly inView = computed(() => this.cards()[this.place().index]);

  protected readonly vehicleInView = computed(() =>
    this.place().tab === 'vehicle' && !this.isUnpaid() ? this.inView() : undefined,
  );

  protected readonly isUnpaid = this.unpaid.isUnpaid;
  protected readonly isGood = computed(
    () => !!this.inView() && isActiveCard(this.inView()) && !this.isUnpaid(),
  );
  /**
   * Counts as 0 until the flags are there; `validUntil` is worked out again when they change.
   */
  protected readonly validityDays = computed(() => this.flags()?.validationDaysQR ?? 0);
  /** Counts from the moment in which the member has the codes before them. */
  protected readonly validUntil = computed(() => {
    const end = DateUtils.sumDays(currentTime(), this.validityDays());
    return DateUtils.toFormat(end, 'DD/MM/YYYY HH:mm:ss')!;
  });

  protected readonly holderName = holderName;
  protected readonly vehicleName = vehicleName;

  protected readonly isDownloadOffered = signal(false);
  protected readonly downloadTitles = {
    mine: 'CARD_QR.DOWNLOAD_CARD',
    vehicle: 'CARD_QR.DOWNLOAD_CARD_VEHICLE',
    otherUser: 'CARD_QR.WHAT_ARE_YOU_DOING',
  } as const satisfies Record<CardTab, string>;

  constructor() {
    // Has to come before `isOutdated` is first read. Read while nothing is loading, it would
    // settle on false and stay so, and older cards could show to a member who has just made one.
    this.memberCards.refresh();
    effect(() => {
      const cards = this.memberCards.cards() ?? [];
      // Keeps the effect tied to the cards alone: signals read during the removal don't start it
      // again.
      untracked(() => this.dropExpiredCodes(cards));
    });
    const light = inject(ScreenLight);
    void light.brighten();
    const keys = inject(PhoneKeys);
    keys.lieOn('dark');
    // The brightness and the look of the phone's keys reach beyond this page, so both are put back
    // when it goes.
    inject(DestroyRef).onDestroy(() => {
      void light.restore();
      keys.lieOn('light');
    });
    const documento = this.member().userData.numDoc;
    inject(PushNotificationService).setQuaylineData({ quayline: 'si', documento });
    // Gives one signal at most: the first lists, even empty ones, plus the time to draw them.
    // Later refreshes don't start the check through here.
    const seen$ = toObservable(this.lists).pipe(
      // None if the member leaves before they are there.
      filter((lists) => lists !== undefined),
      take(1),
      delay(TO_DRAW),
    );
    // The check has two causes, the first sight of the codes and a pause, after which the cards
    // are asked for again as well. A cause that arrives while a check is running is dropped, not
    // queued.
    merge(seen$, afterPause().pipe(tap(() => this.memberCards.refresh())))
      .pipe(
        // One at a time: its dialog may be open.
        exhaustMap(() => from(this.unpaid.run()).pipe(optional('the check for unpaid trips'))),
        takeUntilDestroyed(),
      )
      .subscribe((isSettled) => {
        if (!isSettled) this.close();
      });
  }

  /**
   * Starts at the first card, since the old index may not exist in the new tab. The choice is
   * written into `place` itself, so the next change of the lists takes it as the position to keep.
   */
  protected openTab(tab: CardTab): void {
    this.place.set({ tab, index: 0 });
  }

  protected openCard(index: number): void {
    this.place.update(({ tab }) => ({ tab, index }));
  }

  /**
   * The heading is the licence plate, or the holder's name if the plate is missing or empty.
   */
  protected enlarge(card: QuaylineCard): void {
    const code = largeCode({
      selector: 'app-large-card-code',
      heading: card.vehicleLicense || holderName(card),
      text: card.qrData,
      label: 'COUPONS.ACTIVATE.TEXTS.TEXT_10',
    });
    this.modals.show('white', code);
  }

  /**
   * The parts of the route travel as one word joined by hyphens. Without a route `reserve` is
   * undefined, and the router leaves it out of the address.
   */
  protected showSpace({ quaylineId }: QuaylineCard, reserved?: IslandRoute): void {
    const queryParams = { card: quaylineId, reserve: reserved?.join('-') };
    void this.router.navigate(['/quay-line/qr-card/dispo'], { queryParams });
  }

  /**
   * The lists are read after the service has been loaded, so it gets them as they are then, not as
   * they were at the tap.
   */
  protected async addCode(card: QuaylineCard): Promise<void> {
    (await this.codes()).add(card, this.lists()!);
  }

  protected async removeCode(card: QuaylineCard): Promise<void> {
    (await this.codes()).remove(card, this.lists()!);
  }

  protected async download(): Promise<void> {
    // Another may come into view before it is taken.
    const card = this.inView();
    // Withdrawn before the wait, so the offer doesn't stay open while the service loads.
    this.isDownloadOffered.set(false);
    await (await this.pictures()).open(card, this.validUntil());
  }

  /**
   * The flow has to be set for the way back: with 'edit', `stepBack` leads from the edit page to
   * this wallet, with any other flow to the card list.
   */
  protected change({ quaylineId }: QuaylineCard): void {
    this.flow.setDataFlow('edit');
    void this.router.navigate(['/quay-line/qr-card/edit', quaylineId]);
  }

  /**
   * Forgets the wanted card first, so that the next visit doesn't start at it again. From here
   * `stepBack` leads to the card's edit page in the flow 'edit-card', to the account in
   * 'my-account' and else to the home tab.
   */
  protected close(): void {
    this.edited.setLastCardCreate('');
    this.navigation.redirectToPreviusNavigation();
  }

  /**
   * Runs whenever the cards change and sends one request for all expired codes together, or none
   * if there are none. The view doesn't wait for the answer, because `lists` has already passed
   * the cards through `withoutExpiredCode`.
   */
  private dropExpiredCodes(cards: readonly QuaylineCard[]): void {
    const expired = cards.filter(hasExpiredCode);
    if (!expired.length) return;
    this.promos.removePromoCode(expired).pipe(optional('the removal of a code')).subscribe();
  }
}

/**
 * Stands in where `lists` is undefined, so that `place` and `tabs` can index it without a check.
 * It may be declared below the class because it is read only once a page exists.
 */
const noCards: CardLists = { mine: [], otherUser: [], vehicle: [] };
