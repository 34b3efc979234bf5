/*
 * Puts a header over a router outlet and keeps it in step with the address. `HeaderService` holds
 * the title and the buttons: this component sets them from the address, and pages below may then
 * change them. Presses go the other way, back to the navigation service and plus to a check for
 * room before the chooser opens.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ResolveEnd, Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderButton } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { CardLimitService } from '../cards/card-limit.service';
import { CHOOSER } from './back-table';
import { HeaderService } from './header.service';
import { NavigationService } from './navigation.service';

/** The frame of the card list and of all that makes new cards. */
@Component({
  selector: 'corvenna-manage-card',
  imports: [HeaderComponent, InPlaceDirective, RouterOutlet, TranslatePipe],
  template: `
    <app-header
      [heading]="header.title() | translate"
      [options]="options()"
      (buttonPressed)="press($event)"
    />
    <router-outlet appInPlace />
  `,
})
export class ManageCardComponent {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavigationService);
  private readonly limit = inject(CardLimitService);
  protected readonly header = inject(HeaderService);

  protected readonly options = computed(() => ({
    buttons: this.header.buttons(),
    disabledBackNavigation: true,
  }));

  constructor() {
    // The `ResolveEnd` of the navigation that makes this frame is over before the constructor can
    // subscribe, so the first address has to be read here.
    const opening = this.router.currentNavigation()?.finalUrl;
    this.header.followAddress(opening ? String(opening) : this.router.url);
    // Before the next page is made, so that what it sets holds.
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      // `NavigationEnd` would be too late: it follows the making of the page and would overwrite a
      // title set in its constructor.
      if (event instanceof ResolveEnd) this.header.followAddress(event.urlAfterRedirects);
    });
  }

  protected press(button: HeaderButton): void {
    if (button === HeaderButton.back) this.navigation.redirectToPreviusNavigation();
    if (button === HeaderButton.plus) this.addCard();
  }

  /**
   * Navigates only if the answer is `true`; otherwise the member stays on the page they are on.
   */
  private addCard(): void {
    this.limit.hasRoom().subscribe((hasRoom) => {
      if (hasRoom) void this.router.navigateByUrl(CHOOSER);
    });
  }
}
