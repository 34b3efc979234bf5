import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent, type SelectOption } from '../../ui-kit/field/select.component';
import { type Tidy, TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import type { PersonField } from './person-field';
import { tidyDocument } from './tidy-document';

/** The number of an identity document beside its kind. */
@Component({
  selector: 'app-document-fields',
  imports: [FieldComponent, ReactiveFormsModule, SelectComponent, TidyTextDirective],
  template: `
    @let kind = type();
    @let text = number();
    <app-field [label]="kind.label" [messages]="kind.messages ?? {}">
      <app-select
        optionId="documentId"
        [formControl]="kind.control"
        [selectId]="kind.id"
        [options]="types()"
      />
    </app-field>
    <app-field [label]="text.label" [messages]="text.messages ?? {}">
      <input
        autocomplete="off"
        autocapitalize="characters"
        spellcheck="false"
        [formControl]="text.control"
        [attr.id]="text.id"
        [corvennaTidy]="tidy()"
      />
    </app-field>
  `,
  host: { class: 'field-pair' },
})
export class DocumentFieldsComponent {
  readonly type = input.required<PersonField>();
  readonly types = input.required<readonly SelectOption[]>();
  readonly number = input.required<PersonField>();
  readonly tidy = input<Tidy>(tidyDocument());
}
