import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import {
  PartnerAssistanceOptions,
  SpecialAssistanceOptions,
} from '../../../booking/codes/traveller-codes';
import { ContactFieldsComponent } from '../../../booking-view/contact-data/contact-fields.component';
import { DocumentFieldsComponent } from '../../../booking-view/person/document-fields.component';
import { ExpiryFieldsComponent } from '../../../booking-view/person/expiry-fields.component';
import { NameFieldsComponent } from '../../../booking-view/person/name-fields.component';
import { ResidenceFieldsComponent } from '../../../booking-view/person/residence-fields.component';
import { SpecialAssistanceComponent } from '../../../booking-view/special-assistance/special-assistance.component';
import type { Municipality } from '../../../core/reference/municipalities.service';
import { DateComponent } from '../../../ui-kit/field/date.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { RadioFieldComponent } from '../../../ui-kit/field/radio-field.component';
import { SelectComponent, type SelectOption } from '../../../ui-kit/field/select.component';
import { getDocumentName } from './passenger-names';
import type { PassengerTrip } from './passenger-trip';
import type { Traveller } from './traveller';

/** What one traveller is asked for. */
@Component({
  selector: 'app-passenger-form',
  imports: [
    ContactFieldsComponent,
    DateComponent,
    DocumentFieldsComponent,
    ExpiryFieldsComponent,
    FieldComponent,
    LongestDirective,
    NameFieldsComponent,
    RadioFieldComponent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    SelectComponent,
    SpecialAssistanceComponent,
    TranslatePipe,
  ],
  templateUrl: './passenger-form.component.html',
  styleUrl: './passenger-form.component.scss',
})
export class PassengerFormComponent {
  private readonly translate = inject(TranslateService);

  readonly traveller = input.required<Traveller>();
  readonly trip = input.required<PassengerTrip>();
  /** What kind of traveller it is, as shown. */
  readonly typeName = input.required<string>();
  readonly countries = input.required<readonly SelectOption[]>();
  /** Where residents can live. */
  readonly municipalities = input.required<readonly Municipality[]>();

  protected readonly sexes = computed(() => [
    { value: 'H', id: `H${this.index()}`, text: 'CHECKOUT.PASSENGER.RADIO_BUTTONS.RADIO_BUTTON_1' },
    { value: 'M', id: `M${this.index()}`, text: 'CHECKOUT.PASSENGER.RADIO_BUTTONS.RADIO_BUTTON_2' },
  ]);
  protected readonly index = computed(() => this.traveller().index);
  protected readonly fields = computed(() => this.traveller().fields());
  protected readonly controls = computed(() => this.traveller().form.controls);
  protected readonly documentTypes = computed(() =>
    this.traveller()
      .documentTypes()
      .map((value) => ({ value, text: getDocumentName(value, this.translate) })),
  );
  protected readonly assistance = computed(() =>
    this.trip().isPartnerTrip ? PartnerAssistanceOptions : SpecialAssistanceOptions,
  );

  constructor() {
    effect(() => {
      const traveller = this.traveller();
      // All that the form is checked against.
      traveller.fields();
      traveller.documentTypes();
      traveller.residenceProofs();
      traveller.birthDates();
      const [city, ...others] = this.municipalities();
      untracked(() => {
        if (city && !others.length) traveller.form.controls.location.setValue(city.codigo);
        traveller.keepInOrder();
      });
    });
  }
}
