import { Component, input } from '@angular/core';
import { IconComponent, type IconName } from '../icon/icon.component';

/** Stands where something was expected: why it is missing, and the button that leads on. */
@Component({
  selector: 'app-warning',
  imports: [IconComponent],
  template: `
    <corvenna-icon class="ring" [name]="icon()" />
    <h2>{{ heading() }}</h2>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: 10px;
      padding: 28px 20px 20px;
      text-align: center;
    }
  `,
  host: { class: 'card', role: 'alert' },
})
export class WarningComponent {
  readonly icon = input.required<IconName>();
  readonly heading = input.required<string>();
}
