import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { vehicleTypeName } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import type { CustomerDataItem, SavedVehicle } from '../../../core/club/customer-data';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { VehicleFormComponent } from './vehicle-form.component';

/** One of the member's vehicles. */
@Component({
  selector: 'app-vehicle-data-my-vehicles',
  imports: [TranslatePipe],
  template: `
    @let saved = vehicle().data;
    <header>
      <!-- Some of these texts are written as markup. -->
      <h2 [innerHTML]="typeVehicle() | translate"></h2>
      <button type="button" class="button text small" (click)="openEditVehicleModal()">
        {{ 'MY_VEHICLES.EDIT' | translate }}
      </button>
    </header>
    @if (saved.brand || saved.model) {
      <p>{{ saved.brand }} {{ saved.model }}</p>
    }
    <p>{{ saved.registration_number }}</p>
  `,
  styleUrl: '../saved-card.scss',
  host: { class: 'card' },
})
export class MyVehicleComponent {
  private readonly modals = inject(ModalService);

  readonly vehicle = input.required<CustomerDataItem<SavedVehicle>>();

  protected readonly typeVehicle = computed(() => {
    const { vehicle_type: type } = this.vehicle().data;
    return vehicleTypeName(type) ?? vehicleKindOfCode(type).name;
  });

  protected openEditVehicleModal(): void {
    this.modals.show('white', {
      childComponent: VehicleFormComponent,
      selector: 'app-edit-my-vehicle-modal',
      parameters: { item: this.vehicle() },
      cssClass: 'modal-100',
    });
  }
}
