/*
 * Lists the saved companions, one card for each, inside the shared list that gets the count and
 * the form class. The cards follow the items of the saved data store, so a change there shows
 * without loading the page again.
 */
import { Component, computed, inject } from '@angular/core';
import { CustomerDataForm, itemsOf } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { SavedListComponent } from '../saved-list.component';
import { CompanionCardComponent } from './companion-card.component';
import { CompanionFormComponent } from './companion-form.component';

/** With whom the member travels: the checkout fills its forms from them. */
@Component({
  selector: 'app-travel-partners',
  imports: [CompanionCardComponent, SavedListComponent],
  template: `
    <app-saved-list
      texts="TRAVEL_PARTNERS."
      none="NO_PARTNERS"
      icon="corvenna-passenger"
      [count]="partners()?.length"
      [form]="form"
    >
      @for (partner of partners(); track partner.dataId) {
        <app-partner-data [partner]="partner" />
      }
    </app-saved-list>
  `,
})
export class TravelPartnersPage {
  private readonly savedData = inject(SavedDataService);

  protected readonly form = CompanionFormComponent;
  protected readonly partners = computed(() => {
    const items = this.savedData.items();
    // Undefined as long as the store has no items, so the list gets no count at all then, which
    // differs from a count of 0.
    return items ? itemsOf(items, CustomerDataForm.companion) : undefined;
  });
}
