import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { CarFieldsComponent } from './car-fields.component';
import { CarSearch } from '../../booking/cars/car-search';
import {
  VehicleHeightCode,
  VehicleKind,
  VehicleTypeByExtra,
} from '../../booking/codes/vehicle-codes';
import type { SearchVehicle } from '../../booking/search/new-booking-search.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { OptionalExtraComponent } from './optional-extra.component';
import { inCentimetres, isTotalLength, TotalLengthComponent } from './total-length.component';
import { VehicleDetails } from './vehicle-details';
import { bikeRacks, carRoofBoxes, carTrailers } from './vehicle-sizes';

/** Which car or van it is, and what makes it higher or longer. */
@Component({
  selector: 'app-popup-vehicle',
  imports: [
    CarFieldsComponent,
    DialogComponent,
    OptionalExtraComponent,
    TotalLengthComponent,
    TranslatePipe,
  ],
  providers: [CarSearch],
  templateUrl: './car-details.component.html',
})
export class CarDetailsComponent extends VehicleDetails implements OnInit {
  private readonly search = inject(CarSearch);

  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  protected readonly roofBoxes = carRoofBoxes;
  protected readonly bikeRacks = bikeRacks;
  protected readonly trailers = carTrailers;

  protected readonly roofBox = signal<string | undefined>(undefined);
  protected readonly bikeRack = signal<string | undefined>(undefined);
  protected readonly trailer = signal<string | undefined>(undefined);
  // The partner operator asks for these instead.
  protected readonly isHigh = signal(false);
  protected readonly hasTrailer = signal(false);
  protected readonly metres = signal<number | null>(null);

  protected readonly canConfirm = computed(
    () =>
      this.search.car() !== null &&
      ![this.roofBox(), this.bikeRack(), this.trailer()].includes('') &&
      (!this.hasTrailer() || isTotalLength(this.metres())),
  );

  ngOnInit(): void {
    const { mark = '', model = '', height, bikeRack, trailer, saved } = this.vehicle();
    this.search.start({ make: mark, model, type: saved?.data.vehicle_type ?? '' });
    const isRaised = height === VehicleHeightCode.codeS || height === VehicleHeightCode.codeY;
    if (this.isPartnerTrip) {
      this.isHigh.set(isRaised);
      this.hasTrailer.set(Boolean(trailer));
      // The club keeps metres.
      const metres = trailer ? Number(trailer) / 100 : parseInt(saved?.data.trailer ?? '');
      this.metres.set(metres || null);
    } else {
      this.roofBox.set(isRaised ? height : undefined);
      this.bikeRack.set(bikeRack);
      this.trailer.set(trailer || undefined);
    }
  }

  protected confirm(): void {
    const car = this.search.car();
    if (!car) return;
    const { saved } = this.vehicle();
    const isSaved = saved?.data.brand === car.make && saved.data.model === car.model;
    this.close({
      kind: VehicleKind.car,
      mark: car.make,
      model: car.model,
      saved: isSaved ? saved : undefined,
      ...(this.isPartnerTrip ? this.partnerMeasures(car.type) : this.measures(car.type)),
    });
  }

  private measures(type: string): Partial<SearchVehicle> {
    const [height, bikeRack] = [this.roofBox(), this.bikeRack()];
    const code = VehicleTypeByExtra('height', type, height ?? '');
    return {
      code: VehicleTypeByExtra('length', code, bikeRack ?? ''),
      height,
      bikeRack,
      trailer: this.trailer(),
    };
  }

  private partnerMeasures(code: string): Partial<SearchVehicle> {
    return {
      code,
      height: this.isHigh() ? VehicleHeightCode.codeS : undefined,
      trailer: this.hasTrailer() ? inCentimetres(this.metres() ?? 0) : undefined,
    };
  }
}
