import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PortCode } from '../../booking/codes/port-codes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';

/** Fares to Ceuta and Melilla have a legal maximum, which has to be told wherever there are prices. */
@Component({
  selector: 'corvenna-legal-sub',
  imports: [TranslatePipe],
  template: `
    @if (article(); as article) {
      <button type="button" class="button text small" (click)="openUrl(article)">
        {{ include() ? ('TAX.INCLUDE_TAX' | translate) : ''
        }}{{ (max() ? 'TAX.MAX' : 'TAX.NORMAL') | translate }} {{ 'TAX.HERE' | translate }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: center;
    }

    :host:empty {
      display: none;
    }
  `,
})
export class LegalLineComponent {
  private readonly maximumFares = inject(AppConfigurationService).get('maximumFares');
  private readonly browser = inject(BrowserService);
  private readonly search = inject(NextTripPersService).planning;

  /** Speaks of the highest fares instead of those shown. */
  readonly max = input(false);
  /** Says that the fees are part of the prices. */
  readonly include = input(false);

  protected readonly article = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search();
    const ends = [codigoOrigen, codigoDestino];
    if (ends.includes(PortCode.ceuta)) return this.maximumFares.ceuta;
    if (ends.includes(PortCode.melilla)) return this.maximumFares.melilla;
    return undefined;
  });

  protected openUrl(article: string): void {
    this.browser.open(article);
  }
}
