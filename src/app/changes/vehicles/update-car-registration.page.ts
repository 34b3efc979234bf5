import { Component, computed, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangePageComponent } from '../../booking-view/change-page/change-page.component';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';
import { isFilled } from './form/described-vehicle';
import { RegistrationFieldsComponent } from './form/registration-fields.component';
import { VehicleChangesService } from './vehicle-changes.service';

/** Corrects the number plates of the booked vehicles and their trailer. */
@Component({
  selector: 'app-update-car-registration',
  imports: [
    ChangePageComponent,
    FieldComponent,
    LongestDirective,
    FormsModule,
    RegistrationFieldsComponent,
    TranslatePipe,
  ],
  template: `
    <app-change-page
      [heading]="'UPDATE_CAR_REGISTRATION.TITLE' | translate"
      [isReady]="isReady()"
      [change]="change"
    >
      <header>
        <h2 class="question">{{ 'UPDATE_CAR_REGISTRATION.MAINTEXT' | translate }}</h2>
        <p class="quiet">{{ 'UPDATE_CAR_REGISTRATION.TEXT' | translate }}</p>
      </header>
      <section class="card">
        <app-registration-fields fieldId="vehicle-registration" [(registrations)]="registrations" />
        @if (bookedTrailer) {
          <app-field
            [label]="'UPDATE_CAR_REGISTRATION.LABEL2' | translate"
            [messages]="{ required: 'UPDATE_CAR_REGISTRATION.ERROR' }"
          >
            <input
              id="trailer-registration"
              required
              [appLongest]="30"
              autocomplete="off"
              autocapitalize="characters"
              spellcheck="false"
              [(ngModel)]="trailer"
            />
          </app-field>
        }
      </section>
    </app-change-page>
  `,
  styles: `
    section {
      display: grid;
      gap: 12px;
      padding: 18px 16px;
    }
  `,
})
export class UpdateCarRegistrationPage {
  private readonly vehicles = inject(VehicleChangesService);

  /** A booking has one trailer, which comes with each of its vehicles. */
  protected readonly bookedTrailer = this.vehicles.booked[0]?.trailerRegistration ?? '';
  protected readonly trailer = signal(this.bookedTrailer);
  protected readonly registrations = signal<readonly string[]>(
    this.vehicles.booked.map(({ vehicleRegistration }) => vehicleRegistration),
  );

  protected readonly isReady = computed(() =>
    [...this.registrations(), ...(this.bookedTrailer ? [this.trailer()] : [])].every(isFilled),
  );

  protected readonly change = () =>
    this.vehicles.replace(
      this.vehicles.booked.map((vehicle, index) => ({
        ...vehicle,
        vehicleRegistration: this.registrations()[index],
        trailerRegistration: this.trailer(),
      })),
    );
}
