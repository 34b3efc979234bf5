/*
 * Shows a button and, once it is pressed, a sheet with the advantages of cards. The signal isOpen
 * alone decides whether the sheet is open, and both closing the sheet and confirming in it set it
 * back to false. The parent may pass advantages of its own; otherwise they are put together here,
 * with those of vehicle cards only where the flags have them active.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { StorageService } from '../../core/storage/storage.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SheetComponent } from '../../ui-kit/sheet/sheet.component';
import { type Advantage, otherCardAdvantages, vehicleCardAdvantages } from './advantages';
import { CardAdvantagesComponent } from './card-advantages.component';

/** "How does it work?", and the sheet that answers what cards are good for. */
@Component({
  selector: 'corvenna-info-modal',
  imports: [CardAdvantagesComponent, IconComponent, SheetComponent, TranslatePipe],
  template: `
    <button type="button" class="button text" (click)="open()">
      {{ text() | translate }}
      <corvenna-icon name="corvenna-info" />
    </button>
    <corvenna-sheet
      [isOpen]="isOpen()"
      [heading]="'MANAGE_CARD.CARD_QUAY_LINE' | translate"
      [height]="1"
      (closed)="isOpen.set(false)"
    >
      <corvenna-card-advantages [advantages]="told()" (understood)="isOpen.set(false)" />
    </corvenna-sheet>
  `,
})
export class CardsExplainedComponent {
  /** A key. */
  readonly text = input('NEW_CARD.HOW_WORK');
  /** Else those of all the cards that a member can make for others. */
  readonly advantages = input<readonly Advantage[]>();
  readonly opened = output<void>();

  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  protected readonly isOpen = signal(false);
  /**
   * Flags that are undefined, as before the storage has emitted, leave out the vehicle part, which
   * joins once they arrive with it active. An empty list from the parent is still a list and isn't
   * replaced.
   */
  protected readonly told = computed(
    () =>
      this.advantages() ?? [
        ...otherCardAdvantages,
        ...(this.flags()?.quaylineVehiclesActive ? vehicleCardAdvantages : []),
      ],
  );

  protected open(): void {
    this.isOpen.set(true);
    this.opened.emit();
  }
}
