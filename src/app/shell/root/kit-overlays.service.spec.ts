import { TestBed } from '@angular/core/testing';
import { LoadingController } from '@ionic/angular/loading-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { KitOverlaysService } from './kit-overlays.service';

it('screen readers have the page back when two overlays have left at once', async () => {
  TestBed.configureTestingModule({
    providers: [provideIonicAngular(), provideTranslateService()],
  });
  const following = TestBed.inject(KitOverlaysService).follow().subscribe();
  const page = document.body.appendChild(document.createElement('ion-router-outlet'));
  page.id = 'main';
  const overlays = TestBed.inject(LoadingController);
  const both = [await overlays.create(), await overlays.create()];
  await Promise.all(both.map((overlay) => overlay.present()));
  expect(page.ariaHidden).toBe('true');

  await Promise.all(both.map((overlay) => overlay.dismiss()));
  await expect.poll(() => page.ariaHidden).toBeNull();
  page.remove();
  following.unsubscribe();
});
