import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { VehicleKind } from '../../booking/codes/vehicle-codes';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { RadioListComponent } from '../../ui-kit/radio-list/radio-list.component';
import { OptionalExtraComponent } from './optional-extra.component';
import { inCentimetres, isTotalLength, TotalLengthComponent } from './total-length.component';
import { VehicleDetails } from './vehicle-details';
import { caravanLengths, caravanRoofBoxes, caravanTrailers } from './vehicle-sizes';

/** The measures of a caravan or motorhome; the partner operator takes every large vehicle so. */
@Component({
  selector: 'app-popup-caravan',
  imports: [
    DialogComponent,
    OptionalExtraComponent,
    RadioListComponent,
    TotalLengthComponent,
    TranslatePipe,
  ],
  templateUrl: './caravan-details.component.html',
})
export class CaravanDetailsComponent extends VehicleDetails {
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  protected readonly lengths = caravanLengths;
  protected readonly roofBoxes = caravanRoofBoxes;
  protected readonly trailers = caravanTrailers;

  protected readonly lengthClass = signal<string | undefined>(undefined);
  protected readonly roofBox = signal<string | undefined>(undefined);
  protected readonly trailer = signal<string | undefined>(undefined);
  protected readonly metres = signal<number | null>(null);

  private readonly length = computed(() => {
    const metres = this.metres();
    return isTotalLength(metres) ? inCentimetres(metres) : this.lengthClass();
  });
  protected readonly canConfirm = computed(
    () => this.length() !== undefined && this.roofBox() !== '' && this.trailer() !== '',
  );

  protected confirm(): void {
    this.close({
      kind: VehicleKind.caravan,
      length: this.length(),
      height: this.roofBox(),
      trailer: this.trailer(),
      saved: this.vehicle().saved,
    });
  }
}
