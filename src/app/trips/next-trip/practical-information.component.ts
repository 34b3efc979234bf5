/*
 * Lists the editors' links as rows, with a button to the help centre below that is there even
 * without rows. Each link is first resolved to an address, and a tap emits that address through
 * `opened`, so the parent decides how to open it. Links come either as a number from `knownPages`
 * or as something that CompanyLinkService can resolve.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { PracticalInformation } from '../../core/content/contents';
import { LiferayService } from '../../core/content/liferay.service';
import { CompanyLinkService } from '../../core/links/company-link.service';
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
    @if (rows().length) {
      <div class="card">
        @for (item of rows(); track $index) {
          <button type="button" class="row" (click)="opened.emit(item.address)">
            @if (item.icon) {
              <img [src]="domain + item.icon" alt="" width="24" height="24" />
            }
            <span class="grow">{{ item.title }}</span>
            <corvenna-icon name="corvenna-arrow-right" />
          </button>
        }
      </div>
    }
    @let helpCentre = 'HOME.LINK_HELP_CENTER' | translate;
    <button type="button" class="button second" (click)="opened.emit(helpCentre)">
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
  private readonly links = inject(CompanyLinkService);

  readonly information = input.required<readonly PracticalInformation[]>();
  /** Address of the chosen page. */
  readonly opened = output<string>();

  /**
   * Put straight before an item's icon, with nothing added between the two.
   */
  protected readonly domain = inject(LiferayService).liferayDomain;
  /**
   * One pass resolves and sifts: an item without an address gives an empty array, which `flatMap`
   * drops, so no row leads nowhere.
   */
  protected readonly rows = computed(() =>
    this.information().flatMap((item) => {
      const address = this.addressOf(item.link);
      return address ? [{ ...item, address }] : [];
    }),
  );

  /**
   * Link '3' gives the translation of HOME.LINK_3. Link '7' is not in the table but all digits, so
   * it gives undefined and its row is left out. Anything else goes to CompanyLinkService.
   */
  private addressOf(link: string): string | undefined {
    const known = knownPages[link];
    // `instant` doesn't wait: without a loaded translation it returns the key itself.
    if (known) return this.translate.instant(known);
    // The number of a page that came after this app.
    return /^\d+$/.test(link) ? undefined : this.links.addressOf(link);
  }
}
