import { inject, Injector, Service, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { EditDataService } from '../../core/quayline/edit-data.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import type { CardWizard } from '../new-card/wizard/card-wizard';
import { addingPaymentFor, PAYMENT_METHODS, stepBack, wantedFor } from './back-table';

/**
 * Leads back through the card service. Its pages serve several wizards, so the way follows from what
 * the member is doing: from the steps of the wizard that is open, else from `FlowDataService`. It never
 * follows from the pages seen before.
 */
@Service()
export class NavigationService {
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly navigation = inject(NavController);
  private readonly flow = inject(FlowDataService);
  private readonly edited = inject(EditDataService);
  private isLeaving = false;

  redirectToPreviusNavigation(): void {
    const flow = this.flow.syncGetDataFlow() ?? '';
    const outside = () => stepBack(flow, this.router.url, this.edited.getIdCardQr());
    void this.goBack(this.wizard?.stepBefore() ?? outside());
  }

  /** To the pages that register a payment method, which end at this address. */
  addPaymentMethod(wantedFor: string): void {
    void this.navigation.navigateForward(addingPaymentFor(wantedFor));
  }

  /** To what a payment method was wanted for, whether there is one now or not. */
  leaveAddingPayment(): void {
    void this.goBack(wantedFor(this.router.url) ?? PAYMENT_METHODS);
  }

  private get wizard(): CardWizard | undefined {
    let route = this.router.routerState.snapshot.root;
    while (route.firstChild) route = route.firstChild;
    const wizard = route.data['wizard'] as Type<CardWizard> | undefined;
    return wizard && this.injector.get(wizard);
  }

  private async goBack(address: string): Promise<void> {
    // A wizard may be a step further back already than its page on screen.
    if (this.isLeaving) return;
    this.isLeaving = true;
    try {
      // Whoever leaves the card service leaves nothing of it behind.
      if (address.startsWith('/quay-line')) await this.navigation.navigateBack(address);
      else await this.navigation.navigateRoot(address, { animationDirection: 'back' });
    } finally {
      this.isLeaving = false;
    }
  }
}
