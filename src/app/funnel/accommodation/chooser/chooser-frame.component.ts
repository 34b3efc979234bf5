/*
 * Lays out a dialog as a column: a bar with the heading and a close button, then content marked
 * "above", the cards, and content marked "below". Unmarked content lands among the cards, which
 * take the remaining height and scroll by themselves, so the other parts stay in view. The frame
 * doesn't close anything: it only emits closed, and its user has to act on that.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** A dialog that fills the screen: only the cards in it scroll. */
@Component({
  selector: 'app-chooser-frame',
  imports: [IconComponent, TranslatePipe],
  template: `
    <header>
      <h2 id="chooser-heading">{{ heading() }}</h2>
      <button
        type="button"
        class="icon-button"
        [attr.aria-label]="'COMMON.BUTTONS.CLOSE' | translate"
        (click)="closed.emit()"
      >
        <corvenna-icon name="corvenna-cancel-2" />
      </button>
    </header>
    <ng-content select="[above]" />
    <div class="cards"><ng-content /></div>
    <ng-content select="[below]" />
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-block-size: 0;
      outline: 0;
    }

    header {
      display: flex;
      flex: none;
      align-items: center;
      gap: 8px;
      padding: calc(8px + var(--safe-top)) 6px 8px 16px;
      background: var(--sea);
      color: #fff;
    }

    h2 {
      flex: 1;
      min-inline-size: 0;
      font-size: 1.12rem;
      overflow-wrap: break-word;
    }

    .cards {
      display: grid;
      flex: 1;
      grid-template-columns: minmax(0, 1fr);
      gap: 16px;
      grid-auto-rows: max-content;
      min-block-size: 0;
      padding: 16px 16px calc(24px + var(--safe-bottom));
      overflow-y: auto;
      overscroll-behavior: contain;
      background: var(--ground);
    }
  `,
  host: {
    role: 'dialog',
    'aria-modal': 'true',
    tabindex: '-1',
    'aria-labelledby': 'chooser-heading',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChooserFrameComponent {
  /**
   * Shown as it is given, so a text key must be translated before it is passed in. It also names
   * the dialog for screen readers.
   */
  readonly heading = input.required<string>();
  /** The close icon was tapped. */
  readonly closed = output<void>();
}
