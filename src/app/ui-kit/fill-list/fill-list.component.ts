import { Component, input, model, output } from '@angular/core';
import { IconComponent, type IconName } from '../icon/icon.component';

/** Fills a form with what is known already: opens a list, and tells which entry was tapped. */
@Component({
  selector: 'app-fill-list',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      class="row strong"
      [attr.aria-expanded]="isOpen()"
      (click)="isOpen.set(!isOpen())"
    >
      <corvenna-icon [name]="icon()" />
      <span class="grow">{{ heading() }}</span>
      <corvenna-icon name="corvenna-more" [class.open]="isOpen()" />
    </button>
    @if (isOpen()) {
      @for (entry of entries(); track $index) {
        <button type="button" class="row" (click)="choose($index)">{{ entry }}</button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      border: 1px solid var(--sea-200);
      box-shadow: none;
    }

    .open {
      rotate: 180deg;
    }
  `,
  host: { class: 'card' },
})
export class FillListComponent {
  readonly icon = input<IconName>('corvenna-silhouette');
  readonly heading = input.required<string>();
  readonly entries = input.required<readonly string[]>();
  readonly isOpen = model(false);
  /** The place of the entry in the list. */
  readonly chosen = output<number>();

  protected choose(index: number): void {
    this.isOpen.set(false);
    this.chosen.emit(index);
  }
}
