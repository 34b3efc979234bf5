import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  contentChild,
  input,
  linkedSignal,
  output,
  type TemplateRef,
} from '@angular/core';

export interface SelectionListItem<Data = unknown> {
  readonly id: string | number;
  readonly title: string;
  readonly description?: string;
  /** The first such row is marked when the list comes; that alone chooses nothing. */
  readonly selected?: boolean;
  readonly data: Data;
}

interface RowContext<Data> {
  readonly $implicit: SelectionListItem<Data>;
  readonly isMarked: boolean;
}

let lists = 0;

/**
 * One choice out of what the member has, each with its own card. Templates add to every row a mark
 * beside its title, and more below it:
 *
 *     <corvenna-radio-button-list [label]="…" [list]="methods()" (selectedOption)="…">
 *       <ng-template #mark let-row> … </ng-template>
 *       <ng-template #more let-row let-isMarked="isMarked"> … </ng-template>
 *     </corvenna-radio-button-list>
 */
@Component({
  selector: 'corvenna-radio-button-list',
  imports: [NgTemplateOutlet],
  template: `
    @for (row of list(); track row.id) {
      @let context = { $implicit: row, isMarked: row.id === marked() };
      <div class="card" [class.chosen]="context.isMarked">
        <label class="option">
          <input type="radio" [name]="name" [checked]="context.isMarked" (click)="choose(row)" />
          <span>
            <strong>{{ row.title }}</strong>
            @if (row.description) {
              <span class="quiet small">{{ row.description }}</span>
            }
          </span>
          <ng-container [ngTemplateOutlet]="mark()" [ngTemplateOutletContext]="context" />
        </label>
        <ng-container [ngTemplateOutlet]="more()" [ngTemplateOutletContext]="context" />
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }

    .card {
      display: grid;
      align-items: center;
      padding: 8px 16px;
      border: 1.5px solid transparent;

      &.chosen {
        border-color: var(--sea);
      }
    }

    .option > span {
      flex: 1;
      min-inline-size: 0;
      overflow-wrap: anywhere;

      > * {
        display: block;
      }
    }
  `,
  host: { role: 'radiogroup', '[attr.aria-label]': 'label()' },
})
export class SelectionListComponent<Data> {
  /** What is chosen, for screen readers. */
  readonly label = input.required<string>();
  readonly list = input.required<readonly SelectionListItem<Data>[]>();
  /** Also for a tap on the marked row. */
  readonly selectedOption = output<SelectionListItem<Data>>();

  protected readonly mark = contentChild<TemplateRef<RowContext<Data>>>('mark');
  protected readonly more = contentChild<TemplateRef<RowContext<Data>>>('more');
  protected readonly name = `selection-list-${++lists}`;
  protected readonly marked = linkedSignal(() => this.list().find(({ selected }) => selected)?.id);

  protected choose(row: SelectionListItem<Data>): void {
    this.marked.set(row.id);
    this.selectedOption.emit(row);
  }
}
