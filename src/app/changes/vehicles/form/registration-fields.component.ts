import { Component, input, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';

/** A number plate for each vehicle, kept as it is typed. */
@Component({
  selector: 'app-registration-fields',
  imports: [FieldComponent, LongestDirective, FormsModule, TranslatePipe],
  template: `
    @for (registration of registrations(); track $index) {
      @let number = isNumbered() || registrations().length > 1 ? $index + 1 : '';
      <app-field
        [label]="(label() | translate) + ' ' + number"
        [messages]="{ required: 'UPDATE_CAR_REGISTRATION.ERROR' }"
      >
        <input
          required
          [minlength]="shortest()"
          [appLongest]="30"
          autocomplete="off"
          autocapitalize="characters"
          spellcheck="false"
          [id]="fieldId() + (number && $index)"
          [ngModel]="registration"
          (ngModelChange)="type($index, $event)"
        />
      </app-field>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class RegistrationFieldsComponent {
  readonly registrations = model.required<readonly string[]>();
  readonly label = input('UPDATE_CAR_REGISTRATION.LABEL1');
  /** Several fields, or numbered ones, have their place from 0 behind it. */
  readonly fieldId = input.required<string>();
  /** Also while there is only one. */
  readonly isNumbered = input(false);
  /** Shorter ones look wrong; they are taken all the same. */
  readonly shortest = input<number | null>(null);

  protected type(index: number, registration: string): void {
    this.registrations.update((all) => all.map((one, at) => (at === index ? registration : one)));
  }
}
