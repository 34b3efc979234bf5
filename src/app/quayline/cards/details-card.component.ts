/*
 * Frames projected content as a card, under a translated heading and, if allowed, a button for
 * changing it. The component changes nothing itself: a click only emits modified, and the parent
 * decides what follows. Since the button reads the same in each such part, its spoken label is
 * made from that text and the heading together.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';

/**
 * A part of what is known of a card, with the button that leads to its change:
 *
 *     <app-details-card heading="FOR_OTHER_ADULT.SUMMARY.METHOD_PAY" (modified)="…"> … </app-details-card>
 */
@Component({
  selector: 'app-details-card',
  imports: [AboutPipe, TranslatePipe],
  template: `
    <header>
      <h3>{{ heading() | translate }}</h3>
      @if (canModify()) {
        @let modify = 'COMMON.BUTTONS.BUTTON_3' | translate;
        <button
          type="button"
          class="button text small"
          [attr.aria-label]="modify | about: (heading() | translate)"
          (click)="modified.emit()"
        >
          {{ modify }}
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
      flex-wrap: wrap;
      align-items: center;
      min-block-size: 44px;
      /* The tap area of the button reaches into the card's edge. */
      margin: -10px -16px -6px 0;
      overflow-wrap: break-word;
    }

    h3 {
      flex: 1 0 40%;
    }

    .button {
      flex: none;
      max-inline-size: 100%;
      margin-inline-start: auto;
    }
  `,
  host: { class: 'card' },
})
export class DetailsCardComponent {
  /** A key. */
  readonly heading = input.required<string>();
  /**
   * When false, the button is left out altogether rather than disabled, so modified can't be
   * emitted.
   */
  readonly canModify = input(true);
  readonly modified = output();
}
