/*
 * Loads one card by the id in the route and derives from it what the template shows, such as
 * rights, holder and proof of residence. Changes go out through modals and services, and those
 * that leave the card in use reload the resource, so the derived values follow from fresh data.
 * Blocking, unblocking and removing lead back to the page before instead, as does news that the
 * card is gone. The constructor also sets the flow marker that is read on leaving to decide
 * whether the card is handed on.
 */
import { Component, computed, inject } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { SupportingDocuments } from '../../../booking/codes/document-codes';
import { vehicleKindOfCard } from '../../../booking/codes/vehicle-kinds';
import { holderOfCard } from '../../../club-view/cards/card-records';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { CardUserType } from '../../../core/quayline/card-kinds';
import { EditDataService } from '../../../core/quayline/edit-data.service';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import { MemberCardsService } from '../../../core/quayline/member-cards.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import type { HeaderOptions } from '../../../ui-kit/header/header-options';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { NavigationService } from '../../shell/navigation.service';
import { CardPaymentComponent } from '../card-payment.component';
import { CardNamePipe } from '../card-name.pipe';
import { CardStateLineComponent } from '../card-state-line.component';
import { discountPlace, holderName, vehicleName } from '../card-texts';
import { DetailsCardComponent } from '../details-card.component';
import { HolderDetailsComponent } from '../holder-details.component';
import { HolderFormComponent } from '../holder-form/holder-form.component';
import { CardAliasComponent } from './card-alias.component';
import { cardRights } from './card-rights';
import { CardStandingService } from './card-standing.service';
import { chooseOnReturn, PayMethodService } from './pay-method.service';

/** A card with all that the service knows of it, and what its member can change. */
@Component({
  selector: 'corvenna-edit-card',
  imports: [
    CardNamePipe,
    CardPaymentComponent,
    CardStateLineComponent,
    DetailsCardComponent,
    HeaderComponent,
    HolderDetailsComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    TranslatePipe,
  ],
  templateUrl: './edit-card.page.html',
  styleUrl: './edit-card.page.scss',
})
export class EditCardPage {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavigationService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly userCards = inject(UserCardsService);
  private readonly saves = inject(CardSaveService);
  private readonly payMethods = inject(PayMethodService);
  private readonly standing = inject(CardStandingService);
  private readonly edited = inject(EditDataService);
  private readonly flow = inject(FlowDataService);
  private readonly member = inject(UserDataPersService).member;

