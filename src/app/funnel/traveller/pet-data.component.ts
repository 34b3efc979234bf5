import { ChangeDetectionStrategy, Component, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StepCardComponent } from '../../ui-kit/step-card/step-card.component';

/** The pet that comes along. */
@Component({
  selector: 'app-pet-data',
  imports: [StepCardComponent, TranslatePipe],
  template: `
    <app-step-card
      modifyId="update-pets"
      [number]="2"
      [heading]="'CHECKOUT.PET.TEXTS.TEXT_1' | translate"
      [state]="isSaved() ? 'saved' : 'editing'"
      (modify)="isSaved.set(false)"
    >
      @if (!isSaved()) {
        <button type="button" id="submit-pet" class="button" (click)="save()">
          {{ 'CHECKOUT.PET.BUTTONS.BUTTON_1' | translate }}
        </button>
      }
    </app-step-card>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PetDataComponent {
  readonly isPetsReady = output<true>();

  protected readonly isSaved = signal(false);

  protected save(): void {
    this.isSaved.set(true);
    this.isPetsReady.emit(true);
  }
}
