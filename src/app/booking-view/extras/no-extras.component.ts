import { Component, input, type Signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IconName } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';

/** The question what can be added, of which a resource knows the same. */
export interface AskedOffer {
  readonly isLoading: Signal<boolean>;
  readonly error: Signal<unknown>;
  reload(): unknown;
}

/**
 * Stands where extras could be chosen, as long as there are none: the answer is awaited, or has to be
 * asked for again, or nothing is on offer. What it holds is said where the answer is missing.
 */
@Component({
  selector: 'app-no-extras',
  imports: [LoadFailureComponent, PlaceholderComponent, TranslatePipe, WarningComponent],
  template: `
    @if (offer().isLoading()) {
      <app-placeholder shape="rows" />
    } @else if (offer().error()) {
      <app-load-failure heading="EDIT_EXTRAS.FAILED" (retried)="offer().reload()">
        <ng-content />
      </app-load-failure>
    } @else {
      <app-warning [icon]="icon()" [heading]="'EDIT_EXTRAS.NOT_OFFERED' | translate" />
    }
  `,
})
export class NoExtrasComponent {
  readonly offer = input.required<AskedOffer>();
  /** Of what isn't on offer. */
  readonly icon = input<IconName>('corvenna-warning');
}
