/*
 * Shows a reward's photo, cropped to fill a height of 104px unless --picture sets another, or a
 * gift icon in a box of that height.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** What a reward looks like, or a present where nobody has photographed it. */
@Component({
  selector: 'app-reward-picture',
  imports: [IconComponent],
  template: `
    @if (url(); as url) {
      <img [src]="url" alt="" />
    } @else {
      <div class="art"><corvenna-icon name="corvenna-gift" /></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    img {
      display: block;
      inline-size: 100%;
      block-size: var(--picture, 104px);
      object-fit: cover;
    }

    .art {
      block-size: var(--picture, 104px);
    }

    :host(.old) {
      filter: grayscale(1);
    }
  `,
})
export class RewardPictureComponent {
  /**
   * An empty string gives the icon too, as the template only asks whether there is a value.
   */
  readonly url = input<string>();
}
