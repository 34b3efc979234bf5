import { DOCUMENT, inject, Service } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';

/** What the traveller has agreed to, by number of the purpose and of the vendor. */
interface ConsentChoices {
  readonly purpose: { readonly consents: Readonly<Record<string, boolean>> };
  readonly vendor: { readonly consents: Readonly<Record<string, boolean>> };
}

/** How every consent service of the advertising industry can be asked: its Transparency and Consent Framework. */
type TcfApi = (
  command: 'addEventListener' | 'displayConsentUi',
  version: 2,
  answer: (choices: ConsentChoices & { readonly eventStatus?: string }, success: boolean) => void,
) => void;

declare global {
  interface Window {
    __tcfapi?: TcfApi;
  }
}

/** The consent-management service: a script that comes into the page when the app starts. */
@Service()
export class ConsentPlatform {
  private readonly document = inject(DOCUMENT);
  private readonly configuration = inject(AppConfigurationService);
  private readonly changes = new Subject<ConsentChoices>();

  private readonly known = new BehaviorSubject<ConsentChoices | undefined>(undefined);

  /** Those of an earlier start too, once the service is there. */
  readonly choices$ = this.known.asObservable();
  /** Each time the traveller has answered. */
  readonly changes$ = this.changes.asObservable();

  private readonly asking = new BehaviorSubject(false);
  /** The notice lies over the app. */
  readonly isAsking$ = this.asking.asObservable();

  get choices(): ConsentChoices | undefined {
    return this.known.value;
  }

  /** None where there is no such service. */
  readonly api = this.load();

  async showNotice(): Promise<void> {
    const api = await this.api;
    this.asking.next(api !== undefined);
    api?.('displayConsentUi', 2, () => undefined);
  }

  private async load(): Promise<TcfApi | undefined> {
    const address = this.configuration.didFinishLoad() && this.configuration.get('consentScript');
    if (!address) return undefined;
    const script = this.document.createElement('script');
    script.src = address;
    await new Promise((settled) => {
      script.addEventListener('load', settled);
      script.addEventListener('error', settled);
      this.document.head.append(script);
    });
    window.__tcfapi?.('addEventListener', 2, (choices, success) => {
      if (!success) return;
      this.known.next(choices);
      if (choices.eventStatus !== 'useractioncomplete') return;
      this.asking.next(false);
      this.changes.next(choices);
    });
    return window.__tcfapi;
  }
}
