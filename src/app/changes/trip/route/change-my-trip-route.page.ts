import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ViewDidLeave } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { NewCrossingComponent } from '../new-crossing.component';
import { PortAlternativesService } from '../port-alternatives.service';

const texts = 'CHANGE_MY_TRIP.ROUTE.';

/** Another port nearby, on the booked days. */
@Component({
  selector: 'app-change-my-trip-route',
  imports: [
    FieldComponent,
    IconComponent,
    NewCrossingComponent,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './change-my-trip-route.page.html',
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 16px;
    }

    /* The way from port to port. */
    app-field {
      position: relative;
      margin-inline-start: 30px;

      &::before {
        position: absolute;
        inset: calc(50% - 8px) auto auto -29px;
        box-sizing: border-box;
        inline-size: 16px;
        block-size: 16px;
        border: 3.5px solid var(--sea);
        border-radius: var(--radius-end);
        content: '';
      }

      + app-field::after {
        position: absolute;
        inset: calc(-50% + 4px) auto calc(50% + 12px) -22px;
        border-inline-start: 2px dashed var(--sea-200);
        content: '';
      }
    }
  `,
})
export class ChangeMyTripRoutePage implements ViewDidLeave {
  private readonly searches = inject(NextTripPersService);
  private readonly navigation = inject(NavController);

  protected readonly texts = texts;
  protected readonly ports = toSignal(inject(PortAlternativesService).load(), {
    initialValue: { origins: [], destinations: [] },
  });
  protected readonly isGoingReturn = this.searches.isTwoWay;

  protected readonly form = this.createForm();
  protected readonly isReady = toSignal(this.form.events.pipe(map(() => this.form.valid)), {
    initialValue: this.form.valid,
  });

  constructor() {
    // Both ways are searched for between the same ports.
    const { goingOrigin, goingDestination, returnOrigin, returnDestination } = this.form.controls;
    goingOrigin.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((port) => returnDestination.setValue(port));
    goingDestination.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((port) => returnOrigin.setValue(port));
  }

  /** Whoever comes back says anew where the trip begins. */
  ionViewDidLeave(): void {
    this.form.controls.goingOrigin.setValue('');
  }

  protected go(): void {
    const { goingOrigin, goingDestination } = this.form.getRawValue();
    this.searches.updateNextTripPlanning({
      codigoOrigen: goingOrigin,
      codigoDestino: goingDestination,
      isStarted: true,
    });
    void this.navigation.navigateForward('/accommodations');
  }

  private createForm() {
    const { codigoOrigen, codigoDestino } = this.searches.nextTripPlanningActual;
    return inject(NonNullableFormBuilder).group({
      goingOrigin: [codigoOrigen, Validators.required],
      goingDestination: [codigoDestino, Validators.required],
      returnOrigin: [codigoDestino, Validators.required],
      returnDestination: [codigoOrigen, Validators.required],
    });
  }
}
