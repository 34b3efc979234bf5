import { Component, computed, inject, input, output } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SheetComponent, type SheetHeight } from '../../ui-kit/sheet/sheet.component';

interface Point {
  readonly TITLE: string;
  readonly RESUME: string;
}

/** The texts of a sheet as the language files hold them; each sheet has some of these. */
interface InfoTexts {
  readonly TITLE: string;
  readonly RESUME?: string;
  /** Goes on after the title. */
  readonly LABEL?: string;
  readonly LIST_1?:
    | readonly Point[]
    /** All points end alike. */
    | {
        readonly TITLE: string;
        readonly ITEMS: readonly string[];
        readonly SEVEN_DAYS: string;
      };
  readonly ADITIONAL?: string;
}

/** Explains a kind of extra: a summary, then point by point. */
@Component({
  selector: 'corvenna-info-sheet',
  imports: [IconComponent, SheetComponent],
  template: `
    @let info = texts();
    <corvenna-sheet isOpen [heading]="info.TITLE" [height]="height()" (closed)="closed.emit()">
      @if (info.LABEL; as label) {
        <p>
          <strong>{{ info.TITLE }}</strong>{{ label }}
        </p>
      }
      <p>{{ info.RESUME }}</p>
      @if (list().heading; as heading) {
        <h3>{{ heading }}</h3>
      }
      <ul class="points">
        @for (point of list().points; track point.TITLE) {
          <li>
            <corvenna-icon name="corvenna-check-green-circle" />
            <p>
              <strong>{{ point.TITLE }}</strong><br />{{ point.RESUME }}
            </p>
          </li>
        }
      </ul>
      <p class="small quiet">{{ info.ADITIONAL }}</p>
      @if (picture(); as picture) {
        <img [src]="picture" alt="" width="800" height="500" />
      }
    </corvenna-sheet>
  `,
  styles: `
    p:empty {
      display: none;
    }

    img {
      inline-size: 100%;
      block-size: auto;
      border-radius: var(--radius-m);
    }
  `,
})
export class InfoSheetComponent {
  private readonly translate = inject(TranslateService);

  /** Where its texts stand. */
  readonly infoPack = input.required<string>();
  readonly picture = input.required<string>();
  /** How much of the screen it fills when it opens. */
  readonly height = input.required<SheetHeight>();
  readonly closed = output<void>();

  protected readonly texts = computed(
    () => this.translate.instant(this.infoPack()) as unknown as InfoTexts,
  );
  protected readonly list = computed(() => pointsOf(this.texts()));
}

function pointsOf({ LIST_1: list = [] }: InfoTexts): {
  readonly heading?: string;
  readonly points: readonly Point[];
} {
  if (!('ITEMS' in list)) return { points: list };
  const points = list.ITEMS.map((TITLE) => ({ TITLE, RESUME: list.SEVEN_DAYS }));
  return { heading: list.TITLE, points };
}
