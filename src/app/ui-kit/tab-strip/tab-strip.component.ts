import { Component, computed, inject, input, model } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';

export interface Tab<Id> {
  readonly id: Id;
  /** The key of its text. */
  readonly text: string;
  /** How much there is to see: "My cards (2)". */
  readonly count?: number;
}

/** Chooses which part of a page is on screen: `<app-tab-strip [tabs]="tabs" [(shown)]="tab" />`. */
@Component({
  selector: 'app-tab-strip',
  imports: [TranslatePipe],
  template: `
    <div role="tablist">
      @for (tab of tabs(); track tab.id) {
        <button
          type="button"
          class="tab"
          role="tab"
          [attr.aria-selected]="tab.id === shown()"
          (click)="shown.set(tab.id)"
        >
          {{ tab.text | translate }}
          @if (tab.count !== undefined) {
            ({{ tab.count }})
          }
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      border-block-end: 1px solid var(--line);
      background: var(--paper);
    }

    div {
      display: flex;
    }

    .tab {
      flex: 1 1 0;
      min-inline-size: min-content;
    }
  `,
  // It often stands above the main part of a page.
  host: { role: 'navigation', '[attr.aria-label]': 'names()' },
})
export class TabStripComponent<Id> {
  readonly tabs = input.required<readonly Tab<Id>[]>();
  readonly shown = model.required<Id>();

  private readonly translate = inject(TranslateService);
  protected readonly names = computed(() =>
    this.tabs()
      .map(({ text }) => this.translate.instant(text))
      .join(', '),
  );
}