  /**
   * The route gives text, while gone$ is compared with === below, so the id is made a number once.
   * The snapshot is read at creation only: another id needs a new instance of the page.
   */
  private readonly cardId = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));
  protected readonly asked = rxResource({ stream: () => this.userCards.getCardById(this.cardId) });
  /**
   * hasValue comes first because value() throws while the resource is in error. Until there is a
   * card this is null; rights and holder assert that it isn't, so they may be read only once it
   * has loaded.
   */
  protected readonly card = computed(() => (this.asked.hasValue() ? this.asked.value() : null));
  protected readonly rights = computed(() => cardRights(this.card()!, this.member()));

  /** Who pays for a card that another member has made. It can be used without knowing it. */
  private readonly manager = rxResource({
    // With undefined as params the resource stays idle, so nothing is asked before the card is
    // there or when the member manages it. card() is tested first because rights() relies on it.
    params: () => (this.card() && !this.rights().isManager ? this.card()!.memberId : undefined),
    stream: ({ params: memberId }) => this.userCards.getListCardData(memberId),
  });
  protected readonly managerName = computed(() => {
    // A failed or idle request counts as an empty list, which makes the name undefined instead of
    // raising an error.
    const cards = this.manager.hasValue() ? this.manager.value() : [];
    const own = cards.find(({ userType }) => userType === CardUserType.own);
    return own && holderName(own);
  });

  protected readonly holder = computed(() => {
    const card = this.card()!;
    const holder = holderOfCard(card);
    // The member's own card keeps its holder data whether it is enabled or not; the enabled test
    // below is for other people's cards.
    if (card.userType === CardUserType.own) {
      // The oldest cards leave it to the club where their members live.
      const { municipioResidencia } = this.member().userData;
      return { ...holder, location: holder.location || municipioResidencia };
    }
    // Whoever is invited tells their own days when they accept.
    return card.enabled
      ? holder
      : { ...holder, birthday: undefined, expirationDocumentDate: undefined };
  });
  protected readonly residenceProof = computed(
    () => SupportingDocuments.find(({ code }) => code === this.card()?.documentTypeResident)?.name,
  );

  protected readonly header: HeaderOptions = { disabledBackNavigation: true };
  protected readonly texts = 'FOR_OTHER_ADULT.SUMMARY.';
  protected readonly CardUserType = CardUserType;
  protected readonly firstName = ({ name }: QuaylineCard) => StringUtils.personName(name);
  /** "SEAT IBIZA - 4321BCD" */
  protected readonly vehicleName = (card: QuaylineCard) =>
    [vehicleName(card), card.vehicleLicense].filter(Boolean).join(' - ');
  protected readonly discountPlace = discountPlace;
  protected readonly vehicleKind = ({ vehicleType }: QuaylineCard) =>
    vehicleKindOfCard(vehicleType).name;

  constructor() {
    this.analytics.logEditCardQuayline();
    // Whoever comes by a link goes back to the cards.
    if (this.flow.syncGetDataFlow() !== 'edit') this.flow.setDataFlow('edit-card');
    this.edited.setIdCardQr(String(this.cardId));
    // gone$ carries ids of cards, and only this page's own leads back. inject, and
    // takeUntilDestroyed without an argument, work because this is still the constructor.
    inject(MemberCardsService)
      .gone$.pipe(
        filter((id) => id === this.cardId),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.back());
    // Has to run in the constructor, as it calls inject. When the query names this card after a
    // method was registered, the payment choice opens as soon as the card has loaded.
    chooseOnReturn(this.card, (card) => this.choosePayment(card));
  }

  protected rename(card: QuaylineCard): void {
    this.modals
      .show('white', { childComponent: CardAliasComponent, parameters: { card } })
      .subscribe((end) => {
        if (end === 'changed') this.asked.reload();
      });
  }

  protected choosePayment(card: QuaylineCard): void {
    // choose emits only when the dialog closed with a saved card. Dismissing it or going off to
    // register a method causes no reload.
    this.payMethods.choose(card).subscribe(() => this.asked.reload());
  }

  protected correctHolder(card: QuaylineCard): void {
    this.modals
      .show('white', {
        childComponent: HolderFormComponent,
        cssClass: 'modal-100',
        parameters: {
          holder: holderOfCard(card),
          // Passing this callback puts the form in its mode for stored cards: the document is
          // locked, and the dialog stays open until changeHolder emits.
          saving: (change) => this.saves.changeHolder(card, change),
        },
      })
      .subscribe(({ end }) => {
        if (end === 'saved') this.asked.reload();
      });
  }

  protected block(card: QuaylineCard): void {
    // blockedUser decides the direction: if set the card is unblocked, otherwise blocked. Both
    // streams also emit when the member declines, so the page is left then too, but not after
    // 'stay'.
    const done$ = card.blockedUser ? this.standing.unblock(card) : this.standing.block(card);
    done$.subscribe(() => this.back());
  }

  protected remove(card: QuaylineCard): void {
    this.standing.remove(card).subscribe(() => this.back());
  }

  protected inviteAgain(card: QuaylineCard): void {
    this.standing.inviteAgain(card);
  }

  protected openCard(): void {
    this.analytics.logViewCardsQuayline();
    this.edited.setLastCardCreate(String(this.cardId));
    void this.router.navigateByUrl('/quay-line/qr-card');
  }

  protected back(): void {
    this.edited.setLastCardCreate(String(this.cardId));
    // Only a visit marked 'edit-card' hands its card on, or null if it never loaded; the 'edit'
    // flow hands on nothing. It is set before the navigation starts, to be in place for the next
    // page.
    if (this.flow.syncGetDataFlow() === 'edit-card') this.edited.setLeftCard(this.card());
    this.navigation.redirectToPreviusNavigation();
  }
}
