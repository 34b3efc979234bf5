import { Component, computed, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { CodeOption } from '../../../booking/codes/traveller-codes';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { RadioListComponent } from '../../../ui-kit/radio-list/radio-list.component';

/** The discounts for who somebody is. Gives the one that was tapped. */
@Component({
  selector: 'app-discounts-benefits',
  imports: [DialogComponent, RadioListComponent, TranslatePipe],
  template: `
    @let heading = 'COMMON.MODALS.DISCOUNT_BONUS' | translate;
    <corvenna-dialog onCard closeId="close" [heading]="heading" (closed)="close(null)">
      <corvenna-radio-list
        [label]="heading"
        [options]="options()"
        [value]="chosen()?.text"
        (valueChange)="choose($event)"
      />
    </corvenna-dialog>
  `,
})
export class DiscountsBenefitsComponent extends ModalBase<CodeOption | null> {
  readonly benefits = input.required<readonly CodeOption[]>();
  readonly selected = input<CodeOption>();

  protected readonly chosen = linkedSignal(() => this.selected());
  /** Told apart by their texts: two of them share a code. */
  protected readonly options = computed(() =>
    this.benefits().map(({ value, text }, index) => ({ value: text, text, id: value + index })),
  );

  protected choose(text: string): void {
    this.chosen.set(this.benefits().find((benefit) => benefit.text === text));
    // Long enough for the traveller to see what was tapped.
    setTimeout(() => this.close(this.chosen() ?? null), 300);
  }
}
