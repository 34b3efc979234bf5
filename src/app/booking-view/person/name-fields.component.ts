import { booleanAttribute, Component, computed, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';

const names = [
  { id: 'name', label: 'LABEL_1', missing: 'VALIDATOR_2', autofill: 'given-name' },
  { id: 'last-name', label: 'LABEL_2', missing: 'VALIDATOR_3', autofill: 'family-name' },
  { id: 'second-last-name', label: 'LABEL_3', missing: 'VALIDATOR_3_1', autofill: 'off' },
] as const;

/** What somebody is called. */
@Component({
  selector: 'app-name-fields',
  imports: [FieldComponent, LongestDirective, ReactiveFormsModule, TranslatePipe],
  template: `
    @for (field of fields(); track field.id) {
      <app-field
        [label]="'CHECKOUT.PASSENGER.LABELS.' + field.label | translate"
        [messages]="field.messages"
      >
        <input
          autocapitalize="words"
          autocorrect="off"
          spellcheck="false"
          [appLongest]="30"
          [formControl]="field.control"
          [id]="field.id + place()"
          [autocomplete]="isOwn() ? field.autofill : 'off'"
        />
      </app-field>
    }
  `,
  styles: ':host { display: contents; }',
})
export class NameFieldsComponent {
  /** Of the name and both surnames, as far as they are asked for. */
  readonly controls = input.required<readonly (FormControl<string> | undefined)[]>();
  /** Ends the identifiers, where there are several travellers. */
  readonly place = input<number | ''>('');
  /** Whoever has the phone is asked for their own name, which it may know. */
  readonly isOwn = input(false, { transform: booleanAttribute });
  /** What is told where a surname is missing, in place of the usual texts. */
  readonly surnameMissing = input<string>();

  protected readonly fields = computed(() =>
    names.flatMap(({ missing, ...field }, index) => {
      const control = this.controls()[index];
      const required =
        (index && this.surnameMissing()) || `CHECKOUT.PASSENGER.VALIDATORS.${missing}`;
      return control ? [{ ...field, control, messages: { required } }] : [];
    }),
  );
}
