import { Component, input } from '@angular/core';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';

/**
 * One way on from a menu of changes. Whoever shows it hears the tap on it:
 *
 *     <app-option-card icon="corvenna-boat" [title]="…" [subtitle]="…" [id]="'change-hour'" (click)="…" />
 */
@Component({
  selector: 'app-option-card',
  imports: [IconComponent],
  template: `
    <button type="button" class="card row" [id]="id()">
      <corvenna-icon [name]="icon()" />
      <span class="grow">
        <strong>{{ title() }}</strong>
        <span class="small quiet">{{ subtitle() }}</span>
      </span>
      <corvenna-icon name="corvenna-arrow-simple-right-blue" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    .grow > * {
      display: block;
    }

    .quiet {
      white-space: pre-line;
    }
  `,
  // The id belongs to the button alone.
  host: { '[attr.id]': 'null', '[attr.title]': 'null' },
})
export class OptionCardComponent {
  readonly icon = input.required<IconName>();
  readonly title = input.required<string>();
  readonly subtitle = input('');
  readonly id = input.required<string>();
}
