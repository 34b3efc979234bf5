import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonApp, IonRouterOutlet } from '@ionic/angular';
import { TranslateService } from '@ngx-translate/core';
import { NetworkService } from '../../core/device/network.service';
import { LoadingService } from '../../core/messages/loading.service';

@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet],
  template: `
    <ion-app>
      <ion-router-outlet id="main" />
    </ion-app>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent {
  constructor() {
    inject(TranslateService).use(localStorage.getItem('lang') ?? 'es');
    inject(NetworkService).initialize().pipe(takeUntilDestroyed()).subscribe();
    inject(LoadingService).loading$.pipe(takeUntilDestroyed()).subscribe();
  }
}
