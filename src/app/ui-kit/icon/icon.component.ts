import { Component, inject, input, ViewEncapsulation } from '@angular/core';
import { iconNames } from './icon-names';
import { IconSet } from './icon-set';

export type IconName = (typeof iconNames)[number];

const known: ReadonlySet<string> = new Set(iconNames);

/** One icon of the app's set. It is decoration: a button that holds nothing else has an `aria-label`. */
@Component({
  selector: 'corvenna-icon',
  template: `<svg><use [attr.href]="shape()" /></svg>`,
  styleUrl: './icon.component.scss',
  // There are hundreds of them, which do without marks of their own.
  encapsulation: ViewEncapsulation.None,
  host: { 'aria-hidden': 'true' },
})
export class IconComponent {
  /** Some names come with the servers' texts, so any text is taken. */
  readonly name = input.required<IconName | (string & {})>();

  constructor() {
    inject(IconSet);
  }

  protected shape(): string {
    return `#${known.has(this.name()) ? this.name() : 'corvenna-info'}`;
  }
}
