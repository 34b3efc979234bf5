/*
 * A number field that keeps its value in the two-way `metres`. Each input event writes the number
 * typed, or null for an emptied field, and `isWrong` then marks the field and the hint under it.
 */
import { Component, computed, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** What the partner operator takes, in metres. */
export const isTotalLength = (metres: number | null): metres is number =>
  metres !== null && metres >= 4 && metres <= 15;

/**
 * Rounding removes what binary fractions leave behind: 4.35 * 100 is 434.99999999999994 and
 * becomes "435".
 */
export const inCentimetres = (metres: number): string => String(Math.round(metres * 100));

/** The length of a vehicle with its trailer; null while nothing is typed. */
@Component({
  selector: 'app-total-length',
  imports: [TranslatePipe],
  template: `
    <label class="field" [class.invalid]="isWrong()">
      <span>{{ 'VEHICLE.CAR_SECTION.LABEL_TRAILER_OF' | translate }}</span>
      <input
        #field
        id="width"
        name="widthTrailer"
        type="number"
        inputmode="decimal"
        min="4"
        max="15"
        step="any"
        [value]="metres()"
        (input)="metres.set(field.value ? field.valueAsNumber : null)"
      />
    </label>
    <p class="small quiet" [class.field-error]="isWrong()">
      {{ 'VEHICLE.CAR_SECTION.ERROR_WIDTH' | translate }}
    </p>
  `,
  styles: `
    p {
      margin: 5px 2px 0;
    }
  `,
})
export class TotalLengthComponent {
  readonly metres = model.required<number | null>();

  /**
   * Null is let through here although `isTotalLength` refuses it, so an empty field isn't marked.
   * 3.9 is wrong; 4 and 15 are still right.
   */
  protected readonly isWrong = computed(
    () => this.metres() !== null && !isTotalLength(this.metres()),
  );
}
