import { inject, Service } from '@angular/core';
import { AppConfigurationService } from '../configuration/app-configuration.service';

/** What the consent service's script offers once the page has loaded it. */
export interface ConsentScript {
  getUserConsentStatus(purpose: 'cookies', vendor: string): boolean | undefined;
}

declare global {
  interface Window {
    corvennaConsent?: ConsentScript;
  }
}

@Service()
export class ConsentService {
  private readonly configuration = inject(AppConfigurationService);

  /** Whether the traveller lets the app be measured. No answer counts as no. */
  getUserConsentStatus(): boolean | undefined {
    const vendor = this.configuration.get('analyticsVendor');
    return vendor ? window.corvennaConsent?.getUserConsentStatus('cookies', vendor) : undefined;
  }
}
