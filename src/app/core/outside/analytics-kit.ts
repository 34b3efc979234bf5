import { DOCUMENT, inject, Service } from '@angular/core';
import { AppConfigurationService } from '../configuration/app-configuration.service';

declare global {
  interface Window {
    /** Where the analytics script looks for events, also for those from before it was loaded. */
    dataLayer?: object[];
  }
}

/** The analytics service: a script in the page, on the phone as in a browser. */
@Service()
export class AnalyticsKit {
  private readonly document = inject(DOCUMENT);
  private readonly configuration = inject(AppConfigurationService);
  private isLoaded = false;

  logEvent(event: string, parameters: object): void {
    this.load();
    (window.dataLayer ??= []).push({ event, ...parameters });
  }

  /** Only with the first event, and so never before the traveller has agreed. */
  private load(): void {
    const address = this.configuration.get('analyticsScript');
    if (this.isLoaded || !address) return;
    this.isLoaded = true;
    // Tag managers take it as the opening of the page, which most of their tags wait for.
    (window.dataLayer ??= []).push({ event: 'gtm.js', 'gtm.start': Date.now() });
    const script = this.document.createElement('script');
    script.src = address;
    script.async = true;
    this.document.head.append(script);
  }
}
