/*
 * Shows a label with its code and a button that copies the code alone, without the label, to the
 * clipboard. Both texts are required inputs, so the box holds nothing of its own.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Clipboard } from '../../core/device/clipboard';

/** A code to be typed in somewhere else. */
@Component({
  selector: 'app-code-box',
  imports: [TranslatePipe],
  template: `
    <p>
      <span class="small quiet">{{ label() }}</span>
      <strong>{{ code() }}</strong>
    </p>
    <button type="button" class="button text small" (click)="copy()">
      {{ 'COUPONS.ACTIVATE.TEXTS.TEXT_14' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 8px;
    }

    :host-context(.huge-type) {
      flex-wrap: wrap;
    }

    p {
      display: grid;
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'answer' },
})
export class CodeBoxComponent {
  private readonly clipboard = inject(Clipboard);

  readonly label = input.required<string>();
  readonly code = input.required<string>();

  protected copy(): void {
    // The code is read at the tap, so a code that has changed since is copied as it is now shown.
    // Nothing waits for the write, and the box looks the same afterwards.
    void this.clipboard.write(this.code());
  }
}
