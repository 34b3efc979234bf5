import { inject, Service } from '@angular/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { sha256Of } from '../../core/utilities/sha256';

/** The page where members take their club card into the wallet of their phone. */
@Service()
export class WalletLinkService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly members = inject(UserDataPersService);
  private readonly browser = inject(BrowserService);

  open(): void {
    const { customerId } = this.members.userData;
    const signature = sha256Of(customerId + this.configuration.get('hashWallet'));
    const query = `user[identifier]=${customerId}&channel=web&tag=dedicado&signature=${signature}`;
    this.browser.open(`${this.configuration.get('walletClubCardUrl')}?${query}`);
  }
}
