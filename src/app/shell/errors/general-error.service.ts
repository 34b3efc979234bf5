import { inject, Service } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { ErrorModalComponent } from '../dialogs/error-modal.component';

/** Tells that something has failed and may work later, where there is nothing better to say. */
@Service()
export class GeneralErrorService {
  private readonly modals = inject(ModalController);

  async show(): Promise<void> {
    const modal = await this.modals.create({
      component: ErrorModalComponent,
      cssClass: 'error-modal',
    });
    await modal.present();
  }
}
