/*
 * Shows one saved vehicle as a row and opens the form to change or remove it. The icon and the
 * type's name are derived from the vehicle's code and follow the input. The row itself changes
 * nothing: the form does the saving, and the result reaches the row through its input.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { vehicleTypeName } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import type { CustomerDataItem, SavedVehicle } from '../../../core/club/customer-data';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { VehicleFormComponent } from './vehicle-form.component';

/** One of the member's vehicles. */
@Component({
  selector: 'app-vehicle-data-my-vehicles',
  imports: [AboutPipe, IconComponent, TranslatePipe],
  template: `
    @let saved = vehicle().data;
    <corvenna-icon [name]="kind().icon" />
    <div class="grow">
      <!-- Some of these texts are written as markup. Two words are broken between them, not within one. -->
      <h2 [innerHTML]="(typeVehicle() | translate).replace('/', '/&#x200b;')"></h2>
      @if (saved.brand || saved.model) {
        <p>{{ saved.brand }} {{ saved.model }}</p>
      }
      <p>{{ saved.registration_number }}</p>
    </div>
    @let edit = 'MY_VEHICLES.EDIT' | translate;
    <button
      type="button"
      class="button text small"
      [attr.aria-label]="edit | about: saved.registration_number"
      (click)="openEditVehicleModal()"
    >
      {{ edit }}
    </button>
  `,
  styleUrl: '../saved-row.scss',
  host: { class: 'card row' },
})
export class MyVehicleComponent {
  private readonly modals = inject(ModalService);

  readonly vehicle = input.required<CustomerDataItem<SavedVehicle>>();

  protected readonly kind = computed(() => vehicleKindOfCode(this.vehicle().data.vehicle_type));
  /**
   * The name for the exact code goes first; the broader name of the kind steps in only when there
   * is none. Either way the result is a key, which the template translates.
   */
  protected readonly typeVehicle = computed(
    () => vehicleTypeName(this.vehicle().data.vehicle_type) ?? this.kind().name,
  );

  protected openEditVehicleModal(): void {
    // Passing item is what makes the form edit this vehicle. Without it, SavedItemForm would add a
    // second one.
    this.modals.show('white', {
      childComponent: VehicleFormComponent,
      selector: 'app-edit-my-vehicle-modal',
      parameters: { item: this.vehicle() },
      cssClass: 'modal-100',
    });
  }
}
