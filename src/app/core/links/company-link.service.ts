import { inject, Service } from '@angular/core';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { BrowserService } from '../device/browser.service';
import { DeepLinkService } from './deep-link.service';
import { toldAddress } from './told-address';

/**
 * The links that the company writes, in the fields of its answers and in its texts: followed by the web view, one would
 * put an end to the app.
 */
@Service()
export class CompanyLinkService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly appLinks = inject(DeepLinkService);

  /** Undefined for a link that leads nowhere: there is nothing to tap then. */
  addressOf(link: string | undefined): string | undefined {
    const site = new URL(this.configuration.get('corvennaApiDomain'), document.baseURI);
    return toldAddress(link, site.href);
  }

  /** `address` is one that `addressOf` gives. */
  open(address: string): void {
    if (/^https?:/i.test(address)) this.browser.open(address);
    else if (/^corvenna:/i.test(address)) this.appLinks.open(address);
    // The phone takes calls and e-mails over.
    else location.assign(address);
  }
}
