import { inject, Service } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { TranslateService } from '@ngx-translate/core';
import { NetworkService } from '../../core/device/network.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { ErrorModalComponent } from './error-modal.component';

/** Tells that something has failed and may work later, where there is nothing better to say. */
@Service()
export class GeneralErrorService {
  private readonly modals = inject(ModalController);
  private readonly translate = inject(TranslateService);
  private readonly popMessage = inject(PopMessageService);
  private readonly network = inject(NetworkService);

  private isShown = false;

  /**
   * Requests tend to fail together: one notice says it for all of them, or a message that tells more,
   * such as that the connection is lost.
   */
  async show(): Promise<void> {
    if (this.isShown || this.popMessage.messageActual) return;
    if (this.network.isOffline()) {
      this.network.tellOffline();
      return;
    }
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
