import { Component, inject, input, output, type OutputEmitterRef } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { SafePipe } from '../../../ui-kit/rich-text/safe.pipe';
import { SheetComponent } from '../../../ui-kit/sheet/sheet.component';

/** The promotion code finds no crossing: the traveller searches otherwise, or without it. */
@Component({
  selector: 'app-modal-prom-code',
  imports: [IconComponent, SafePipe, SheetComponent, TranslatePipe],
  template: `
    <corvenna-sheet
      [isOpen]="isOpen()"
      [heading]="'ACCOMMODATION.TEXTS.TEXT_1' | translate"
      (closed)="newItemEvent.emit(false)"
    >
      <corvenna-icon name="corvenna-info-primary-light" />
      <p class="quiet">{{ 'ACCOMMODATION.TEXTS.TEXT_2' | translate }}</p>
      @if (textHtml()) {
        <section class="notice">
          <h3>{{ 'COMMON.MODALS.ERROR_CODE.CONDITIONS' | translate }}</h3>
          <div [innerHTML]="textHtml() | safe: 'html'"></div>
        </section>
      }
      <button type="button" class="button" (click)="leaveFor(updateSearchEvent)">
        {{ 'ACCOMMODATION.BUTTONS.BUTTON_1' | translate }}
      </button>
      <button type="button" class="button text" (click)="continueWithOutProm()">
        {{ 'ACCOMMODATION.TEXTS.TEXT_3' | translate }}
      </button>
    </corvenna-sheet>
  `,
  styles: `
    corvenna-icon {
      inline-size: 40px;
      block-size: 40px;
      color: var(--sea);
    }
  `,
})
export class PromotionSheetComponent {
  private readonly searches = inject(NextTripPersService);

  readonly isOpen = input(false);
  /** The conditions of the code. */
  readonly textHtml = input('');
  /** Whether the sheet is open now. */
  readonly newItemEvent = output<boolean>();
  /** The traveller wants to change the search. */
  readonly updateSearchEvent = output<void>();
  /** The search holds no code any more, and is to be repeated. */
  readonly continueWithOutPromEvent = output<void>();

  protected continueWithOutProm(): void {
    this.searches.resetPromoCodes();
    this.leaveFor(this.continueWithOutPromEvent);
  }

  protected leaveFor(event: OutputEmitterRef<void>): void {
    this.newItemEvent.emit(false);
    // The sheet is on its way out before the page does anything else.
    setTimeout(() => event.emit());
  }
}
