import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { addingPayment, afterAddingPayment, type Step, stepBack } from './back-table';

/**
 * Leads back through the card service. Its pages serve several wizards, so the way follows from what
 * the member is doing, which `FlowDataService` knows, and not from the pages seen before.
 */
@Service()
export class NavigationService {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly flow = inject(FlowDataService);
  private readonly edited = inject(EditDataService);
  private isLeaving = false;

  redirectToPreviusNavigation(): void {
    void this.go(stepBack(this.currentFlow, this.router.url, this.edited.getIdCardQr()));
  }

  /** Whoever wants a new payment method gets the member back by `leaveAddingPayment()`. */
  addPaymentMethod(): void {
    void this.go(addingPayment(this.currentFlow));
  }

  /** To the page that wanted a new payment method, whether there is one now or not. */
  leaveAddingPayment(): void {
    void this.go(afterAddingPayment(this.currentFlow, this.edited.getIdCardQr()));
  }

  private get currentFlow(): string {
    return this.flow.syncGetDataFlow() ?? '';
  }

  private async go({ address, flow }: Step): Promise<void> {
    // The flow is that of the next page already: a second tap would lead on from there.
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.flow.setDataFlow(flow);
    try {
      // Whoever leaves the card service leaves nothing of it behind.
      if (address.startsWith('/quay-line')) await this.navigation.navigateBack(address);
      else await this.navigation.navigateRoot(address, { animationDirection: 'back' });
    } finally {
      this.isLeaving = false;
    }
  }
}
