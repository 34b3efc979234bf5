import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { pressBackKey } from '../../../testing/back-key';
import { BackKeyService } from '../../core/device/back-key.service';
import { BrowserDevice } from '../../core/device/browser-device';
import { NetworkService } from '../../core/device/network.service';
import { provideDevice } from '../../core/device/provide-device';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { PopMessageComponent } from './pop-message.component';

describe('the message panel', () => {
  let fixture: ComponentFixture<PopMessageComponent>;
  let popMessage: PopMessageService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideDevice(), provideTranslateService()] });
    popMessage = TestBed.inject(PopMessageService);
    fixture = TestBed.createComponent(PopMessageComponent);
  });

  const panel = async () => {
    await fixture.whenStable();
    return document.querySelector<HTMLDialogElement>('dialog:modal');
  };

  it('cleans formatted text, and keeps nothing of the message before', async () => {
    popMessage.open(
      null,
      null,
      '<ul><li>One</li></ul><script>alert()</script><a onclick="x()">Two</a>',
    );
    const texts = (await panel())?.querySelector('.texts > div');
    expect(texts?.innerHTML).toBe('<ul><li>One</li></ul><a>Two</a>');

    popMessage.open('Sold out', 'Error');
    expect((await panel())?.innerText).toMatch(/^Error\s+Sold out\s+COMMON.BUTTONS.UNDERSTAND$/);
  });

  it('is closed by its button and by the back key, not by a tap beside it', async () => {
    TestBed.inject(BackKeyService);
    const closed = vi.fn();
    popMessage.close$.subscribe(closed);

    popMessage.open('Sold out', 'Error');
    (await panel())?.click();
    expect(await panel()).not.toBeNull();
    (await panel())?.querySelector('button')?.click();
    expect(await panel()).toBeNull();

    popMessage.open('Sold out', 'Error');
    await panel();
    await pressBackKey();
    expect(await panel()).toBeNull();
    expect(closed).toHaveBeenCalledTimes(2);
  });

  it('tells that the connection is lost until it is back, and leaves other messages alone', async () => {
    const phone = TestBed.inject(BrowserDevice);
    const watcher = TestBed.inject(NetworkService).initialize().subscribe();

    phone.online = false;
    expect((await panel())?.innerText).toContain('CONNECTION_LOST');
    phone.online = true;
    expect(await panel()).toBeNull();

    popMessage.open('Sold out', 'Error');
    phone.online = false;
    phone.online = true;
    expect((await panel())?.innerText).toContain('Sold out');
    watcher.unsubscribe();
  });
});
