import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { cardState } from './card-groups';
import { holderName } from './card-texts';

/** Why a card can't be used, if so: who has blocked it, who has yet to accept it, or that a trip is unpaid. */
@Component({
  selector: 'app-card-state-line',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (told(); as told) {
      <corvenna-icon [name]="told.icon" />
      {{ told.text | translate: told }}
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 6px;
      align-items: baseline;
      overflow-wrap: anywhere;

      &:empty {
        display: none;
      }
    }

    corvenna-icon {
      align-self: center;
      inline-size: 16px;
      block-size: 16px;
    }
  `,
})
export class CardStateLineComponent {
  readonly card = input.required<QuaylineCard>();
  /** All cards of the member are locked for what they owe. */
  readonly isUnpaid = input(false);

  protected readonly told = computed(() => {
    const card = this.card();
    const icon = 'corvenna-lock';
    switch (cardState(card)) {
      case 'pending':
        return { icon: 'corvenna-clock', text: 'NEW_CARD.PENDING', name: holderName(card) };
      case 'blocked':
        return { icon, text: 'NEW_CARD.BLOCK', name: StringUtils.personName(card.blockedUser) };
      default:
        return this.isUnpaid() ? { icon, text: 'RESERVATION_DATA.TEXTS.TEXT_16' } : undefined;
    }
  });
}
