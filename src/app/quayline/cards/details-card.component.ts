import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * A part of what is known of a card, with the button that leads to its change:
 *
 *     <app-details-card heading="FOR_OTHER_ADULT.SUMMARY.METHOD_PAY" (modified)="…"> … </app-details-card>
 */
@Component({
  selector: 'app-details-card',
  imports: [TranslatePipe],
  template: `
    <header>
      <h3>{{ heading() | translate }}</h3>
      @if (action()) {
        <button type="button" class="button text small" (click)="modified.emit()">
          {{ action() | translate }}
          <span class="unseen">{{ heading() | translate }}</span>
        </button>
      }
    </header>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 10px;
      padding: 16px;
      overflow-wrap: anywhere;
    }

    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-block-size: 44px;
      /* The tap area of the button reaches into the card's edge. */
      margin: -10px -16px -6px 0;
    }

    .button {
      flex: none;
    }
  `,
  host: { class: 'card' },
})
export class DetailsCardComponent {
  /** A key, like the name of the button. Without a name nothing can be changed. */
  readonly heading = input.required<string>();
  readonly action = input('COMMON.BUTTONS.BUTTON_3');
  readonly modified = output();
}
