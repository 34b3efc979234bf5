import { DOCUMENT, inject, Service } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { FirstPage } from '../start/first-page';

type Consents = Readonly<Record<string, boolean>>;

/** What the traveller has agreed to, by number of the purpose and of the vendor. */
interface ConsentChoices {
  readonly purposes: Consents;
  readonly vendors: Consents;
}

/** Where no law asks for consent, the service tells little more than that. */
interface TcfAnswer {
  readonly eventStatus?: string;
  readonly purpose?: { readonly consents?: Consents };
  readonly vendor?: { readonly consents?: Consents };
}

/** How every consent service of the advertising industry can be asked: its Transparency and Consent Framework. */
type TcfApi = (
  command: 'addEventListener' | 'displayConsentUi',
  version: 2,
  answer: (told: TcfAnswer | null, success: boolean) => void,
) => unknown;

declare global {
  interface Window {
    __tcfapi?: TcfApi;
  }
}

/**
 * The framework's own stand-in for the time before the service is there, however long that takes. It keeps what is
 * asked, and hands it over when the service calls it without a question.
 */
function standIn(): TcfApi {
  const asked: unknown[] = [];
  return (...question: Parameters<TcfApi> | []) => (question.length ? asked.push(question) : asked);
}

/**
 * The consent-management service: a script that comes into the page once the first one stands, or as soon as
 * the traveller is to be asked.
 */
@Service()
export class ConsentPlatform {
  private readonly document = inject(DOCUMENT);
  private readonly configuration = inject(AppConfigurationService);
  private readonly answers = new Subject<void>();

  private readonly known = new BehaviorSubject<ConsentChoices | undefined>(undefined);

  /** Those of an earlier start too, once the service is there. */
  readonly choices$ = this.known.asObservable();
  /** Each time the traveller has answered the notice. */
  readonly answered$ = this.answers.asObservable();

  private readonly asking = new BehaviorSubject(false);
  /** The notice lies over the app. Not every traveller gets to see one. */
  readonly isAsking$ = this.asking.asObservable();

  get choices(): ConsentChoices | undefined {
    return this.known.value;
  }

  private loaded?: Promise<boolean>;

  constructor() {
    inject(FirstPage).completed$.subscribe(() => void this.isThere);
  }

  /** True once the service has answered, false where there is none. One that says nothing is waited for. */
  get isThere(): Promise<boolean> {
    return (this.loaded ??= this.load());
  }

  showNotice(): void {
    window.__tcfapi?.('displayConsentUi', 2, () => undefined);
  }

  private load(): Promise<boolean> {
    const address = this.configuration.didFinishLoad() && this.configuration.get('consentScript');
    if (!address) return Promise.resolve(false);
    const api = (window.__tcfapi ??= standIn());
    return new Promise((settle) => {
      api('addEventListener', 2, (told, success) => {
        if (!told || !success) return;
        // What is missing counts as no.
        this.known.next({
          purposes: told.purpose?.consents ?? {},
          vendors: told.vendor?.consents ?? {},
        });
        this.asking.next(told.eventStatus === 'cmpuishown');
        if (told.eventStatus === 'useractioncomplete') this.answers.next();
        settle(true);
      });
      const script = this.document.createElement('script');
      script.src = address;
      script.addEventListener('error', () => settle(false));
      this.document.head.append(script);
    });
  }
}
