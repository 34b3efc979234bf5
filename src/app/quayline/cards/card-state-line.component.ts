import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { cardState } from './card-groups';
import { holderName } from './card-texts';

/** Why a card can't be used, if so: who has blocked it, or who has yet to accept it. */
@Component({
  selector: 'app-card-state-line',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (told(); as told) {
      <corvenna-icon name="corvenna-lock" />
      {{ told.text | translate: told }}
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 6px;
      align-items: baseline;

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

  protected readonly told = computed(() => {
    const card = this.card();
    switch (cardState(card)) {
      case 'pending':
        return { text: 'NEW_CARD.PENDING', name: holderName(card) };
      case 'blocked':
        return { text: 'NEW_CARD.BLOCK', name: StringUtils.personName(card.blockedUser) };
      default:
        return undefined;
    }
  });
}
