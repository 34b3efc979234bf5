import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { currentLanguage } from '../../core/language/current-language';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The partner operator looks after the booking, on a web site of its own. */
@Component({
  selector: 'app-partner-booking',
  imports: [IconComponent, TranslatePipe],
  template: `
    <div class="notice">
      <corvenna-icon name="corvenna-info" />
      <p>{{ 'RESERVATION_DATA.TEXTS.TEXT_18' | translate }}</p>
    </div>
    <button type="button" class="button second" (click)="goingToVeldrun()">
      {{ 'RESERVATION_DATA.BUTTONS.BUTTON_5' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }
  `,
})
export class PartnerBookingComponent {
  private readonly browser = inject(BrowserService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly translate = inject(TranslateService);

  protected goingToVeldrun(): void {
    const isSpanish = ['es', 'ca'].includes(currentLanguage(this.translate));
    const site = `${this.configuration.get('veldrun')}/${isSpanish ? 'es-es' : 'en-us'}`;
    this.browser.open(`${site}/main/bookingaction.aspx?action=7`);
  }
}
