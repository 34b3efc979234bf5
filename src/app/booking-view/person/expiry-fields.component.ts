import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { DateUtils } from '../../core/utilities/date-utils';
import { DateComponent } from '../../ui-kit/field/date.component';
import { FieldComponent } from '../../ui-kit/field/field.component';
import type { PersonField } from './person-field';

/** When a document runs out, or that it never does; see `followPermanent`. */
@Component({
  selector: 'app-expiry-fields',
  imports: [DateComponent, FieldComponent, ReactiveFormsModule],
  template: `
    @let day = expiry();
    <app-field [label]="day.label" [messages]="day.messages ?? {}">
      <app-date [formControl]="day.control" [dateId]="day.id" [min]="today" [max]="max()" />
    </app-field>
    @if (permanent(); as permanent) {
      <label class="option">
        <input type="checkbox" [formControl]="permanent.control" [attr.id]="permanent.id" />
        {{ permanent.label }}
      </label>
    }
  `,
  styles: ':host { display: contents; }',
})
export class ExpiryFieldsComponent {
  readonly expiry = input.required<PersonField>();
  readonly permanent = input<PersonField<boolean>>();
  readonly max = input('01/01/2100');

  protected readonly today = DateUtils.today();
}
