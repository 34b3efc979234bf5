import { Component, input, model } from '@angular/core';
import { RadioListComponent, type RadioOption } from '../../ui-kit/radio-list/radio-list.component';

/**
 * Something that may come along, and of which size. Its choice is missing while it doesn't come, and
 * empty until the size is chosen.
 */
@Component({
  selector: 'app-optional-extra',
  imports: [RadioListComponent],
  template: `
    <label class="option strong">
      <input
        type="checkbox"
        role="switch"
        [id]="switchId()"
        [checked]="choice() !== undefined"
        (change)="choice.set(choice() === undefined ? '' : undefined)"
      />
      {{ label() }}
    </label>
    @if (choice() !== undefined) {
      @if (heading(); as heading) {
        <p class="small quiet">{{ heading }}</p>
      }
      <corvenna-radio-list
        [label]="label()"
        [options]="options()"
        [value]="choice()"
        (valueChange)="choice.set($event)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    p,
    corvenna-radio-list {
      display: block;
      padding-inline-start: 60px;
    }
  `,
})
export class OptionalExtraComponent {
  readonly label = input.required<string>();
  readonly switchId = input.required<string>();
  /** What the sizes are about, where the label doesn't say it. */
  readonly heading = input('');
  readonly options = input.required<readonly RadioOption[]>();
  readonly choice = model<string>();
}
