import { afterNextRender, Component, ElementRef, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { filter } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BackKeyService } from '../../core/device/back-key.service';
import { NativeSplash } from '../../core/device/native-splash';
import { PhoneKeys } from '../../core/device/phone-keys';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { keepFocus } from '../../core/utilities/focus';
import { ignoreHastyTaps, outliveHastyTaps } from '../../core/utilities/hasty-taps';
import { leadReturnKey } from '../../core/utilities/return-key';
import { SideMenuComponent } from '../menu/side-menu.component';
import { PopMessageComponent } from '../messages/pop-message.component';
import { InitialSplashComponent } from '../splash/initial-splash.component';
import { FirstPage } from '../../core/start/first-page';
import { tellLargeType } from './large-type';
import { hideMissingPictures } from './missing-pictures';
import { StartFailureComponent } from './start-failure.component';
import { StartUpService } from './start-up.service';

/** The frame that every page appears in. */
@Component({
  selector: 'app-root',
  imports: [
    IonApp,
    IonRouterOutlet,
    PopMessageComponent,
    InitialSplashComponent,
    SideMenuComponent,
    StartFailureComponent,
  ],
  template: `
    <ion-app>
      @if (configured) {
        @defer (when firstPage.isComplete()) {
          <app-side-menu />
        }
        <ion-router-outlet id="main" [class.undrawn]="!firstPage.isReady()" />
        <corvenna-pop-message />
        @if (!firstPage.isUncovered()) {
          <corvenna-initial-splash (completedLoad)="firstPage.isUncovered.set(true)" />
        }
      } @else {
        <app-start-failure />
      }
    </ion-app>
  `,
  styles: `
    .undrawn {
      content-visibility: hidden;
    }
  `,
  host: { class: 'shielded', '(click)': 'openOutside($event)' },
})
export class AppComponent {
  private readonly links = inject(CompanyLinkService);

  /** Without its configuration the app knows no server to ask. */
  protected readonly configured = inject(AppConfigurationService).didFinishLoad();
  protected readonly firstPage = inject(FirstPage);

  constructor() {
    hideMissingPictures();
    tellLargeType();
    // From now on the app has something to show, even if only that it can't start.
    const nativeSplash = inject(NativeSplash);
    const keys = inject(PhoneKeys);
    afterNextRender(() => {
      keys.lieOn('light');
      void nativeSplash.hide();
    });
    inject(StartUpService).start();
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    inject(Router)
      .events.pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe(() => ignoreHastyTaps(nativeElement));
    outliveHastyTaps();
    leadReturnKey();
    keepFocus();
    inject(BackKeyService); // answers from now on, also where no page has a header
  }

  /** Texts of the company may hold links. */
  protected openOutside(event: Event): void {
    const link = event.target instanceof Element && event.target.closest('a');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const address = this.links.addressOf(link.getAttribute('href') ?? undefined);
    if (address) this.links.open(address);
  }
}
