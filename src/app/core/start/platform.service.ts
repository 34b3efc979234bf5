import { inject, Service } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { defer, map, Observable } from 'rxjs';
import { DeviceService } from '../device/device.service';
import { shareLast } from '../utilities/streams';

@Service()
export class PlatformService {
  private readonly platform = inject(Platform);
  private readonly device = inject(DeviceService);

  /** The phone's plugins answer from now on. */
  readonly ready$ = this.platformReady().pipe(shareLast());

  /** False in a plain browser. */
  get isNative(): boolean {
    return this.device.isMobilePlatform;
  }

  platformReady(): Observable<boolean> {
    return defer(() => this.platform.ready()).pipe(map(() => true));
  }
}
