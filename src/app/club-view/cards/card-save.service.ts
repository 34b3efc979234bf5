import { inject, Service } from '@angular/core';
import { concatMap, EMPTY, from, map, type Observable, of, tap } from 'rxjs';
import { DeepLinkService } from '../../core/links/deep-link.service';
import { endsWithMember } from '../../core/member/ends-with-member';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { CardUserType, FIRST_CARD_ALIAS } from '../../core/quayline/card-kinds';
import type {
  QuaylineCardRequest,
  QuaylineHolder,
  QuaylineVehicle,
} from '../../core/quayline/card-requests';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import { cardOf, type QuaylineCard } from '../../core/quayline/quayline-card';
import { UserCardsService } from '../../core/quayline/user-cards.service';
import type { CardHolderData, VehicleCardData } from '../../core/quayline/wizard-data';
import { KeptList } from '../../core/storage/kept-list';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import {
  cardRecord,
  holderOfCard,
  holderOfMember,
  holderRecord,
  isOwnCard,
  ownCard,
  ownerRecord,
  vehicleRecord,
} from './card-records';

/** What every new card has, whoever boards with it. */
export interface NewCard {
  readonly alias: string;
  readonly paymentMethod?: QuaylinePaymentMethod;
}

interface Wish {
  readonly holder: QuaylineHolder;
  readonly vehicle?: QuaylineVehicle;
  readonly card: Partial<QuaylineCardRequest>;
}

/** What is stored of the card that is being made. */
interface Attempt {
  /** Whose it is, and for whom or for which vehicle. */
  readonly subject: string;
  readonly quaylineUserId?: number;
  readonly quaylineVehicleId: number;
}

/** It was asked for, and no answer has come yet. */
interface OpenCard extends Attempt {
  readonly alias: string;
  readonly sentAt: number;
}

/** Milliseconds after which a card that has come of it was seen in the wallet. */
const DAY = 24 * 60 * 60 * 1000;

/**
 * Saves cards of the card service. A new one needs its holder first, and a vehicle's card its vehicle
 * before that. Whoever tries again goes on with what is stored, so that nobody gets two cards, also when the app
 * was closed upon a lost answer.
 */
