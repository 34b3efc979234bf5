import { computed, inject, linkedSignal, Service } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import type { QuaylineCard } from './quayline-card';
import { UserCardsService } from './user-cards.service';

interface Told {
  readonly customerId: string;
  readonly cards?: readonly QuaylineCard[];
}

/**
 * The member's cards, asked for as soon as somebody wants them and the card service is open to the
 * member. What was there stays while they are asked for again, and where a quay has no network.
 */
@Service()
export class MemberCardsService {
  private readonly clients = inject(UserCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());

  readonly isOpen = computed(
    () => this.members.isSignedIn() && this.flags()?.quaylineActive === true,
  );
  private readonly asked = rxResource({
    params: () => (this.isOpen() ? this.members.member().customerId : undefined),
    stream: () => this.clients.getListCardData(),
  });
  readonly isLoading = this.asked.isLoading;
  readonly hasFailed = computed(() => this.asked.error() !== undefined);

  /** Undefined until they are known. */
  readonly cards = linkedSignal<Told, readonly QuaylineCard[] | undefined>({
    source: () => ({
      customerId: this.members.member().customerId,
      cards: this.asked.hasValue() ? this.asked.value() : undefined,
    }),
    computation: ({ customerId, cards }, before) =>
      cards ?? (before?.source.customerId === customerId ? before.value : undefined),
  }).asReadonly();
  /** One that has been accepted, whoever boards with it. */
  readonly hasCard = computed(() => this.cards()?.some(({ enabled }) => enabled) === true);

  /** For a page that wants them as they are now. */
  refresh(): void {
    this.asked.reload();
  }
}
