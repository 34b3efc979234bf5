import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomerDataForm, itemsOf } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { SavedListComponent } from '../saved-list.component';
import { MyVehicleComponent } from './my-vehicle.component';
import { VehicleFormComponent } from './vehicle-form.component';

/** The member's own vehicles: the search and the checkout offer them. */
@Component({
  selector: 'app-my-vehicles',
  imports: [MyVehicleComponent, SavedListComponent, TranslatePipe],
  template: `
    <app-saved-list
      icon="corvenna-car"
      [heading]="texts + 'TITLE' | translate"
      [count]="vehicles()?.length"
      [none]="texts + 'NO_VEHICLES' | translate"
      [invitation]="texts + 'CREATE' | translate"
      [addText]="texts + 'ADD' | translate"
      (added)="openAddVehicleModal()"
    >
      @for (vehicle of vehicles(); track vehicle.dataId) {
        <app-vehicle-data-my-vehicles [vehicle]="vehicle" />
      }
    </app-saved-list>
  `,
})
export class MyVehiclesPage {
  private readonly savedData = inject(SavedDataService);
  private readonly modals = inject(ModalService);

  protected readonly texts = 'MY_VEHICLES.';
  protected readonly vehicles = computed(() => {
    const items = this.savedData.items();
    return items ? itemsOf(items, CustomerDataForm.vehicle) : undefined;
  });

  protected openAddVehicleModal(): void {
    this.modals.show('white', { childComponent: VehicleFormComponent, cssClass: 'modal-100' });
  }
}
