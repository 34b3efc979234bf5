import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonNav } from '@ionic/angular/ion-nav';
import { MenuController } from '@ionic/angular/menu-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { flagOf } from '../../core/language/languages';
import { CompanySiteService } from '../../core/links/company-site.service';
import { fromApp } from '../../core/links/from-app';
import { AuthService } from '../../core/login/auth.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { installedApp } from './installed-app';

/** A second tap on a row comes while the first one's screen slides in. */
const onceAtATime = { skipIfBusy: true };

/** The first screen of the side menu: the company's web pages, settings, language and the way out. */
@Component({
  selector: 'app-menu',
  imports: [IconComponent, IonContent, TranslatePipe],
  templateUrl: './menu.page.html',
  styleUrl: './menu.scss',
})
export class MenuPage {
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly auth = inject(AuthService);
  private readonly menu = inject(MenuController);
  private readonly screens = inject(IonNav);

  private readonly site = inject(CompanySiteService);
  private readonly helpCentre = this.configuration.get('helpCenterUrl');
  /** Always the Spanish ones, whatever the app speaks. */
  protected readonly pages = [
    { icon: 'corvenna-ofert', text: 'TEXT_1', address: this.site.pageOf('ofertas', 'es') },
    {
      icon: 'corvenna-calendar',
      text: 'TEXT_2',
      address: this.site.pageOf('rutas-horarios?redirectSearcher=true', 'es'),
    },
    { icon: 'corvenna-boat', text: 'TEXT_3', address: this.site.pageOf('flota', 'es') },
    {
      icon: 'corvenna-location',
      text: 'TEXT_4',
      address: this.site.pageOf('delegaciones-oficinas', 'es'),
    },
    { icon: 'corvenna-info', text: 'TEXT_5', address: `${this.helpCentre}hc/es` },
    { icon: 'corvenna-email', text: 'TEXT_6', address: `${this.helpCentre}hc/es/requests/new` },
  ];

  protected readonly loggedIn = toSignal(this.auth.loggedInClub$, { requireSync: true });
  private readonly language = inject(TranslateService).currentLang;
  protected readonly icon = computed(() => flagOf(this.language()));
  protected readonly app = installedApp();

  protected openLink(address: string): void {
    this.browser.open(fromApp(address));
  }

  protected async openSettings(): Promise<void> {
    const { SettingsPage } = await import('./settings.page');
    await this.screens.push(SettingsPage, {}, onceAtATime);
  }

  protected async openLanguages(): Promise<void> {
    const { LangMenuPage } = await import('./lang-menu.page');
    await this.screens.push(LangMenuPage, {}, onceAtATime);
  }

  protected logout(): void {
    this.auth.logout();
    void this.menu.close();
  }
}
