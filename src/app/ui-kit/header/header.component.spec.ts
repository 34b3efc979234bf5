import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, RouterOutlet } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { pressBackKey } from '../../../testing/back-key';
import { provideDevice } from '../../core/device/provide-device';
import { WebChatService } from '../../core/outside/web-chat.service';
import { HeaderComponent } from './header.component';
import { HeaderButton, type HeaderOptions } from './header-options';

@Component({
  selector: 'app-page',
  imports: [HeaderComponent, RouterOutlet],
  template: `
    <app-header [options]="options()" (buttonPressed)="pressed.push($event)" />
    <div hidden><app-header (buttonPressed)="pressed.push('of a covered page')" /></div>
    <router-outlet />
  `,
})
class PageComponent {
  readonly options = signal<HeaderOptions>({});
  readonly pressed: unknown[] = [];
}

@Component({ selector: 'app-any', template: '' })
class AnyComponent {}

describe('the header', () => {
  const open = async (options: HeaderOptions) => {
    TestBed.configureTestingModule({
      providers: [
        provideDevice(),
        provideIonicAngular({ animated: false }),
        provideTranslateService(),
        provideRouter([{ path: '**', component: AnyComponent }]),
        { provide: WebChatService, useValue: { isOffered: true } },
      ],
    });
    const page = TestBed.createComponent(PageComponent);
    page.componentInstance.options.set(options);
    await page.whenStable();
    return page;
  };

  it.each<[string, HeaderOptions, string[]]>([
    ['the logo and the chat', {}, ['Corvenna', 'CHAT']],
    ['a title, and the chat still', { title: 'Shop' }, ['Shop', 'CHAT']],
    ['only the buttons that are named', { buttons: { back: true } }, ['BACK', 'Corvenna']],
    ['nothing for notifications', { buttons: { notifications: true } }, ['Corvenna']],
  ])('shows %s', async (_what, options, shown) => {
    const header = (await open(options)).nativeElement.querySelector('app-header');
    const parts = [...header.querySelectorAll('button, h1, img')].map(
      (part) => part.ariaLabel?.split('.').at(-1) ?? part.alt ?? part.textContent,
    );
    expect(parts).toEqual(shown);
  });

  it.each<[string, string, HeaderOptions, unknown[]]>([
    [
      'back',
      '/pets',
      { buttons: { back: true }, disabledBackNavigation: true },
      [HeaderButton.back],
    ],
    ['close without a back button', '/pets', {}, [HeaderButton.close]],
  ])(
    'of the page on screen takes the back key for %s',
    async (_what, address, options, pressed) => {
      const page = await open(options);
      await TestBed.inject(Router).navigateByUrl(address);
      await pressBackKey();
      expect(page.componentInstance.pressed).toEqual(pressed);
      expect(TestBed.inject(Router).url).toBe(address);
    },
  );
});
