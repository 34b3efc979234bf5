import { Component, inject, input, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { pressBackKey } from '../../../testing/back-key';
import { provideDevice } from '../../core/device/provide-device';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { DialogComponent } from './dialog.component';
import { HeaderComponent } from '../header/header.component';
import { PopMessageComponent } from '../../shell/messages/pop-message.component';
import { ModalBase } from './modal-base';
import { ModalService } from './modal.service';
import {
  UpdateVersionMode,
  VersionAppModalComponent,
} from '../../shell/guards/version-modal.component';

@Component({
  selector: 'app-question',
  imports: [DialogComponent],
  template: `<corvenna-dialog [heading]="name() + plain" (closed)="close('closed by its icon')" />`,
})
class QuestionComponent extends ModalBase<string> {
  readonly name = input('');
  plain = '';
}

/** Hands the work to a second dialog, and closes with what comes of it. */
@Component({
  selector: 'app-photo',
  imports: [DialogComponent],
  template: `<corvenna-dialog heading="photo" (closed)="crop()" />`,
})
class PhotoComponent extends ModalBase<string> {
  private readonly modals = inject(ModalService);

  protected crop(): void {
    this.modals
      .show('white', { childComponent: QuestionComponent, parameters: { name: 'crop' } })
      .subscribe(() => this.close('cropped photo'));
  }
}

@Component({
  selector: 'app-page',
  imports: [HeaderComponent],
  template: `<app-header [options]="{ buttons: { back: true } }" />`,
})
class PageComponent {}

@Component({
  selector: 'app-frame',
  imports: [IonApp, IonRouterOutlet, PopMessageComponent],
  template: `<ion-app><ion-router-outlet /><corvenna-pop-message /></ion-app>`,
})
class FrameComponent {}

describe('dialogs', () => {
  let modals: ModalService;
  let frame: ComponentFixture<FrameComponent>;

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [
        provideDevice(),
        provideIonicAngular({ animated: false }),
        provideTranslateService(),
        provideRouter(['first', 'second'].map((path) => ({ path, component: PageComponent }))),
      ],
    });
    modals = TestBed.inject(ModalService);
    frame = TestBed.createComponent(FrameComponent);
    await go('/first');
    await go('/second');
    await frame.whenStable();
  });

  const go = (address: string) => TestBed.inject(NavController).navigateForward(address);

  const ask = (name: string, theme: 'white' | 'internalWhite' = 'white') => {
    const answers: string[] = [];
    modals
      .show(theme, { childComponent: QuestionComponent, parameters: { name } })
      .subscribe((answer) => answers.push(answer));
    return answers;
  };

  const shown = () =>
    [...document.querySelectorAll('[role=dialog]')].map((dialog) => dialog.textContent.trim());

  it('close one by one with the back key before the page goes back', async () => {
    const answers = ask('below');
    ask('above', 'internalWhite');
    expect(shown()).toEqual(['below', 'above']);

    await pressBackKey();
    expect(shown()).toEqual(['below']);
    await pressBackKey();
    expect(shown()).toEqual([]);
    expect(TestBed.inject(Router).url).toBe('/second');
    expect(answers).toEqual([]);

    await pressBackKey();
    expect(TestBed.inject(Router).url).toBe('/first');
  });

  it('go with their page, whoever navigates, and come along to the page that they are for', async () => {
    ask('of the page before');
    const router = TestBed.inject(Router);
    const leaving = router.navigateByUrl('/first');
    ask('of the next page', 'internalWhite');
    await leaving;
    expect(shown()).toEqual(['of the next page']);

    await router.navigateByUrl('/first');
    expect(shown()).toEqual([]);
  });

  it('close although nobody listens any more', () => {
    modals.show('white', { childComponent: QuestionComponent }).subscribe().unsubscribe();
    document.querySelector<HTMLElement>('[role=dialog] button')?.click();
    expect(shown()).toEqual([]);
  });

  it('are gone when their result arrives, and soon the page is within reach again', async () => {
    const page = document.querySelector<HTMLElement>('ion-router-outlet');
    const seen = signal<unknown>(null);
    modals
      .show('white', { childComponent: QuestionComponent, parameters: { name: 'a', plain: 'b' } })
      .subscribe((answer) => seen.set([answer, shown()]));
    expect(shown()).toEqual(['ab']);
    await vi.waitFor(() => expect(page?.inert).toBe(true));

    document.querySelector<HTMLElement>('[role=dialog] button')?.click();
    expect(seen()).toEqual(['closed by its icon', []]);
    await vi.waitFor(() => expect(page?.inert).toBe(false));
  });

  it('leave a message that comes over them within reach', async () => {
    ask('question');
    TestBed.inject(PopMessageService).open('Sold out', 'Error');
    await frame.whenStable();
    expect(document.querySelector('dialog:modal')).not.toBeNull();
    expect(document.querySelector('[inert] dialog:modal')).toBeNull();

    await pressBackKey();
    await frame.whenStable();
    expect([document.querySelector('dialog:modal'), shown()]).toEqual([null, ['question']]);
  });

  it('give way to the next one, whose opener alone is answered', () => {
    const replaced = ask('first');
    const answers = ask('second');
    expect(shown()).toEqual(['second']);
    document.querySelector<HTMLElement>('[role=dialog] button')?.click();
    expect([replaced, answers]).toEqual([[], ['closed by its icon']]);
  });

  it('still answer the opener when they close after they were replaced', () => {
    const answers: string[] = [];
    modals.show('white', { childComponent: PhotoComponent }).subscribe((it) => answers.push(it));
    document.querySelector<HTMLElement>('[role=dialog] button')?.click();
    expect(shown()).toEqual(['crop']);
    document.querySelector<HTMLElement>('[role=dialog] button')?.click();
    expect(answers).toEqual(['cropped photo']);
  });

  it.each([
    [UpdateVersionMode.forceUpdate, 1],
    [UpdateVersionMode.block, 1],
    [UpdateVersionMode.updateClose, 0],
  ])('a version notice "%s" leaves %i dialog after the back key', async (mode, left) => {
    modals.show('white', { childComponent: VersionAppModalComponent, parameters: { mode } });
    await pressBackKey();
    expect(shown().length).toBe(left);
    expect(TestBed.inject(Router).url).toBe('/second');
  });

  it.each([
    [true, []],
    [false, ['question']],
  ])('with a tap beside them closing them: %s', (enableCloseOut, left) => {
    modals.show('white', {
      childComponent: QuestionComponent,
      parameters: { name: 'question' },
      enableCloseOut,
    });
    document.querySelector<HTMLElement>('app-modal-white')?.click();
    expect(shown()).toEqual(left);
  });
});
