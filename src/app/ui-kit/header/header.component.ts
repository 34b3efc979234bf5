import { Component, computed, DestroyRef, ElementRef, inject, input, output } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom, fromEvent, lastValueFrom } from 'rxjs';
import { rememberFocus } from '../../core/utilities/focus';
import { BackKeyService } from '../../core/device/back-key.service';
import { LoadingService } from '../../core/messages/loading.service';
import { WebChatService } from '../../core/outside/web-chat.service';
import { GeneralErrorService } from '../errors/general-error.service';
import { IconComponent } from '../icon/icon.component';
import { defaultHeaderOptions, HeaderButton, type HeaderOptions } from './header-options';

/**
 * The bar at the top of a page. It goes back, opens the menu and the chat by itself and reports
 * every button; it also answers the phone's back key for its page.
 *
 *     <app-header [heading]="'HEADER.TITLES.SHOP' | translate" />
 *     <app-header [options]="{ buttons: { close: true } }" (buttonPressed)="…" />
 */
@Component({
  selector: 'app-header',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  host: {
    role: 'banner',
    '[class]': 'shown().theme',
    '[class.logo-centred]': '!shown().title && shown().centerTitle',
  },
})
export class HeaderComponent {
  private readonly navigation = inject(NavController);
  private readonly menu = inject(MenuController);
  protected readonly chat = inject(WebChatService);
  private readonly loading = inject(LoadingService);
  private readonly generalError = inject(GeneralErrorService);

  /** The plain header of a page: this title and the way back. Options change what differs. */
  readonly heading = input('');
  readonly options = input<HeaderOptions>({});
  readonly buttonPressed = output<HeaderButton>();

  protected readonly HeaderButton = HeaderButton;
  protected readonly shown = computed<HeaderOptions>(() => {
    const title = this.heading();
    const plain = title ? { title, buttons: { back: true } } : {};
    return { ...defaultHeaderOptions, ...plain, ...this.options() };
  });
  protected readonly buttons = computed(() => this.shown().buttons ?? {});
  /** Light on dark bars, dark on the white one. */
  protected readonly logo = computed(
    () => `assets/images/${this.shown().theme === 'white' ? 'Logo' : 'corvenna-logo'}.svg`,
  );

  constructor() {
    const release = inject(BackKeyService).holdAsHeader({
      element: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement,
      answer: () =>
        this.buttons().back ? this.back() : this.buttonPressed.emit(HeaderButton.close),
      isLast: () => !this.buttons().back && !this.buttons().close,
    });
    inject(DestroyRef).onDestroy(release);
  }

  async back(): Promise<void> {
    this.buttonPressed.emit(HeaderButton.back);
    if (this.shown().disabledBackNavigation) return;
    // A page that a link has opened has nothing under it.
    if (!(await this.navigation.pop())) await this.navigation.navigateBack('/tabs');
  }

  async toggleMenu(): Promise<void> {
    // It comes after the first page, and may be wanted before.
    const isThere = await this.menu.get();
    if (!isThere) await firstValueFrom(fromEvent(document, 'ionMenuChange'));
    // The kit takes the focus away before the menu opens, and gives it back to nobody.
    document.addEventListener('ionDidClose', rememberFocus(), { once: true });
    await (isThere ? this.menu.toggle() : this.menu.open());
  }

  async handleChat(): Promise<void> {
    try {
      // A tap beside the spinner gives it up: an iPhone has no key for that.
      this.loading.showLoading(null, true);
      const ready$ = this.loading.during(this.chat.ready());
      const launcher = await lastValueFrom(ready$, { defaultValue: null });
      if (launcher) this.chat.open(launcher);
    } catch {
      await this.generalError.show();
    }
  }
}
