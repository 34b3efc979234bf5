/*
 * Lists the member's saved vehicles inside app-saved-list, which starts the load and provides the
 * empty text and the button to add. The vehicles are filtered from the items in SavedDataService,
 * so the page needs no copy of its own.
 */
import { Component, computed, inject } from '@angular/core';
import { CustomerDataForm, itemsOf } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { SavedListComponent } from '../saved-list.component';
import { MyVehicleComponent } from './my-vehicle.component';
import { VehicleFormComponent } from './vehicle-form.component';

/** The member's own vehicles: the search and the checkout offer them. */
@Component({
  selector: 'app-my-vehicles',
  imports: [MyVehicleComponent, SavedListComponent],
  template: `
    <app-saved-list
      texts="MY_VEHICLES."
      none="NO_VEHICLES"
      icon="corvenna-car"
      [count]="vehicles()?.length"
      [form]="form"
    >
      @for (vehicle of vehicles(); track vehicle.dataId) {
        <app-vehicle-data-my-vehicles [vehicle]="vehicle" />
      }
    </app-saved-list>
  `,
})
export class MyVehiclesPage {
  private readonly savedData = inject(SavedDataService);

  protected readonly form = VehicleFormComponent;
  /**
   * Stays undefined, not [], until there are items. The count is then undefined too, and the list
   * doesn't claim that there are no vehicles.
   */
  protected readonly vehicles = computed(() => {
    const items = this.savedData.items();
    return items ? itemsOf(items, CustomerDataForm.vehicle) : undefined;
  });
}
