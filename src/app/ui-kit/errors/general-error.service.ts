import { inject, injectAsync, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { NetworkService } from '../../core/device/network.service';

/** Tells that something has failed and may work later, where there is nothing better to say. */
@Service()
export class GeneralErrorService {
  private readonly modals = injectAsync(() => import('./kit-modals').then((m) => m.KitModals));
  private readonly translate = inject(TranslateService);
  private readonly network = inject(NetworkService);

  private isShown = false;

  /** Requests tend to fail together: one notice says it for all of them, or a message that tells more. */
  async show(): Promise<void> {
    if (this.isShown || this.network.tellsReason()) return;
    this.isShown = true;
    const [modals, { ErrorModalComponent }] = await Promise.all([
      this.modals(),
      import('./error-modal.component'),
    ]);
    const modal = await modals.create({
      component: ErrorModalComponent,
      cssClass: 'error-modal',
      htmlAttributes: { 'aria-label': this.translate.instant('COMMON.MESSAGE_ERRORS.ERROR_1') },
    });
    void modal.onDidDismiss().then(() => (this.isShown = false));
    await modal.present();
  }
}
