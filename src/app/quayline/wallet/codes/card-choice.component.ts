/*
 * Draws a list of cards as checkboxes and keeps the set of ticked ids in a model that it shares
 * with its parent. With onlyActive, a card that isn't active becomes a button with a lock, which
 * changes no tick and just emits refused; what is then explained is up to the parent. Several
 * lists may share one set, as each touches the ids of its own cards alone.
 */
import { booleanAttribute, Component, input, model, output } from '@angular/core';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { isActiveCard } from '../../cards/card-groups';
import { CardNamePipe } from '../../cards/card-name.pipe';
import { holderName } from '../../cards/card-texts';

/** Any number of cards out of a list: `<corvenna-checkbox-list [cards]="cards" [(chosen)]="ids" />`. */
@Component({
  selector: 'corvenna-checkbox-list',
  imports: [CardNamePipe, IconComponent],
  template: `
    @for (card of cards(); track card.quaylineId) {
      @if (onlyActive() && !isActive(card)) {
        <button type="button" class="option off" (click)="refused.emit()">
          <corvenna-icon name="corvenna-lock" />
          <span>
            <strong>{{ card | cardName }}</strong>
            <span class="quiet small">{{ nameOf(card) }}</span>
          </span>
          <corvenna-icon name="corvenna-info" />
        </button>
      } @else {
        <label class="option">
          <input
            type="checkbox"
            [checked]="chosen().has(card.quaylineId)"
            (change)="toggle(card.quaylineId)"
          />
          <span>
            <strong>{{ card | cardName }}</strong>
            <span class="quiet small">{{ nameOf(card) }}</span>
          </span>
        </label>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
    }

    .option > span {
      flex: 1;
      min-inline-size: 0;
      overflow-wrap: anywhere;
      text-align: start;

      > * {
        display: block;
      }
    }

    .off {
      padding-inline: 0;
      border: 0;
      background: none;

      > corvenna-icon {
        color: var(--ink-2);
      }
    }
  `,
  host: { role: 'group', '[attr.aria-label]': 'label()' },
})
export class CardChoiceComponent {
  /** What the cards have in common, for screen readers. */
  readonly label = input.required<string>();
  readonly cards = input.required<readonly QuaylineCard[]>();
  /**
   * Ids, not cards. It may hold ids that are not in this list; they stay as they are.
   */
  readonly chosen = model.required<ReadonlySet<number>>();
  /** The others can't be chosen: a tap asks why. */
  readonly onlyActive = input(false, { transform: booleanAttribute });
  readonly refused = output<void>();

  /**
   * Templates reach only members of the class, so the two imported functions are passed on here.
   */
  protected readonly isActive = isActiveCard;
  protected readonly nameOf = holderName;

  protected toggle(id: number): void {
    // A copy, since a signal given the same Set again sees no change and would tell nobody.
    const ids = new Set(this.chosen());
    // The answer of delete() says whether the id was there: from {1, 2}, toggling 2 leaves {1},
    // and toggling 3 gives {1, 2, 3}.
    if (!ids.delete(id)) ids.add(id);
    this.chosen.set(ids);
  }
}
