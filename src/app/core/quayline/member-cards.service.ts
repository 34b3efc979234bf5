import { computed, effect, inject, Service, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { memberAnswer } from '../member/member-answer';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import { UserCardsService } from './user-cards.service';

/**
 * The member's cards, asked for as soon as somebody wants them and the card service is open to the
 * member. Who has seen them before has their codes also where a quay has no network.
 */
@Service()
export class MemberCardsService {
  private readonly clients = inject(UserCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  private readonly answer = memberAnswer('the Quayline cards', () =>
    this.clients.getListCardData(),
  );

  /** Null as long as nobody knows them. */
  readonly cards = this.answer.value;
  readonly isLoading = this.answer.isLoading;
  readonly hasFailed = this.answer.hasFailed;
  /** One that has been accepted, whoever boards with it. */
  readonly hasCard = computed(() => this.cards()?.some(({ enabled }) => enabled) === true);

  readonly isOpen = computed(
    () => this.members.isSignedIn() && this.flags()?.quaylineActive === true,
  );
  private readonly owner = computed(() => this.isOpen() && this.members.member().customerId);

  constructor() {
    effect(() => {
      if (this.owner()) untracked(() => this.answer.refresh());
    });
  }

  /** For a page that wants them as they are now. Those that nobody knows yet are on their way. */
  refresh(): void {
    if (this.cards() || this.hasFailed()) this.answer.refresh();
  }
}
