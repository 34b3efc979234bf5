import { Component, input, output, signal } from '@angular/core';
import { IconComponent } from '../icon/icon.component';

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
      <corvenna-icon name="corvenna-silhouette" />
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
  readonly heading = input.required<string>();
  readonly entries = input.required<readonly string[]>();
  /** The place of the entry in the list. */
  readonly chosen = output<number>();

  protected readonly isOpen = signal(false);

  protected choose(index: number): void {
    this.isOpen.set(false);
    this.chosen.emit(index);
  }
}
