import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { PracticalInformation } from '../../core/content/contents';
import { LiferayService } from '../../core/content/liferay.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Addresses that the editors name by a number, and the app knows in each language. */
const knownPages: Readonly<Record<string, string | undefined>> = {
  1: 'HOME.LINK_1',
  2: 'HOME.LINK_2',
  3: 'HOME.LINK_3',
  4: 'HOME.LINK_4',
  5: 'HOME.LINK_5',
  6: 'HOME.LINK_HELP_CENTER',
};

/** Answers to what travellers ask before they leave. */
@Component({
  selector: 'app-practical-information',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_6' | translate }}</h2>
    @if (information().length) {
      <div class="card">
        @for (item of information(); track item.title) {
          <button type="button" class="row" (click)="open(item.link)">
            <img [src]="domain + item.icon" alt="" width="24" height="24" />
            <span class="grow">{{ item.title }}</span>
            <corvenna-icon name="corvenna-arrow-right" />
          </button>
        }
      </div>
    }
    <button type="button" class="button second" (click)="open('6')">
      {{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_12' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class PracticalInformationComponent {
  private readonly translate = inject(TranslateService);

  readonly information = input.required<readonly PracticalInformation[]>();
  /** Address of the chosen page. */
  readonly opened = output<string>();

  protected readonly domain = inject(LiferayService).liferayDomain;

  protected open(link: string): void {
    const known = knownPages[link];
    this.opened.emit(known ? this.translate.instant(known) : link);
  }
}
