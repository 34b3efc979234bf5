import { Component, model, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { carTrailers } from '../../../booking-view/vehicles/vehicle-sizes';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { RadioListComponent } from '../../../ui-kit/radio-list/radio-list.component';
import type { DescribedTrailer } from './described-vehicle';

const kinds = carTrailers.map((one) => ({ ...one, id: `trailer-${one.id}` }));

/** What has to be known of a trailer. */
@Component({
  selector: 'app-trailer-fields',
  imports: [FieldComponent, LongestDirective, FormsModule, RadioListComponent, TranslatePipe],
  template: `
    @if (hasVehicle()) {
      <corvenna-radio-list
        [label]="'VEHICLE.CARAVAN_SECTION.TRAILER' | translate"
        [options]="kinds"
        [value]="trailer().type"
        (valueChange)="change({ type: $event })"
      />
    }
    <app-field
      [label]="'CHECKOUT.VEHICLE.LABELS.LABEL_5' | translate"
      [messages]="{ required: 'UPDATE_CAR_ADD_TRAILER.ERROR_1' }"
    >
      <input
        id="trailer-brand"
        required
        minlength="3"
        [appLongest]="30"
        autocomplete="off"
        [ngModel]="trailer().brand"
        (ngModelChange)="change({ brand: $event })"
      />
    </app-field>
    <app-field
      [label]="'CHECKOUT.VEHICLE.LABELS.LABEL_2' | translate"
      [messages]="{ required: 'UPDATE_CAR_ADD_TRAILER.ERROR_2' }"
    >
      <input
        id="trailer-registration"
        required
        minlength="3"
        [appLongest]="30"
        autocomplete="off"
        autocapitalize="characters"
        spellcheck="false"
        [ngModel]="trailer().registration"
        (ngModelChange)="change({ registration: $event })"
      />
    </app-field>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class TrailerFieldsComponent {
  readonly trailer = model.required<DescribedTrailer>();
  /** Without one no trailer can be chosen. */
  readonly hasVehicle = input(true);

  protected readonly kinds = kinds;

  protected change(change: Partial<DescribedTrailer>): void {
    this.trailer.update((trailer) => ({ ...trailer, ...change }));
  }
}
