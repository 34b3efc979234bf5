import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StepCardComponent } from '../../ui-kit/step-card/step-card.component';

/** The vehicles that come along. */
@Component({
  selector: 'app-vehicle-data',
  imports: [StepCardComponent, TranslatePipe],
  template: `
    <app-step-card
      modifyId="update-vehicle"
      [number]="isPets() ? 3 : 2"
      [heading]="'CHECKOUT.VEHICLE.TEXTS.TEXT_1' | translate"
      [state]="isSaved() ? 'saved' : 'editing'"
      (modify)="isSaved.set(false)"
    >
      @if (!isSaved()) {
        <button type="button" id="save-vehicle" class="button" (click)="save()">
          {{ 'CHECKOUT.VEHICLE.BUTTONS.BUTTON_1' | translate }}
        </button>
      }
    </app-step-card>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VehicleDataComponent {
  /** The pet has its section before this one. */
  readonly isPets = input.required<boolean>();
  readonly isVehiclesReady = output<true>();

  protected readonly isSaved = signal(false);

  protected save(): void {
    this.isSaved.set(true);
    this.isVehiclesReady.emit(true);
  }
}
