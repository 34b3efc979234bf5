import { Component, computed, input } from '@angular/core';
import { create, type QRCodeErrorCorrectionLevel } from 'qrcode';

/** Modules of white that a scanner needs around the code. */
const MARGIN = 2;

/** Drawn as a shape: sharp at every size. Nothing is drawn for a pass without a code. */
@Component({
  selector: 'app-qr-code',
  template: `
    @if (text()) {
      <svg
        role="img"
        shape-rendering="crispEdges"
        [attr.aria-label]="label()"
        [attr.viewBox]="viewBox()"
      >
        <path [attr.d]="squares()" />
      </svg>
    }
  `,
  styles: `
    :host {
      display: block;
      background: #fff;
      color: #000;
    }

    svg {
      display: block;
      inline-size: 100%;
      fill: currentColor;
    }
  `,
})
export class QrCodeComponent {
  readonly text = input.required<string>();
  readonly label = input.required<string>();
  /** How much of the code may be hidden; the more, the smaller its squares. */
  readonly level = input<QRCodeErrorCorrectionLevel>('L');

  private readonly modules = computed(
    () => create(this.text(), { errorCorrectionLevel: this.level() }).modules,
  );
  protected readonly viewBox = computed(() => {
    const side = this.modules().size + 2 * MARGIN;
    return `${-MARGIN} ${-MARGIN} ${side} ${side}`;
  });
  protected readonly squares = computed(() => {
    const { size, data } = this.modules();
    return Array.from(data, (isDark, index) =>
      isDark ? `M${index % size} ${Math.floor(index / size)}h1v1h-1z` : '',
    ).join('');
  });
}
