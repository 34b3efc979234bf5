/*
 * Shows one of two badges on a card with a resident bonus: the place once the residence is
 * validated, a warning until then. A card without the bonus gets no badge.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { discountPlace } from './card-texts';

/** Says of a card whose holder boards as a resident where they live, or that nobody has proved it. */
@Component({
  selector: 'app-resident-badge',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (card().bonusResidence) {
      @if (card().residenceValidated) {
        <span class="badge good">
          <corvenna-icon name="corvenna-check-circle" />
          {{ 'CARD_QR.RESIDENT_TEXT' | translate }} {{ place() }}
        </span>
      } @else {
        <span class="badge waiting">
          <corvenna-icon name="corvenna-warning" />
          {{ 'CARD_QR.NO_RESIDENT_TEXT' | translate }}
        </span>
      }
    }
  `,
})
export class ResidentBadgeComponent {
  readonly card = input.required<QuaylineCard>();

  /**
   * Computed lazily: the place is worked out when the template reads it, which happens in the
   * validated branch alone.
   */
  protected readonly place = computed(() => discountPlace(this.card()));
}
