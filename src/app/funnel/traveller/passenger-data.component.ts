import { ChangeDetectionStrategy, Component, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StepCardComponent } from '../../ui-kit/step-card/step-card.component';

export interface PassengersReport {
  /** The travellers are saved. */
  readonly status: boolean;
  /** The club's answer to whoever joined it while booking: "OK", or why not. */
  readonly aux?: string;
}

/** Everybody who travels. */
@Component({
  selector: 'app-passenger-data',
  imports: [StepCardComponent, TranslatePipe],
  template: `
    <app-step-card
      [number]="1"
      [heading]="'CHECKOUT.PASSENGER.TEXTS.TEXT_1' | translate"
      [state]="isSaved() ? 'saved' : 'editing'"
      (modify)="report(false)"
    >
      @if (!isSaved()) {
        <button type="button" id="save-continue" class="button" (click)="report(true)">
          {{ 'CHECKOUT.PASSENGER.BUTTONS.BUTTON_1' | translate }}
        </button>
      }
    </app-step-card>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PassengerDataComponent {
  readonly isPassangersReady = output<PassengersReport>();
  /** The first form with a mistake in it. */
  readonly scrollToTop = output<HTMLElement | null>();

  protected readonly isSaved = signal(false);

  protected report(status: boolean): void {
    this.isSaved.set(status);
    this.isPassangersReady.emit({ status });
  }
}
