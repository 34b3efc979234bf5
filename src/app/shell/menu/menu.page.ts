import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonNav } from '@ionic/angular/ion-nav';
import { MenuController } from '@ionic/angular/menu-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { fromApp } from '../../core/links/from-app';
import { AuthService } from '../../core/login/auth.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { installedApp } from './installed-app';
import { flagOf } from './languages';

/** The first screen of the side menu: the company's web pages, settings, language and the way out. */
@Component({
  selector: 'app-menu',
  imports: [IconComponent, IonContent, TranslatePipe],
  templateUrl: './menu.page.html',
  styleUrl: './menu.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuPage {
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly auth = inject(AuthService);
  private readonly menu = inject(MenuController);
  private readonly screens = inject(IonNav);

  // The site and the help centre know the app only in Spanish.
  protected readonly pages = [
    ['corvenna-ofert', 'TEXT_1', this.site('es/ofertas')],
    ['corvenna-calendar', 'TEXT_2', this.site('es/rutas-horarios?redirectSearcher=true')],
    ['corvenna-boat', 'TEXT_3', this.site('es/flota')],
    ['corvenna-location', 'TEXT_4', this.site('es/delegaciones-oficinas')],
    ['corvenna-info', 'TEXT_5', this.helpCentre('hc/es')],
    ['corvenna-email', 'TEXT_6', this.helpCentre('hc/es/requests/new')],
  ] as const;

  protected readonly loggedIn = toSignal(this.auth.loggedInClub$, { requireSync: true });
  private readonly language = inject(TranslateService).currentLang;
  protected readonly icon = computed(() => flagOf(this.language()));
  protected readonly app = installedApp();

  protected openLink(address: string): void {
    this.browser.open(address);
  }

  protected async openSettings(): Promise<void> {
    const { SettingsPage } = await import('./settings.page');
    await this.screens.push(SettingsPage);
  }

  protected async openLanguages(): Promise<void> {
    const { LangMenuPage } = await import('./lang-menu.page');
    await this.screens.push(LangMenuPage);
  }

  protected logout(): void {
    this.auth.logout();
    void this.menu.close();
  }

  private site(path: string): string {
    return fromApp(this.configuration.get('corvennaApiDomain') + path);
  }

  private helpCentre(path: string): string {
    return fromApp(this.configuration.get('helpCenterUrl') + path);
  }
}
