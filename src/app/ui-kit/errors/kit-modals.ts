import { Service } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';

/** The mobile kit's modals, for who loads them when one opens: they are too large for the start. */
@Service()
export class KitModals extends ModalController {}
