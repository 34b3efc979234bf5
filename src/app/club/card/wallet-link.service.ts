/*
 * Builds the member's own wallet address from the configured page and their customerId, and opens
 * it in the browser.
 */
import { inject, Service } from '@angular/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { walletLink } from '../../core/links/wallet-link';
import { UserDataPersService } from '../../core/member/user-data-pers.service';

/** The page where members take their club card into the wallet of their phone. */
@Service()
export class WalletLinkService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly members = inject(UserDataPersService);
  private readonly browser = inject(BrowserService);

  open(): void {
    // Member and configuration are read at each call and not kept in fields, so the link belongs
    // to whoever is the member at that moment.
    const { customerId } = this.members.userData;
    const secret = this.configuration.get('hashWallet');
    const page = this.configuration.get('walletClubCardUrl');
    this.browser.open(walletLink(page, customerId, { channel: 'web', tag: 'dedicado', secret }));
  }
}
