import {
  booleanAttribute,
  Component,
  DestroyRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

/** Where it stays when it is drawn up or down. */
const stops = [0.25, 0.55, 0.75, 1] as const;
export type SheetHeight = (typeof stops)[number];

/** A sheet over the page that can be drawn up, down and away. */
@Component({
  selector: 'corvenna-sheet',
  imports: [IconComponent, IonContent, IonModal, TranslatePipe],
  templateUrl: './sheet.component.html',
  styleUrl: './sheet.component.scss',
})
export class SheetComponent {
  readonly isOpen = input.required({ transform: booleanAttribute });
  readonly heading = input.required<string>();
  /** How much of the screen it fills when it opens. */
  readonly height = input<SheetHeight>(0.75);
  /** The traveller has closed the sheet: `isOpen` is to follow. */
  readonly closed = output<void>();

  protected readonly stops = [0, ...stops];
  private readonly modal = viewChild(IonModal);

  constructor() {
    // Its page may be left while it comes up: it would stay over the next one, empty.
    inject(DestroyRef).onDestroy(() => {
      if (this.isOpen()) void this.modal()?.dismiss();
    });
  }

  /** Whoever was quick to tap a field did so before the kit could draw the sheet further: it can in a moment. */
  protected onPresented(modal: IonModal): void {
    // Awaiting the kit's own `present()` would open a sheet again that was closed while it came up.
    setTimeout(() => this.makeRoom(modal));
  }

  /** With a keyboard below, part of the screen is too little for a field and what follows it. */
  protected makeRoom(modal: IonModal): void {
    if (document.activeElement instanceof HTMLInputElement) void modal.setCurrentBreakpoint(1);
  }

  protected onDismissed(): void {
    if (this.isOpen()) this.closed.emit();
  }
}
