import { inject, Service } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { TranslateService } from '@ngx-translate/core';
import { NetworkService } from '../../core/device/network.service';
import { ErrorModalComponent } from './error-modal.component';

/** Tells that something has failed and may work later, where there is nothing better to say. */
@Service()
export class GeneralErrorService {
  private readonly modals = inject(ModalController);
  private readonly translate = inject(TranslateService);
  private readonly network = inject(NetworkService);

  private isShown = false;

  /** Requests tend to fail together: one notice says it for all of them, or a message that tells more. */
  async show(): Promise<void> {
    if (this.isShown || this.network.tellsReason()) return;
    this.isShown = true;
    const modal = await this.modals.create({
      component: ErrorModalComponent,
      cssClass: 'error-modal',
      htmlAttributes: { 'aria-label': this.translate.instant('COMMON.MESSAGE_ERRORS.ERROR_1') },
    });
    void modal.onDidDismiss().then(() => (this.isShown = false));
    await modal.present();
  }
}
