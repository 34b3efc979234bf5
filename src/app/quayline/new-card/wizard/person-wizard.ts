import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import type { NewCard } from '../../../club-view/cards/card-save.service';
import { CardKind, CardUserType, usualAlias } from '../../../core/quayline/card-kinds';
import type { CardFlow } from '../../../core/quayline/flow-data.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import type { WizardHolder } from '../../../core/quayline/wizard-holder';
import {
  ChildrenDataService,
  FirstCardService,
  MyDataService,
} from '../../../core/quayline/wizard-holders';
import { StorageService } from '../../../core/storage/storage.service';
import { HOME, INFO } from '../../shell/back-table';
import { CardStep } from './card-step';
import { CardWizard, type WizardStep } from './card-wizard';

const WITH_FORM = '?openAddDataModal=true';

/** A card for somebody whose document the member has at hand: it is read or typed first. */
export abstract class PersonWizard extends CardWizard {
  abstract readonly person: WizardHolder<CardHolderData>;

  /** The card is there already: another member has made it for this one. */
  get isInvited(): boolean {
    return false;
  }

  /** Whoever has typed them knows their data: the summary only stays if something is wrong. */
  get isTyped(): boolean {
    return this.person.data?.scanned === false;
  }

  /** Opens the form with what is known. */
  correct(): void {
    void this.open(this.steps()[0].path + WITH_FORM);
  }

  /**
   * From the document to the proof of residence, if there is one to be given. Typed data are found again
   * at `typed`.
   */
  protected identitySteps(first: string, typed = first): readonly WizardStep[] {
    const { scanned, checked, resident, bonusData } = this.person.data ?? {};
    return [
      { path: first, isDone: scanned !== undefined },
      { path: CardStep.summary, isDone: !!checked, ...(this.isTyped && { wayBack: typed }) },
      ...(resident ? [{ path: CardStep.residence, isDone: bonusData !== undefined }] : []),
    ];
  }
}

/** For the member: the first card proves who they are, further ones take it from there. */
@Service()
export class OwnCardWizard extends PersonWizard {
  private readonly storage = inject(StorageService);
  override readonly kind = CardKind.mine;
  override readonly alias = usualAlias[CardUserType.own];
  override readonly person = inject(FirstCardService);
  override readonly choices = inject(MyDataService);

  override steps(): readonly WizardStep[] {
    const { paymentMethod, aliasCard } = this.choices.data ?? {};
    const payment = { path: CardStep.payment, isDone: !!paymentMethod };
    if (this.isFurther) return [payment, { path: CardStep.alias, isDone: !!aliasCard }];
    const first = CardStep.document;
    const identity = this.identitySteps(first, this.invitation ? first : first + WITH_FORM);
    const { scanned, resident } = this.person.data ?? {};
    // Whoever has scanned their document has a card at once, and chooses later what pays for it.
    if (scanned) return identity;
    if (!this.invitation) return [...identity, payment];
    return [...identity, ...(resident ? [{ path: CardStep.personalize, isDone: true }] : [])];
  }

  protected override get flow(): CardFlow {
    if (this.isFurther) return 'for-my';
    return this.invitation ? 'invitation' : 'new-activation';
  }

  protected override get beginning(): string {
    if (this.isFurther) return super.beginning;
    return this.invitation ? HOME : INFO;
  }

  protected override save(card: NewCard): Observable<QuaylineCard> {
    if (this.isFurther) return this.saves.saveFurtherCard(card);
    const person = this.person.data!;
    return this.invitation
      ? this.saves.acceptInvitation(this.invitation, person)
      : this.saves.saveFirstCard(person, card.paymentMethod);
  }

  protected override endAt(): string {
    return this.invitation ? CardStep.accepted : super.endAt();
  }

  protected override forget(): void {
    super.forget();
    this.person.clear();
  }

  override get isInvited(): boolean {
    return this.invitation !== null;
  }

  /** The member has a card of their own. */
  private get isFurther(): boolean {
    return this.flows.syncGetDataFlow() === 'for-my';
  }

  /** Somebody else pays for the card that is being accepted. */
  private get invitation(): QuaylineCard | null {
    return this.flows.syncGetDataFlow() === 'invitation'
      ? this.storage.getDataInvitationCard()
      : null;
  }
}

@Service()
export class MinorCardWizard extends PersonWizard {
  override readonly kind = CardKind.children;
  protected override readonly flow = 'for-child';
  override readonly alias = usualAlias[CardUserType.minor];
  override readonly person = inject(ChildrenDataService);
  override readonly choices = this.person;

  override steps(): readonly WizardStep[] {
    const { paymentMethod, aliasCard } = this.choices.data ?? {};
    return [
      ...this.identitySteps(''),
      { path: CardStep.payment, isDone: !!paymentMethod },
      { path: CardStep.alias, isDone: !!aliasCard },
    ];
  }

  protected override save(card: NewCard): Observable<QuaylineCard> {
    return this.saves.saveMinorCard(this.person.data!, card);
  }
}
