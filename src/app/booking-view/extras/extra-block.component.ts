import { Component, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { SheetHeight } from '../../ui-kit/sheet/sheet.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { InfoSheetComponent } from './info-sheet.component';

/**
 * The frame of each kind of extra. With texts that explain it, an icon beside its caption opens
 * them in a sheet.
 */
@Component({
  selector: 'corvenna-extra-block',
  imports: [AboutPipe, IconComponent, InfoSheetComponent, TranslatePipe],
  template: `
    <div>
      <div class="caption">
        <ng-content select="[mark]" />
        <p>{{ caption() }}</p>
        @if (infoPack()) {
          <button
            type="button"
            class="icon-button"
            [attr.aria-label]="'COMMON.BUTTONS.INFO' | translate | about: caption()"
            (click)="toggleInfo()"
          >
            <corvenna-icon name="corvenna-info-primary-light" />
          </button>
        }
      </div>
      <h2>{{ heading() }}</h2>
    </div>
    <ng-content />
    <!-- Made anew each time: the next tap opens it, however it was closed. -->
    @if (isInfoOpen()) {
      <corvenna-info-sheet
        [infoPack]="infoPack()"
        [picture]="infoPicture()"
        [height]="infoHeight()"
        (closed)="isInfoOpen.set(false)"
      />
    }
  `,
  styleUrl: './extra-block.component.scss',
  host: { class: 'card' },
})
export class ExtraBlockComponent {
  readonly caption = input.required<string>();
  readonly heading = input.required<string>();
  /** Where the texts of the sheet stand. */
  readonly infoPack = input('');
  readonly infoPicture = input('');
  readonly infoHeight = input<SheetHeight>(1);

  protected readonly isInfoOpen = signal(false);

  toggleInfo(): void {
    this.isInfoOpen.update((isOpen) => !isOpen);
  }
}
