import { AsyncPipe } from '@angular/common';
import { afterRenderEffect, Component, type ElementRef, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { moveFocus } from '../../core/utilities/focus';

/** The panel at the foot of the screen with the one message that has to be acknowledged. */
@Component({
  selector: 'corvenna-pop-message',
  imports: [AsyncPipe, TranslatePipe],
  templateUrl: './pop-message.component.html',
  styleUrl: './pop-message.component.scss',
})
export class PopMessageComponent {
  protected readonly popMessage = inject(PopMessageService);
  private readonly active = toSignal(this.popMessage.active$, { requireSync: true });
  private readonly panel = viewChild.required<ElementRef<HTMLDialogElement>>('panel');

  constructor() {
    inject(LoadingService).closeLoading();
    // As the browser's own dialog it lies over everything else, dialogs and overlays included.
    afterRenderEffect(() => {
      const panel = this.panel().nativeElement;
      if (!this.active()) panel.close();
      else if (!panel.open) {
        panel.showModal();
        // The browser gives it to the button, with a ring that is odd for whoever has no keyboard.
        moveFocus(panel);
      }
    });
  }

  protected close(): void {
    this.popMessage.close();
  }

  /** The phone's back key, or a keyboard's Escape. */
  protected onCancel(event: Event): void {
    event.preventDefault();
    this.close();
  }
}
