import { Component, ViewEncapsulation } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';

/**
 * The frame of the card service. Its outlets are the router's own: unlike the mobile kit's they keep
 * no page alive that was left, so each visit begins anew.
 */
@Component({
  selector: 'corvenna-quay-line',
  imports: [InPlaceDirective, RouterOutlet],
  template: '<router-outlet appInPlace />',
  styles: `
    corvenna-quay-line,
    corvenna-quay-line router-outlet + * {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-block-size: 0;
    }
  `,
  // The pages in the outlet are made by the router, which gives them no mark of this component.
  encapsulation: ViewEncapsulation.None,
})
export class QuayLineComponent {}
