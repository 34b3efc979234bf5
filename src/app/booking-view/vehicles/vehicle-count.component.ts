/*
 * A dialog that counts vehicles of one kind, from one up to what the party may take. The counter's
 * events write `count`, the limit comes from `maxVehicles` with the kind and the travellers
 * searched for, and `confirm` closes the dialog with the result. Leaving it gives null instead.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { VehicleKind } from '../../booking/codes/vehicle-codes';
import { maxVehicles } from '../../booking/rules/party';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { CounterComponent } from '../../ui-kit/counter/counter.component';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { VehicleDetails } from './vehicle-details';

/**
 * Doesn't cover every kind, which is why `heading` needs a fallback.
 */
const headings: Partial<Record<VehicleKind, string>> = {
  [VehicleKind.eCar]: 'VEHICLE.E_CAR1',
  [VehicleKind.motor]: 'VEHICLE.MOTORCYCLE_DETAILS',
  [VehicleKind.e_motor]: 'VEHICLE.MOTORCYCLE_DETAILS',
  [VehicleKind.moped]: 'VEHICLE.MOPED_DETAILS',
  [VehicleKind.bike]: 'VEHICLE.BIKE_DETAILS',
  [VehicleKind.eBike]: 'VEHICLE.E_BIKES_DETAILS',
};

/** How many of the vehicles that need no other details. */
@Component({
  selector: 'corvenna-popup-motorbike',
  imports: [CounterComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog onCard closeId="back" [heading]="heading() | translate" (closed)="close(null)">
      @let name = 'VEHICLE.BIKE_SECTION.AMOUNT' | translate;
      <div class="row">
        <strong class="grow">{{ name }}</strong>
        <app-counter
          lessId="less"
          moreId="more"
          [name]="name"
          [value]="count()"
          [canRemove]="count() > 0"
          [canAdd]="count() < maximum()"
          (added)="count.set(count() + 1)"
          (removed)="count.set(count() - 1)"
        />
      </div>
      <button
        actions
        type="button"
        id="confirm"
        class="button"
        [disabled]="count() === 0"
        (click)="confirm()"
      >
        {{ 'COMMON.CONFIRM' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .row {
      padding-inline: 0;
    }
  `,
})
export class VehicleCountComponent extends VehicleDetails {
  private readonly searched = inject(NextTripPersService).nextTripPlanningActual;

  /**
   * Starts at one, so the usual case can be confirmed straight away. The template allows removing
   * above 0 and adding below `maximum()`, and at 0 it disables the confirm button.
   */
  protected readonly count = signal(1);
  protected readonly heading = computed(() => headings[this.vehicle().kind] ?? '');
  /**
   * The numbers of travellers can be text such as '2', so they are converted before the rule
   * counts with them.
   */
  protected readonly maximum = computed(() =>
    maxVehicles(this.vehicle().kind, Number(this.searched.adultos), Number(this.searched.menores)),
  );

  protected confirm(): void {
    const { kind, saved } = this.vehicle();
    // `saved` has to go back with the amount: the cards recognise a chosen saved vehicle by its
    // `dataId`. Other details that came in, such as `mark` and `model`, are left out.
    this.close({ kind, saved, amount: this.count() });
  }
}
