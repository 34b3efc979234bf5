import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isPetService } from '../../../booking/codes/extra-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { maxPets } from '../../../booking/rules/party';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { ChangeMenuPage } from '../../hub/change-menu-page';
import { ChangeMenuComponent } from '../../hub/change-menu.component';
import { OptionCardComponent } from '../../hub/option-card.component';
import { petNotice } from './pet-notice';
import { PetOffersService } from './pet-offers.service';

/** What can be changed about the pets of a stored booking. */
@Component({
  selector: 'app-manage-pets',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu
      heading="HEADER.TITLES.MANAGE_PETS"
      notice="MANAGE_PETS.PROMO_CODE_INFO"
      (left)="close()"
    >
      @if (hasPets()) {
        <app-option-card
          icon="corvenna-pet"
          [title]="'MANAGE_PETS.CHANGE_ACCOMMODATION_TITLE' | translate"
          [id]="'change-pets-accommodation'"
          (click)="open('/manage-pets/change-pet-accommodation-item')"
        />
      }
      <app-option-card
        icon="corvenna-add-black"
        [title]="'MANAGE_PETS.ADD_PET_ACCOMMODATION.TEXTS.TEXT_10' | translate"
        [subtitle]="'MANAGE_PETS.ADD_PET_ACCOMMODATION.TEXTS.TEXT_11' | translate"
        [id]="'add-pet'"
        (click)="addPets()"
      />
    </app-change-menu>
  `,
})
export class ManagePetsPage extends ChangeMenuPage {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);
  private readonly search = inject(NextTripPersService).planning;

  /** Those that travel in cabins of their own aren't among them. */
  protected readonly hasPets = computed(() => {
    const { mascotasGrandes, mascotasPequenas } = this.search();
    return Number(mascotasGrandes) + Number(mascotasPequenas) > 0;
  });

  constructor() {
    super();
    inject(PetOffersService).reload();
  }

  protected addPets(): void {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const isFull = [ida, vuelta].every(
      ({ extra }) => extra.additionalService.filter(isPetService).length >= maxPets,
    );
    if (isFull) {
      this.modals.show('white', petNotice('MANAGE_PETS.ADD_PET_ACCOMMODATION.TEXTS.TEXT_13'));
    } else this.open('/manage-pets/add-pet-accommodation-item');
  }
}
