import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { FormerPriceComponent } from '../../ui-kit/price/former-price.component';
import { SheetComponent } from '../../ui-kit/sheet/sheet.component';
import { TripHeaderComponent } from '../trip-header/trip-header.component';
import { pack, packContents, sampleSailing } from './pack';
import { PackSelectionService } from './pack-selection.service';
import { PassengerTypeComponent } from './passenger-type.component';

/** Extras that cost less together. Nothing leads here yet. */
@Component({
  selector: 'app-packs-selection',
  imports: [
    FormerPriceComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    PassengerTypeComponent,
    SheetComponent,
    TranslatePipe,
    TripHeaderComponent,
  ],
  templateUrl: './packs-selection.page.html',
  styleUrl: './packs-selection.page.scss',
})
export class PacksSelectionPage {
  protected readonly texts = 'PACKS_SELECTION.';
  protected readonly pack = pack;
  protected readonly contents = packContents;
  protected readonly isInfoOpen = signal(false);

  constructor() {
    // Packs will be made of the answer one day.
    inject(PackSelectionService).additionalServices(sampleSailing).subscribe();
  }
}
