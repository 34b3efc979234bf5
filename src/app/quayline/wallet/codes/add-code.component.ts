/*
 * Asks for a code and sends it for one card or for several at once. The typed text, the checkbox
 * for others and the ticks are signals; code() and ids() follow from them, enable the button and
 * are what apply() sends. A refusal stays in the dialog beside the field, success closes it with
 * an AppliedCode, and closing it by hand answers null. A vehicle card gets its own texts and is
 * offered the vehicle list alone.
 */
import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isRefusal } from '../../../core/errors/refusal';
import { serverText } from '../../../core/errors/server-text';
import { LoadingService } from '../../../core/messages/loading.service';
import { PromosService } from '../../../core/quayline/promos.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { type CardLists, isActiveCard } from '../../cards/card-groups';
import { CardChoiceComponent } from './card-choice.component';

const texts = 'MODAL_PROMO.';

/**
 * Shown by explain() when a card that isn't active is tapped in a list. The button and closing
 * both answer null, so nothing depends on how it ends.
 */
const guestCards = notice({
  selector: 'corvenna-modal-invalid-code',
  icon: 'corvenna-info',
  heading: texts + 'USE_GUEST',
  texts: [texts + 'USE_GUEST_DESCRIPTION'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: null }],
  closeAnswer: null,
});

/**
 * The dialog's answer on success. CardCodesService spreads it into the inputs of the result
 * dialog, so the names here must match the inputs there.
 */
export interface AppliedCode {
  readonly code: string;
  /** On how many cards, where the member has chosen them. */
  readonly numberPromo?: number;
}

/** Takes a client's code, or a promotion's for vehicles, for a card and others with it. */
@Component({
  selector: 'corvenna-modal-promo',
  imports: [CardChoiceComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      onCard
      [heading]="texts + 'TITLE' + ofVehicle() | translate"
      (closed)="close(null)"
    >
      <form id="card-code" (submit)="$event.preventDefault(); apply()">
        <label class="field" [class.invalid]="refusal()">
          <span>{{ texts + 'INPUT' + ofVehicle() | translate }}</span>
          <input
            #field
            id="promoCode"
            autocomplete="off"
            autocapitalize="characters"
            spellcheck="false"
            enterkeyhint="go"
            aria-describedby="card-code-error"
            [value]="typed()"
            (input)="type(field.value)"
          />
        </label>
        <p class="field-error" id="card-code-error" aria-live="polite">
          {{ refusal() | translate }}
        </p>
      </form>
      <label class="option">
        <input
          type="checkbox"
          [checked]="isForOthers()"
          (change)="isForOthers.set(!isForOthers())"
        />
        {{ texts + 'CHECKBOX' | translate }}
      </label>
      @if (isForOthers()) {
        @for (list of choices(); track list.heading) {
          <h3>{{ list.heading | translate }}</h3>
          <corvenna-checkbox-list
            onlyActive
            [label]="list.heading | translate"
            [cards]="list.cards"
            [(chosen)]="ticked"
            (refused)="explain()"
          />
        }
      }
      <button actions class="button" form="card-code" [disabled]="!code() || !ids().length">
        {{ 'COMMON.BUTTONS.APPLY_CODE' + (isForOthers() ? '_ALL' : '') | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class AddCodeComponent extends ModalBase<AppliedCode | null> {
  private readonly promos = inject(PromosService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  readonly card = input.required<QuaylineCard>();
  readonly lists = input.required<CardLists>();

  protected readonly texts = texts;
  protected readonly typed = signal('');
  /** Keyboards add a space to a word that they propose. */
  protected readonly code = computed(() => this.typed().trim());
  /** The company's words, or a key. */
  protected readonly refusal = signal('');
  protected readonly isForOthers = signal(false);

  /**
   * The card that the dialog was opened for decides texts and lists, whatever is ticked later.
   */
  private readonly isVehicle = computed(() => Boolean(this.card().vehicleType));
  /**
   * The end of a key: 'TITLE' becomes 'TITLE_VEHICLE' for a vehicle, so a key that it is added to
   * needs both forms.
   */
  protected readonly ofVehicle = computed(() => (this.isVehicle() ? '_VEHICLE' : ''));
  protected readonly choices = computed(() => {
    const { mine, otherUser, vehicle } = this.lists();
    const lists = this.isVehicle()
      ? [{ heading: texts + 'TITLE_VEHICLE_CARDS', cards: vehicle }]
      : [
          { heading: texts + 'TITLE_MY_CARDS', cards: mine },
          { heading: texts + 'TITLE_OTHER_CARDS', cards: otherUser },
        ];
    // A list without cards would leave a bare heading.
    return lists.filter(({ cards }) => cards.length);
  });
  /**
   * The cards that can be ticked, over all lists on offer. ticked() and ids() both start from
   * here, so a card that isn't active never gets in by way of the lists.
   */
  private readonly open = computed(() =>
    this.choices().flatMap(({ cards }) => cards.filter(isActiveCard)),
  );
  /** To begin with, all cards of the same holder. */
  protected readonly ticked = linkedSignal<ReadonlySet<number>>(() => {
    // With active cards 1 and 2 of holder 7 and card 3 of holder 9, opening from card 1 ticks 1
    // and 2. New lists or another card start this afresh and drop the member's own ticks.
    const { quaylineUserId: holder } = this.card();
    const same = this.open().filter(({ quaylineUserId }) => quaylineUserId === holder);
    return new Set(same.map(({ quaylineId }) => quaylineId));
  });
  protected readonly ids = computed(() => {
    // With 1 and 2 ticked this gives [1, 2], and [1] once the checkbox for others is off again;
    // the ticks themselves are kept for when it comes back on. Without a tick it is empty, which
    // disables the button.
    const chosen = this.open().filter(({ quaylineId }) => this.ticked().has(quaylineId));
    return (this.isForOthers() ? chosen : [this.card()]).map(({ quaylineId }) => quaylineId);
  });

  constructor() {
    super();
    // The required view query throws when it is read before the field exists, so the focus waits
    // for the first render.
    afterNextRender(() => this.field().nativeElement.focus());
  }

  protected type(text: string): void {
    this.typed.set(text);
    // A refusal speaks of the code that was sent, so it goes as soon as the text changes.
    this.refusal.set('');
  }

  protected explain(): void {
    this.modals.show('internalWhite', guestCards);
  }

  protected apply(): void {
    // Read once, before the request: what is typed or ticked while it runs must not change the
    // code and the count that are reported.
    const [code, ids] = [this.code(), this.ids()];
    const numberPromo = this.isForOthers() ? ids.length : undefined;
    this.loading.during(this.promos.addPromoCode(code, ids.map(String))).subscribe({
      next: () => this.close({ code, numberPromo }),
      error: (error: unknown) => {
        // Only a refusal is an answer about the code. RxJS throws anything else again outside this
        // subscription, for the app's general error handling.
        if (!isRefusal(error)) throw error;
        this.refusal.set(serverText(error) ?? 'COMMON.PROMO_ERROR');
      },
    });
  }
}
