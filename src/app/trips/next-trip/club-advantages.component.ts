/*
 * Renders the club's advantages from content that the parent passes in: an optional image, a
 * title, a list, and up to three buttons, each shown only if its text is filled in. It acts on no
 * tap itself but reports it through an output, so the parent decides what follows.
 */
import { Component, inject, input, output } from '@angular/core';
import type { ClubAdvantages } from '../../core/content/contents';
import { LiferayService } from '../../core/content/liferay.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Why a visitor should join the club, and the ways in. */
@Component({
  selector: 'app-club-advantages',
  imports: [IconComponent],
  template: `
    @if (advantages().image; as image) {
      <img [src]="domain + image" alt="" loading="lazy" />
    }
    <div class="text">
      <h2>{{ advantages().title }}</h2>
      <ul>
        @for (advantage of advantages().advantatge; track $index) {
          <li>
            <corvenna-icon [name]="'corvenna-n' + ($index + 1)" />
            {{ advantage }}
          </li>
        }
      </ul>
      @if (advantages().btn1?.text; as text) {
        <button type="button" class="button" (click)="createAccount.emit()">
          {{ text }}
        </button>
      }
      @if (advantages().btn2?.text; as text) {
        <button type="button" class="button second" (click)="login.emit()">
          {{ text }}
        </button>
      }
      @if (advantages().btn3?.text; as text) {
        <button type="button" class="button text" (click)="discover.emit(advantages().btn3?.link)">
          {{ text }}
        </button>
      }
    </div>
  `,
  styleUrl: './club-advantages.component.scss',
  host: { class: 'card' },
})
export class ClubAdvantagesComponent {
  /**
   * The icon of an advantage is named after its place in the list, counted from 1: the third gets
   * "corvenna-n3".
   */
  readonly advantages = input.required<ClubAdvantages>();
  readonly createAccount = output<void>();
  readonly login = output<void>();
  /** With the address of the club's page, where the editors have given one. */
  readonly discover = output<string | undefined>();

  /**
   * Put directly before the image's path, so the content has to give that path without a domain.
   */
  protected readonly domain = inject(LiferayService).liferayDomain;
}
