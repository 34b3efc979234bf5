import { Component, computed, inject, input } from '@angular/core';
import { iconNames } from './icon-names';
import { IconSet } from './icon-set';

export type IconName = (typeof iconNames)[number];

const known: ReadonlySet<string> = new Set(iconNames);

/**
 * One icon of the app's set. It is decoration unless it is given a `label`: a button that holds
 * nothing but an icon carries its name itself (`aria-label`).
 */
@Component({
  selector: 'corvenna-icon',
  template: `<svg aria-hidden="true"><use [attr.href]="shape()" /></svg>`,
  styleUrl: './icon.component.scss',
  host: {
    '[attr.role]': 'label() ? "img" : null',
    '[attr.aria-label]': 'label() || null',
    '[attr.aria-hidden]': 'label() ? null : true',
  },
})
export class IconComponent {
  /** Some names come with the servers' texts, so any text is taken. */
  readonly name = input.required<IconName | (string & {})>();
  readonly label = input('');

  protected readonly shape = computed(
    () => `#${known.has(this.name()) ? this.name() : 'corvenna-info'}`,
  );

  constructor() {
    inject(IconSet);
  }
}
