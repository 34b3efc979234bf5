import { Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { DocumentTypeCode } from '../../booking/codes/document-codes';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';
import { SelectComponent, type SelectOption } from '../../ui-kit/field/select.component';
import { type Tidy, TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import type { PersonField } from './person-field';
import { tidyDocument } from './tidy-document';

/** The number of an identity document beside its kind. */
@Component({
  selector: 'app-document-fields',
  imports: [
    FieldComponent,
    LongestDirective,
    ReactiveFormsModule,
    SelectComponent,
    TidyTextDirective,
  ],
  template: `
    @let kind = type();
    @let text = number();
    <app-field [label]="kind.label" [messages]="kind.messages ?? {}">
      <app-select
        optionId="documentId"
        [formControl]="kind.control"
        [selectId]="kind.id"
        [options]="options()"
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
        [appLongest]="21"
      />
    </app-field>
  `,
  host: { class: 'field-pair' },
})
export class DocumentFieldsComponent {
  private readonly translate = inject(TranslateService);

  readonly type = input.required<PersonField>();
  readonly types = input.required<readonly SelectOption[]>();
  readonly number = input.required<PersonField>();
  readonly tidy = input<Tidy>(tidyDocument());

  /** In capitals, as some lists have it, a passport has no room on a narrow phone. */
  protected readonly options = computed(() => {
    const short: string = this.translate.instant('LOGIN.PASSPORT');
    return this.types().map((type) =>
      type.value === DocumentTypeCode.pasaporte ? { ...type, short } : type,
    );
  });
}