@Service()
export class CardSaveService {
  private readonly userCards = inject(UserCardsService);
  private readonly memberCards = inject(MemberCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly edited = inject(EditDataService);
  private readonly loading = inject(LoadingService);
  private readonly storage = inject(StorageService);
  private readonly links = inject(DeepLinkService);

  private readonly attempt = endsWithMember<Attempt | null>(null);
  private readonly open = new KeptList<OpenCard>(this.storage, StorageKey.openCards);
  private readonly saved = endsWithMember<QuaylineCard | null>(null);

  /** The card that was made or accepted last, as the server holds it. */
  get savedCard(): QuaylineCard | null {
    return this.saved.value;
  }

  /** The next card is another one, unless this one may have been made and the member wants the same again. */
  forgetAttempt(): void {
    this.attempt.next(null);
  }

  /**
   * The own card of a member who has none. One that they have made on another phone meanwhile is it.
   * What pays for it may be chosen later.
   */
  saveFirstCard(
    holder: CardHolderData,
    paymentMethod?: QuaylinePaymentMethod,
  ): Observable<QuaylineCard> {
    const card = { alias: FIRST_CARD_ALIAS, paymentMethod };
    return this.create(() => this.personal(CardUserType.own, holder, card), isOwnCard);
  }

  /** Another own card: who the member is stands on the first. */
  saveFurtherCard(card: NewCard): Observable<QuaylineCard> {
    return this.create((cards) => this.personal(CardUserType.own, this.memberFrom(cards), card));
  }

  saveMinorCard(holder: CardHolderData, card: NewCard): Observable<QuaylineCard> {
    return this.create(() => this.personal(CardUserType.minor, holder, card));
  }

  /** Goes to `email` as an invitation, and is good for nothing until that is accepted. */
  saveAdultCard(holder: CardHolderData, card: NewCard, email: string): Observable<QuaylineCard> {
    return this.create((cards) => {
      const { name = '', firstSurname, secondSurname } = this.memberFrom(cards);
      const nameInvitation = [name, firstSurname, secondSurname].filter(Boolean).join(' ');
      const wish = this.personal(CardUserType.other, holder, card);
      return {
        holder: { ...wish.holder, nameInvitation },
        card: {
          ...wish.card,
          enabled: false,
          inviteMail: email,
          nameInvitation,
          blockedUser: name,
        },
      };
    });
  }

  saveVehicleCard(vehicle: VehicleCardData, card: NewCard): Observable<QuaylineCard> {
    return this.create((cards) => ({
      ...this.personal(CardUserType.vehicle, this.memberFrom(cards), card),
      vehicle: vehicleRecord(vehicle, this.memberId),
    }));
  }

  /**
   * Accepts a card that another member has made for this one, and goes on paying for. Whoever has a card
   * already tells nothing more about themselves.
   */
  acceptInvitation(invited: QuaylineCard, holder?: CardHolderData): Observable<QuaylineCard> {
    return this.memberCards.current(invited).pipe(
      // Only the answer that said so was lost, or it came to another phone.
      concatMap((card) => (card.enabled ? of(card) : this.accept(card, holder))),
      tap((card) => {
        this.links.resetDeepLinkData();
        this.storage.setDataInvitationCard(null);
        this.present(card);
      }),
    );
  }

  /** Names a stored card anew, or lets something else pay for it. All else of it stays. */
  changeCard(
    card: QuaylineCard,
    change: Partial<Pick<QuaylineCardRequest, 'alias' | 'quaylinePaymentId'>>,
  ): Observable<QuaylineCard> {
    return this.memberCards
      .current(card)
      .pipe(concatMap((current) => this.saveCard(cardRecord(current, change))));
  }

  /** Corrects this much of who boards with a stored card. */
  changeHolder(card: QuaylineCard, change: Partial<CardHolderData>): Observable<QuaylineHolder> {
    return this.memberCards.current(card).pipe(
      concatMap((current) => {
        const { quaylineUserId, memberId, userType, residenceValidated } = current;
        const holder = { ...holderOfCard(current), ...change };
        return this.memberCards.changing(
          this.userCards.saveUserData({
            ...holderRecord(holder, { quaylineUserId, memberId, userType }),
            // That the register has confirmed it holds, whether they board as a resident or not.
            residenceValidated,
            residenceValidatedResponse: residenceValidated,
          }),
        );
      }),
    );
  }

  private get memberId(): number {
    return Number(this.members.userData.customerId);
  }

  /** From their own card, or else as the club knows them. */
  private memberFrom(cards: readonly QuaylineCard[]): CardHolderData {
    const { userData } = this.members.userData;
    const card = ownCard(cards, userData.numDoc);
    return card ? holderOfCard(card) : holderOfMember(userData);
  }

  private personal(
    userType: CardUserType,
    person: CardHolderData,
    { alias, paymentMethod }: NewCard,
  ): Wish {
    const record = userType === CardUserType.vehicle ? ownerRecord : holderRecord;
    return {
      holder: record(person, { quaylineUserId: null, memberId: this.memberId, userType }),
      card: {
        memberId: this.memberId,
        alias,
        quaylinePaymentId: paymentMethod?.quaylinePaymentId ?? null,
      },
    };
  }

  private accept(invited: QuaylineCard, holder?: CardHolderData): Observable<QuaylineCard> {
    const { quaylineUserId, memberId } = invited;
    const { numDoc } = this.members.userData.userData;
    const role = { quaylineUserId, memberId, userType: CardUserType.other };
    const person$ = holder
      ? of(holder)
      : this.userCards.getListCardData().pipe(map((cards) => this.memberFrom(cards)));
    return person$.pipe(
      map((person) => holderRecord({ ...person, personalDocumentNumber: numDoc }, role)),
      concatMap((record) => this.userCards.saveUserData(record)),
      concatMap(() => this.memberCards.current(invited)),
      concatMap((card) => {
        const { nameInvitation } = card;
        return this.saveCard(cardRecord(card, { enabled: true, nameInvitation }));
      }),
    );
  }

  /** Unless the member has what is wanted already. */
  private create(
    wish: (cards: readonly QuaylineCard[]) => Wish,
    isThere: (card: QuaylineCard) => boolean = () => false,
  ): Observable<QuaylineCard> {
    return from(this.open.found).pipe(
      concatMap(() => this.userCards.getListCardData()),
      concatMap((cards) => {
        const { holder, vehicle, card } = wish(cards);
        const { memberId, userType, document } = holder;
        const subject = [memberId, userType, document, vehicle?.vehicleLicense].join(' ');
        const earlier =
          this.attempt.value?.subject === subject
            ? this.attempt.value
            : this.open.all().find(
                (one) =>
                  one.subject === subject &&
                  // Of their own a member may want several.
                  (userType !== CardUserType.own || one.alias === card.alias) &&
                  Date.now() - one.sentAt < DAY,
              );
        // The server may have made the card, and only its answer was lost.
        const made = cards.find(({ quaylineUserId }) => quaylineUserId === earlier?.quaylineUserId);
        const there = made ? undefined : cards.find(isThere);
        if (there) return of(there);

        return this.saveVehicle(vehicle, earlier).pipe(
          tap((quaylineVehicleId) => this.attempt.next({ ...earlier, subject, quaylineVehicleId })),
          concatMap((quaylineVehicleId) =>
            this.userCards
              .saveUserData({ ...holder, quaylineUserId: earlier?.quaylineUserId ?? null })
              .pipe(
                map(({ quaylineUserId }) => ({
                  quaylineUserId: quaylineUserId!,
                  quaylineVehicleId,
                })),
              ),
          ),
          tap((stored) => this.attempt.next({ subject, ...stored })),
          concatMap((stored) => {
            const record = cardRecord(made ?? null, { ...card, ...stored });
            const open = { subject, ...stored, alias: record.alias, sentAt: Date.now() };
            // Whoever left it and tried again would have two.
            return this.loading.untilKnown(
              from(this.keep(subject, open)).pipe(
                // Whoever has signed in meanwhile isn't to have it.
                concatMap(() => (this.attempt.value ? this.saveCard(record) : EMPTY)),
                tap(() => void this.keep(subject)),
              ),
            );
          }),
        );
      }),
      tap((card) => this.present(card)),
    );
  }

  private keep(subject: string, ...open: readonly OpenCard[]): Promise<void> {
    return this.open.change((all) => [...all.filter((one) => one.subject !== subject), ...open]);
  }

  /** Gives 0 where there is none. */
  private saveVehicle(vehicle: QuaylineVehicle | undefined, earlier?: Attempt): Observable<number> {
    if (!vehicle) return of(0);
    return this.userCards
      .saveVehicleData({ ...vehicle, quaylineVehicleId: earlier?.quaylineVehicleId ?? null })
      .pipe(map((stored) => stored.quaylineVehicleId!));
  }

  private saveCard(record: QuaylineCardRequest): Observable<QuaylineCard> {
    return this.memberCards.changing(this.userCards.saveDataCard(record).pipe(map(cardOf)));
  }

  /** The wallet shows it first. */
  private present(card: QuaylineCard): void {
    this.saved.next(card);
    this.edited.setLastCardCreate(String(card.quaylineId));
  }
}
