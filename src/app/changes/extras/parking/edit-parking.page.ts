import { Component, computed, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { serviceLines } from '../../../booking/bookings/create-reservation-request';
import { ExtraServiceClass } from '../../../booking/codes/extra-codes';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { ExtraCardComponent } from '../../../booking-view/extras/extra-card.component';
import { NoExtrasComponent } from '../../../booking-view/extras/no-extras.component';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { LegOffersService } from '../leg-offers.service';

const mostDays = 99;
const isRegistration = (text: string) => text.trim().length >= 3 && text.length <= 30;

/** Parking in the port of departure: for a stored booking without any, or more days of it. */
@Component({
  selector: 'app-edit-parking, corvenna-add-parking',
  imports: [
    ChangePageComponent,
    CounterComponent,
    ExtraCardComponent,
    FieldComponent,
    LongestDirective,
    FormsModule,
    NoExtrasComponent,
    TranslatePipe,
  ],
  template: `
    <app-change-page
      [heading]="(bookedDays ? 'EDIT_PARKING.TITLE' : 'EDIT_EXTRAS.CARDS.CARD_7.TITLE') | translate"
      [price]="price()"
      [isReady]="isReady()"
      [terms]="terms()"
      [change]="change"
    >
      @if (bookedDays) {
        <h2 class="question">{{ 'EDIT_PARKING.TEXT1' | translate }}</h2>
      } @else {
        <h2 class="unseen">{{ 'EDIT_EXTRAS.CARDS.CARD_7.TITLE' | translate }}</h2>
        <app-field [label]="'MANAGE_VEHICLES.REGISTRATION' | translate">
          <input
            id="parking-registration"
            required
            [appLongest]="30"
            autocomplete="off"
            autocapitalize="characters"
            spellcheck="false"
            [(ngModel)]="registration"
          />
        </app-field>
      }
      @if (offer(); as offer) {
        <section class="card">
          <corvenna-extra-card
            [heading]="offer.descripcion"
            [price]="offer.precio"
            [per]="'EDIT_PARKING.X_DAY' | translate"
          >
            <app-counter
              [name]="offer.descripcion"
              [value]="days()"
              [canRemove]="days() > bookedDays"
              [canAdd]="days() < mostDays"
              (added)="days.set(days() + 1)"
              (removed)="days.set(days() - 1)"
            />
          </corvenna-extra-card>
        </section>
      } @else {
        <app-no-extras [offer]="offers" icon="corvenna-parking" />
      }
    </app-change-page>
  `,
  styles: `
    section {
      padding: 14px 16px;
    }
  `,
})
export class EditParkingPage {
  private readonly units = inject(ExtraUnitsService);
  private readonly leg = inject(ReservationPersService).reservationTripActual.ida;
  private readonly booked = this.leg.extra;

  protected readonly mostDays = mostDays;
  /** They stay. */
  protected readonly bookedDays = Number(this.booked.parking.numberDays ?? 0);
  protected readonly days = signal(this.bookedDays);
  protected readonly registration = signal(this.booked.parking.vehicleRegistration ?? '');

  protected readonly offers = inject(LegOffersService).follow();
  protected readonly offer = computed(() =>
    this.offers.hasValue()
      ? this.offers.value().ida.find(({ clase }) => clase === ExtraServiceClass.parkd)
      : undefined,
  );

  protected readonly price = computed(
    () => (this.days() - this.bookedDays) * (this.offer()?.precio ?? 0),
  );
  protected readonly isReady = computed(
    () =>
      this.days() > this.bookedDays && (this.bookedDays > 0 || isRegistration(this.registration())),
  );

  /** New parking is sent alone, and comes to what is booked. */
  protected readonly terms = computed(() => {
    const offer = this.offer();
    if (!offer || this.bookedDays) return {};
    const additionalService = Array.from({ length: this.days() }, () => offer);
    const parking = { numberDays: this.days(), vehicleRegistration: this.registration() };
    const extra = { ...this.booked, additionalService, parking };
    return { onlyExtra: serviceLines({ ...this.leg, extra }, 'ida', null).at(0) };
  });

  protected readonly change = () => {
    const offer = this.offer();
    if (offer) this.units.park(offer, this.days(), this.registration());
  };
}
