/*
 * Shows two figures side by side, the vouchers that can be used and those that wait, with a button
 * that leads to the latter. It neither counts nor scrolls: the numbers come from the parent, and
 * the tap goes back to it. With huge type the cards stand one below the other.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** How many vouchers there are, and the way down to those that wait. */
@Component({
  selector: 'app-coupons-links',
  imports: [TranslatePipe],
  template: `
    <p class="card">
      <strong class="figure">{{ toUse() }}</strong>
      {{ texts + 'TEXT_1' | translate }}
      @if (toUse()) {
        <span class="small quiet">{{ texts + 'TEXT_2' | translate }}</span>
      }
    </p>
    <p class="card">
      <strong class="figure">{{ pending() }}</strong>
      {{ texts + 'TEXT_3' | translate }}
      <button
        type="button"
        class="button text small"
        [disabled]="!pending()"
        (click)="buttonClicked.emit()"
      >
        {{ texts + 'TEXT_4' | translate }}
      </button>
    </p>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: 12px;
    }

    :host-context(.huge-type) {
      grid-template-columns: minmax(0, 1fr);
    }

    .card {
      display: grid;
      align-content: start;
      justify-items: start;
      padding: 12px 14px 4px;
    }

    .figure {
      color: var(--sea-700);
    }

    .button {
      padding: 0;
      text-align: start;
    }
  `,
})
export class CouponsLinksComponent {
  /**
   * At 0 the figure stays and just the small line below it is left out.
   */
  readonly toUse = input.required<number>();
  /**
   * At 0 the button is disabled, so buttonClicked is not emitted when there is nothing to go to.
   */
  readonly pending = input.required<number>();
  readonly buttonClicked = output<void>();

  protected readonly texts = 'COUPONS.COUPONS_LINKS.TEXTS.';
}
