import { Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraServiceCategory, ExtraServiceClass } from '../../../booking/codes/extra-codes';
import { PortCode } from '../../../booking/codes/port-codes';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { calendarDaysBetween } from '../../../booking/rules/trip-times';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { ExtraBlockComponent } from '../extra-block.component';
import { ExtraCardComponent } from '../extra-card.component';
import { ParkingSheetComponent } from './parking-sheet.component';

const parking = { categoria: ExtraServiceCategory.category3, clase: ExtraServiceClass.parkd };

/** A place for the car in the port of Denia while its owner is away, day by day. */
@Component({
  selector: 'corvenna-parking',
  imports: [
    ExtraBlockComponent,
    ExtraCardComponent,
    IconComponent,
    ParkingSheetComponent,
    TranslatePipe,
  ],
  template: `
    @if (offer(); as offer) {
      <corvenna-extra-block
        [caption]="texts + 'TEXTS.TEXT_1' | translate"
        [heading]="texts + 'TEXTS.TEXT_2' | translate"
      >
        <corvenna-extra-card
          [picture]="picture"
          [heading]="offer.descripcion"
          [price]="offer.precio"
          [per]="texts + 'TEXTS.TEXT_9' | translate"
          [isAdded]="isAdded()"
          [addText]="texts + 'BUTTONS.BUTTON_1' | translate"
          [additionalService]="offer"
          (added)="isSheetOpen.set(true)"
          (deleted)="delete(offer)"
        >
          <p class="small quiet">{{ texts + 'TEXTS.TEXT_4' | translate }}</p>
          <p class="small quiet">{{ texts + 'TEXTS.TEXT_5' | translate }}</p>
          @if (isAdded() && booked().numberDays; as days) {
            <div class="booked">
              <span>
                @if (booked().vehicleRegistration; as registration) {
                  {{ registration }},
                }
                {{ days }} {{ texts + (days > 1 ? 'TEXTS.TEXT_7' : 'TEXTS.TEXT_6') | translate }}
              </span>
              <button
                type="button"
                class="icon-button"
                [attr.aria-label]="'COMMON.BUTTONS.BUTTON_3' | translate"
                (click)="isSheetOpen.set(true)"
              >
                <corvenna-icon name="corvenna-update-pencil" />
              </button>
            </div>
          }
        </corvenna-extra-card>
      </corvenna-extra-block>
      <corvenna-modal-parking
        [isOpen]="isSheetOpen()"
        [fewestDays]="fewestDays()"
        [(days)]="days"
        [registration]="registration"
        (saved)="save(offer)"
        (closed)="isSheetOpen.set(false)"
      />
    }
  `,
  styles: `
    .booked {
      display: flex;
      align-items: center;
      justify-content: space-between;
      font-weight: 650;
    }

    .icon-button {
      color: var(--sea);
    }
  `,
})
export class ParkingExtraComponent {
  private readonly units = inject(ExtraUnitsService);
  private readonly reservations = inject(ReservationPersService);
  private readonly reservation = this.reservations.reservation;
  private readonly isTwoWay = inject(NextTripPersService).isTwoWay;

  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.PARKING.';
  protected readonly picture = inject(AppConfigurationService).get('servicesExtras').parking;
  protected readonly offer = computed(() =>
    this.reservation().ida.originPort === PortCode.denia
      ? this.additionalServicesGoing().find(({ clase }) => clase === parking.clase)
      : undefined,
  );
  protected readonly booked = computed(() => this.reservation().ida.extra.parking);
  protected readonly isAdded = computed(() => this.units.count(parking, TripLeg.ida) > 0);
  protected readonly fewestDays = computed(() => this.units.booked(parking, TripLeg.ida));

  // What was typed stays for the next time, saved or not.
  protected readonly isSheetOpen = signal(false);
  protected readonly days = signal(this.units.count(parking, TripLeg.ida) || this.daysAway());
  protected readonly registration = new FormControl(this.booked().vehicleRegistration ?? '', {
    nonNullable: true,
    validators: Validators.required,
  });

  protected save(offer: AdditionalService): void {
    this.units.park(offer, this.days(), this.registration.value);
    this.isSheetOpen.set(false);
  }

  protected delete(offer: AdditionalService): void {
    this.units.removeAll(offer, TripLeg.ida);
    this.reservations.setParking(null);
  }

  private daysAway(): number {
    const { ida, vuelta } = this.reservation();
    return this.isTwoWay ? calendarDaysBetween(ida.departureDate, vuelta.departureDate) : 1;
  }
}
