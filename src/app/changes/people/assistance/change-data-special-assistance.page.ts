import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map, merge, startWith } from 'rxjs';
import { passengerTypeName } from '../../../booking/codes/traveller-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { SpecialAssistanceComponent } from '../../../booking-view/special-assistance/special-assistance.component';
import { AssistedTraveller } from './assisted-traveller';

/** Who of a stored booking needs help on board, and which. */
@Component({
  selector: 'app-change-data-special-assistance',
  imports: [ChangePageComponent, ReactiveFormsModule, SpecialAssistanceComponent, TranslatePipe],
  template: `
    <app-change-page
      [heading]="'CHANGE_RESERVATION_PASSENGER.TITLES.TITLE_4' | translate"
      [isReady]="undefined"
      [change]="change"
    >
      <div>
        <h2 class="question">{{ texts + 'TEXTS.TEXT_1' | translate }}</h2>
        <p class="quiet">{{ texts + 'TEXTS.TEXT_2' | translate }}</p>
      </div>
      @for (traveller of travellers; track traveller) {
        @let booked = traveller.booked;
        <section class="card" [class.chosen]="traveller.isAssisted" [formGroup]="traveller.form">
          <label class="option">
            <input
              type="checkbox"
              formControlName="isSpecialAssistance"
              [id]="'special-assistance' + $index"
            />
            <span>
              <strong>{{ booked.name }} {{ booked.lastName }} {{ booked.secondLastName }}</strong>
              <span class="small quiet">
                {{ nameOf(booked.tipology) | translate }}
                @if ($first) {
                  · {{ texts + 'RESERVATION_HOLDER' | translate }}
                }
              </span>
            </span>
          </label>
          <app-special-assistance [controls]="traveller.form.controls" [index]="$index" />
        </section>
      }
      <button
        action
        type="button"
        id="save"
        class="button"
        [disabled]="!isReady()"
        (click)="save()"
      >
        {{ 'IMPROVE_EXPERIENCE.NEXT_BUTTON' | translate }}
      </button>
    </app-change-page>
  `,
  styles: `
    .card {
      display: grid;
      gap: 4px;
      padding: 10px 16px;

      &.chosen {
        padding-block-end: 16px;
        background: var(--sea-50);
      }
    }

    .option .quiet {
      display: block;
    }
  `,
})
export class ChangeDataSpecialAssistancePage {
  private readonly reservations = inject(ReservationPersService);
  private readonly page = viewChild.required(ChangePageComponent);

  protected readonly texts = 'CHANGE_DATA_SPECIAL_ASSISTANCE.';
  protected readonly nameOf = passengerTypeName;
  protected readonly travellers =
    this.reservations.reservationTripActual.ida.checkout.passengers.map(
      (passenger) => new AssistedTraveller(passenger),
    );
  protected readonly isReady = toSignal(
    merge(...this.travellers.map(({ form }) => form.valueChanges)).pipe(
      startWith(null),
      map(() => this.canBeSaved()),
    ),
  );
  protected readonly change = () => {
    this.travellers.forEach(({ described }, index) =>
      this.reservations.editPassenger(described, index),
    );
  };

  protected save(): void {
    void this.page().confirm();
  }

  private canBeSaved(): boolean {
    return (
      this.travellers.every(({ isComplete }) => isComplete) &&
      !this.travellers.every(({ isCleared }) => isCleared)
    );
  }
}
