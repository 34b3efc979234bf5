import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomerDataForm, itemsOf } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { SavedListComponent } from '../saved-list.component';
import { CompanionCardComponent } from './companion-card.component';
import { CompanionFormComponent } from './companion-form.component';

/** With whom the member travels: the checkout fills its forms from them. */
@Component({
  selector: 'app-travel-partners',
  imports: [CompanionCardComponent, SavedListComponent, TranslatePipe],
  template: `
    <app-saved-list
      icon="corvenna-passenger"
      [heading]="texts + 'TITLE' | translate"
      [count]="partners()?.length"
      [none]="texts + 'NO_PARTNERS' | translate"
      [invitation]="texts + 'CREATE' | translate"
      [addText]="texts + 'ADD' | translate"
      (added)="openAddPartnerModal()"
    >
      @for (partner of partners(); track partner.dataId) {
        <app-partner-data [partner]="partner" />
      }
    </app-saved-list>
  `,
})
export class TravelPartnersPage {
  private readonly savedData = inject(SavedDataService);
  private readonly modals = inject(ModalService);

  protected readonly texts = 'TRAVEL_PARTNERS.';
  protected readonly partners = computed(() => {
    const items = this.savedData.items();
    return items ? itemsOf(items, CustomerDataForm.companion) : undefined;
  });

  protected openAddPartnerModal(): void {
    this.modals.show('white', { childComponent: CompanionFormComponent, cssClass: 'modal-100' });
  }
}
