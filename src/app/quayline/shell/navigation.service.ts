import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { afterAddingPayment, type Step, stepBack } from './back-table';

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

  redirectToPreviusNavigation(): void {
    this.go(stepBack(this.currentFlow, this.router.url, this.edited.getIdCardQr()));
  }

  /** To the page that wanted a new payment method, whether there is one now or not. */
  leaveAddingPayment(): void {
    this.go(afterAddingPayment(this.currentFlow, this.edited.getIdCardQr()));
  }

  private get currentFlow(): string {
    return this.flow.syncGetDataFlow() ?? '';
  }

  private go({ address, flow }: Step): void {
    this.flow.setDataFlow(flow);
    // Whoever leaves the card service leaves nothing of it behind.
    if (address.startsWith('/quay-line')) void this.router.navigateByUrl(address);
    else void this.navigation.navigateRoot(address, { animationDirection: 'back' });
  }
}
