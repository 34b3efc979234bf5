import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenLight } from '../../core/device/screen-light';
import { DialogComponent } from '../dialog/dialog.component';
import { ModalBase } from '../dialog/modal-base';
import type { ModalShowOptions } from '../dialog/modal.service';
import { IconComponent } from '../icon/icon.component';
import { QrCodeComponent } from './qr-code.component';

interface LargeCode {
  /** The name of its element, by which the company's tools find it. */
  readonly selector: string;
  /** A key, or a name. */
  readonly heading: string;
  readonly text: string;
  /** What the code is, for screen readers: a key. */
  readonly label: string;
}

/** A code as large and as bright as can be: `modals.show('white', largeCode({ … }))`. */
export const largeCode = ({
  selector,
  ...parameters
}: LargeCode): ModalShowOptions<LargeCodeComponent> => ({
  childComponent: LargeCodeComponent,
  selector,
  parameters,
  cssClass: 'modal-100',
});

@Component({
  selector: 'app-large-code',
  imports: [DialogComponent, IconComponent, QrCodeComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="heading() | translate" (closed)="close({})">
      <div class="card">
        <app-qr-code [text]="text()" [label]="label() | translate" />
        <button type="button" class="button text" (click)="close({})">
          <corvenna-icon name="corvenna-qr-minimizar" />
          {{ 'BOARDING_CARD.LABEL_10' | translate }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styles: `
    .card {
      padding: 16px;
    }

    /* On a phone held sideways the heading leaves it less height than width, and scanners want all of it. */
    app-qr-code {
      inline-size: min(100%, 100dvh - 112px);
      margin-inline: auto;
    }
  `,
})
class LargeCodeComponent extends ModalBase {
  readonly heading = input.required<string>();
  readonly text = input.required<string>();
  readonly label = input.required<string>();

  constructor() {
    super();
    const light = inject(ScreenLight);
    void light.brighten();
    inject(DestroyRef).onDestroy(() => void light.restore());
  }

  /** It makes the code small again, like every other way out. */
  override onBackKey(): boolean {
    this.close({});
    return true;
  }
}
