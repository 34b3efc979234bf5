import { Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { DocumentOption } from '../../booking/codes/document-codes';
import { ResidencePlace } from '../../booking/codes/residence-codes';
import type { Municipality } from '../../core/reference/municipalities.service';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent } from '../../ui-kit/field/select.component';
import type { PersonField } from './person-field';

/** Where somebody lives, as far as it is asked for: the place, the municipality, and what proves it. */
@Component({
  selector: 'app-residence-fields',
  imports: [FieldComponent, ReactiveFormsModule, SelectComponent],
  template: `
    @for (field of fields(); track field.control) {
      <app-field [label]="field.label" [messages]="field.messages ?? {}">
        <app-select [formControl]="field.control" [selectId]="field.id" [options]="field.options" />
      </app-field>
    }
  `,
  styles: ':host { display: contents; }',
})
export class ResidenceFieldsComponent {
  readonly place = input<PersonField>();
  readonly municipality = input<PersonField>();
  readonly municipalities = input<readonly Municipality[]>([]);
  readonly proof = input<PersonField>();
  readonly proofs = input<readonly DocumentOption[]>([]);

  protected readonly fields = computed(() => {
    const [place, municipality, proof] = [this.place(), this.municipality(), this.proof()];
    return [
      ...(place ? [{ ...place, options: places }] : []),
      ...(municipality ? [{ ...municipality, options: this.municipalityOptions() }] : []),
      ...(proof ? [{ ...proof, options: this.proofOptions() }] : []),
    ];
  });
  private readonly municipalityOptions = computed(() =>
    this.municipalities().map(({ codigo, descripcion }) => ({ value: codigo, text: descripcion })),
  );
  private readonly proofOptions = computed(() =>
    this.proofs().map(({ code, name }) => ({ value: code, text: name, lang: 'es' as const })),
  );
}

const places = ResidencePlace.map(({ place, value }) => ({ value: `${value}`, text: place }));
