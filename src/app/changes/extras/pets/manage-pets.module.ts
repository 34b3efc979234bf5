import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddPetAccommodationItemPage } from './add-pet-accommodation-item.page';
import { ChangePetAccommodationItemPage } from './change-pet-accommodation-item.page';
import { ManagePetsPage } from './manage-pets.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ManagePetsPage },
      { path: 'change-pet-accommodation-item', component: ChangePetAccommodationItemPage },
      { path: 'add-pet-accommodation-item', component: AddPetAccommodationItemPage },
    ]),
  ],
})
export class ManagePetsPageModule {}
