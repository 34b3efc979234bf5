import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraServiceCategory } from '../../../booking/codes/extra-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { maxPets } from '../../../booking/rules/party';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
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
          (click)="open('change-pet-accommodation-item')"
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
export class ManagePetsPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly search = toSignal(inject(NextTripPersService).nextTripPlanning$, {
    requireSync: true,
  });

  /** Those that travel in cabins of their own aren't among them. */
  protected readonly hasPets = computed(() => {
    const { mascotasGrandes, mascotasPequenas } = this.search();
    return Number(mascotasGrandes) + Number(mascotasPequenas) > 0;
  });

  constructor() {
    inject(PetOffersService).reload();
  }

  ionViewWillEnter(): void {
    this.changes.leave();
  }

  protected addPets(): void {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const isFull = [ida, vuelta].every(({ extra }) => {
      const pets = extra.additionalService.filter(
        ({ categoria }) => categoria === ExtraServiceCategory.category2,
      );
      return pets.length >= maxPets;
    });
    if (isFull) {
      this.modals.show('white', petNotice('MANAGE_PETS.ADD_PET_ACCOMMODATION.TEXTS.TEXT_13'));
    } else this.open('add-pet-accommodation-item');
  }

  protected open(page: string): void {
    void this.navigation.navigateForward(`/manage-pets/${page}`);
  }

  protected close(): void {
    void this.navigation.pop();
  }
}
