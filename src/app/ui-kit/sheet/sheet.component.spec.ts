import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom, fromEvent } from 'rxjs';
import { SheetComponent } from './sheet.component';

@Component({
  imports: [SheetComponent],
  template: `<corvenna-sheet heading="Fares" [isOpen]="isOpen()" (closed)="isOpen.set(false)" />`,
})
class PageWithSheet {
  readonly isOpen = signal(true);
}

it('stays closed when it is closed while it comes up', async () => {
  TestBed.configureTestingModule({ providers: [provideIonicAngular(), provideTranslateService()] });
  const opened = vi.fn();
  document.addEventListener('ionModalDidPresent', opened);
  const page = TestBed.createComponent(PageWithSheet);
  const gone = firstValueFrom(fromEvent(document, 'ionModalDidDismiss'));
  const { target } = await firstValueFrom(fromEvent(document, 'ionModalWillPresent'));
  void (target as HTMLIonModalElement).dismiss();
  await gone;

  await page.whenStable();
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(page.componentInstance.isOpen()).toBe(false);
  expect(opened).toHaveBeenCalledOnce();
});
