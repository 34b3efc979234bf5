import { inject, Service } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { defer, map, Observable } from 'rxjs';
import { shareLast } from '../utilities/streams';

@Service()
export class PlatformService {
  private readonly platform = inject(Platform);

  /** The phone's plugins answer from now on. */
  readonly ready$ = this.platformReady().pipe(shareLast());

  platformReady(): Observable<boolean> {
    return defer(() => this.platform.ready()).pipe(map(() => true));
  }
}
