import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../booking/extras/extra-units.service';
import { takePlace } from '../../core/utilities/take-place';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';

/** Adds an extra, then tells that it is added and takes it out again. What was booked before stays. */
@Component({
  selector: 'corvenna-buttons-add-delete-added',
  imports: [AboutPipe, IconComponent, TranslatePipe],
  template: `
    @if (isAdded()) {
      <p id="delete-added">
        <corvenna-icon name="corvenna-checkmark-circle" />
        {{ 'COMMON.BUTTONS.BUTTON_2' | translate }}
      </p>
      @if (!isKept()) {
        @let remove = 'COMMON.BUTTONS.BUTTON_1' | translate;
        <button
          type="button"
          id="delete"
          class="button text small"
          [attr.aria-label]="remove | about: name()"
          (click)="clickDeleteEvent.emit()"
        >
          {{ remove }}
        </button>
      }
    } @else {
      <button
        type="button"
        id="button-add"
        class="button second"
        [attr.aria-label]="nameAddButton() | about: name()"
        (click)="clickAddEvent.emit()"
      >
        {{ nameAddButton() }}
      </button>
    }
  `,
  styleUrl: './added-button.component.scss',
})
export class AddedButtonComponent {
  private readonly units = inject(ExtraUnitsService);

  readonly isAdded = input.required<boolean>();
  readonly nameAddButton = input.required<string>();
  /** What is added, for screen readers. */
  readonly name = input.required<string>();
  /** Only where units of a stored booking can't be taken out. */
  readonly additionalService = input<AdditionalService | null>(null);
  readonly clickAddEvent = output<void>();
  readonly clickDeleteEvent = output<void>();

  protected readonly isKept = computed(() => {
    const service = this.additionalService();
    return service !== null && this.units.isBooked(service);
  });

  constructor() {
    const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
    let wasAdded: boolean | undefined;
    afterRenderEffect(() => {
      const isAdded = this.isAdded();
      // "Delete" comes under the finger that has just added it.
      if (wasAdded !== undefined && isAdded !== wasAdded) takePlace(nativeElement);
      wasAdded = isAdded;
    });
  }
}
