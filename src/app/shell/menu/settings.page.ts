import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MenuController } from '@ionic/angular/menu-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { lastValueFrom } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { DeviceService } from '../../core/device/device.service';
import { CompanySiteService } from '../../core/links/company-site.service';
import { installedApp } from './installed-app';
import { MenuBackComponent } from './menu-back.component';

/** The app's page in the store, the terms of use and the version. */
@Component({
  selector: 'app-settings',
  imports: [IonContent, MenuBackComponent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <app-menu-back [title]="'BURGER_MENU.SCREENS.CONFIG.TITULO' | translate" />
        <div class="card">
          <button type="button" class="row" (click)="appStore()">
            {{ 'BURGER_MENU.SCREENS.CONFIG.PUNTUA' | translate }}
          </button>
          <button type="button" class="row" (click)="appStore()">
            {{ 'BURGER_MENU.SCREENS.CONFIG.COMPARTE' | translate }}
          </button>
          <button type="button" class="row" (click)="condiciones()">
            {{ 'BURGER_MENU.SCREENS.CONFIG.TERMINOS' | translate }}
          </button>
        </div>
        @if (app(); as app) {
          <p class="quiet small">
            {{ 'BURGER_MENU.SCREENS.CONFIG.VERSION' | translate }} {{ app.version }}({{
              app.build
            }})
          </p>
        }
      </div>
    </ion-content>
  `,
  styleUrl: './menu.scss',
})
export class SettingsPage {
  private readonly configuration = inject(AppConfigurationService);
  private readonly site = inject(CompanySiteService);
  private readonly device = inject(DeviceService);
  private readonly browser = inject(BrowserService);
  private readonly menu = inject(MenuController);

  protected readonly app = installedApp();

  protected appStore(): void {
    if (this.device.isIOS) this.browser.open(this.configuration.get('urlStoreIOS'));
    if (this.device.isAndroid) this.browser.open(this.configuration.get('urlStoreAndroid'));
    void this.menu.close();
  }

  protected async condiciones(): Promise<void> {
    const address = this.site.pageOf('condiciones-de-uso', 'es');
    await lastValueFrom(this.browser.open(address), { defaultValue: undefined });
    void this.menu.close();
  }
}
