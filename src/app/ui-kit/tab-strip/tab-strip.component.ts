import { Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export interface Tab<Id> {
  readonly id: Id;
  /** The key of its text. */
  readonly text: string;
}

/** Chooses which part of a page is on screen: `<app-tab-strip [tabs]="tabs" [(shown)]="tab" />`. */
@Component({
  selector: 'app-tab-strip',
  imports: [TranslatePipe],
  template: `
    @for (tab of tabs(); track tab.id) {
      <button
        type="button"
        role="tab"
        [attr.aria-selected]="tab.id === shown()"
        (click)="shown.set(tab.id)"
      >
        {{ tab.text | translate }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      border-block-end: 1px solid var(--line);
      background: var(--paper);
    }

    button {
      flex: 1 1 0;
      min-inline-size: min-content;
      min-block-size: 50px;
      padding: 8px 6px;
      border: 0;
      border-block-end: 3px solid transparent;
      background: none;
      color: var(--ink-2);
      /* Three words beside each other have room to grow a little. */
      font-size: calc(0.5rem + 7px);
      line-height: 1.2;
      text-wrap: balance;
    }

    [aria-selected='true'] {
      border-color: var(--sea);
      color: var(--sea);
      font-weight: 680;
    }
  `,
  host: { role: 'tablist' },
})
export class TabStripComponent<Id> {
  readonly tabs = input.required<readonly Tab<Id>[]>();
  readonly shown = model.required<Id>();
}
