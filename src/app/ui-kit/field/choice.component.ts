import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StringUtils } from '../../core/utilities/string-utils';
import { DialogComponent } from '../dialog/dialog.component';
import { NamesLeftComponent } from '../spoken/names-left.component';
import { PickDialog } from './pick-dialog';
import type { SelectOption } from './select.component';

/** More than this nobody takes in at a glance. */
const longList = 12;

/** The list that a select opens. */
@Component({
  selector: 'app-choice',
  imports: [DialogComponent, NamesLeftComponent, TranslatePipe],
  template: `
    <corvenna-dialog closeId="cancel" [heading]="heading()" (closed)="close(null)">
      @if (isLong()) {
        <label class="field">
          <span>{{ 'TRIP_RESUME.SEARCH' | translate }}</span>
          <input #search type="search" autocomplete="off" (input)="typed.set(search.value)" />
        </label>
        <app-names-left [count]="typed() ? found().length : undefined" />
      }
      <div role="radiogroup" [attr.aria-label]="heading()">
        @for (option of found(); track option.value) {
          <label class="option">
            <input
              type="radio"
              name="choice"
              [attr.id]="optionId() && optionId()! + $index"
              [checked]="option.value === value()"
              (click)="choose(option.value)"
            />
            <span [attr.lang]="option.lang">{{ option.text }}</span>
          </label>
        }
      </div>
      <button
        actions
        type="button"
        class="button"
        [id]="acceptId()"
        [disabled]="!value()"
        (click)="close(value())"
      >
        {{ 'COMMON.MODALS.GEO.ACCEPT' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    /* As high as it can be, or the field would move as the list grows shorter. */
    :host(.long) {
      block-size: 100vh;
    }

    .option {
      overflow-wrap: anywhere;
    }

    .field {
      position: sticky;
      inset-block-start: 0;
      z-index: 1;
      /* Hides what scrolls by above it, and keeps it off the edge below. */
      box-shadow: 0 0 0 10px var(--paper);
    }
  `,
  host: { '[class.long]': 'isLong()' },
})
export class ChoiceComponent extends PickDialog {
  readonly heading = input.required<string>();
  readonly options = input.required<readonly SelectOption[]>();
  readonly chosen = input.required<string>();
  readonly optionId = input<string>();
  readonly acceptId = input('accept');

  protected readonly value = linkedSignal(() => this.chosen());
  protected readonly typed = signal('');
  protected readonly isLong = computed(() => this.options().length > longList);
  protected readonly found = computed(() => {
    const typed = StringUtils.toPlain(this.typed());
    return this.options().filter(({ text }) => StringUtils.toFindable(text).includes(typed));
  });

  constructor() {
    super();
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender(() =>
      nativeElement
        .querySelector(':checked')
        ?.closest('label')
        ?.scrollIntoView({ block: 'center' }),
    );
  }

  /** A second tap on the same option confirms it. */
  protected choose(value: string): void {
    if (value === this.value()) this.close(value);
    else this.value.set(value);
  }
}
