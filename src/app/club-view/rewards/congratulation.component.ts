/*
 * Card with a voucher icon, a heading and lines of text, followed by whatever the parent puts
 * inside, such as buttons. The status role lets a screen reader announce it.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The member has a voucher more. What they can do now stands between the tags. */
@Component({
  selector: 'app-congratulation',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon class="ring" name="corvenna-coupon" />
    <h2>{{ heading() | translate }}</h2>
    @for (text of texts(); track text) {
      <p>{{ text | translate }}</p>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: 12px;
      padding: 28px 20px 20px;
      text-align: center;
    }
  `,
  host: { class: 'card', role: 'status' },
})
export class CongratulationComponent {
  /** Keys. */
  readonly heading = input.required<string>();
  /**
   * Each line is tracked by its own text, so no two in the list should be equal.
   */
  readonly texts = input.required<readonly string[]>();
}
