import { DOCUMENT, inject, Service } from '@angular/core';
import { defer, filter, map, type Observable, take, tap, timeout, timer } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';

/** Milliseconds that the chat has to appear in. */
const PATIENCE = 30_000;

interface WebChatElement extends HTMLElement {
  /** Takes over a new token; there once the widget's script runs. */
  reset?(): void;
}

/** The web chat of an outside service: a widget that lives in the page, beside the app. */
@Service()
export class WebChatService {
  private readonly document = inject(DOCUMENT);
  private readonly configuration = inject(AppConfigurationService);

  private language = 'es';

  get isOffered(): boolean {
    return this.configuration.didFinishLoad() && !!this.configuration.get('destygoWebchatScript');
  }

  /**
   * Gives the widget's own button, once it is there. Its script comes with the first tap on the chat:
   * few travellers ever talk to it.
   */
  ready(): Observable<HTMLElement> {
    return defer(() => {
      this.load();
      return this.appeared();
    });
  }

  open(launcher: HTMLElement): void {
    launcher.click();
    // The panel is drawn by now, and would reach under the phone's clock.
    const header = this.widget?.querySelector<HTMLElement>('.cl-header');
    if (header) header.style.paddingTop = 'var(--safe-top)';
  }

  private appeared(): Observable<HTMLElement> {
    return timer(0, 100).pipe(
      map(() => {
        if (!this.widget) throw new Error('The script of the chat could not be loaded');
        return this.widget.firstElementChild?.firstElementChild;
      }),
      filter((launcher) => launcher instanceof HTMLElement),
      take(1),
      timeout(PATIENCE),
      // The next tap tries again.
      tap({ error: () => this.widget?.remove() }),
    );
  }

  private load(): void {
    if (this.widget) return;
    const widget = this.document.createElement('destygo-webchat');
    const script = this.document.createElement('script');
    script.src = this.configuration.get('destygoWebchatScript')!;
    script.async = true;
    script.addEventListener('error', () => widget.remove());
    this.document.body.append(widget, script);
    this.useLanguage(this.language);
  }

  /** Also for a widget that is still to come. */
  useLanguage(language: string): void {
    this.language = language;
    const { widget } = this;
    if (!widget) return;
    const tokens = this.configuration.get('destygoWebchat');
    const token = Object.entries(tokens).find(([code]) => code === language)?.[1] ?? tokens.es;
    widget.setAttribute('token', token);
    widget.reset?.();
  }

  private get widget(): WebChatElement | null {
    return this.document.querySelector('destygo-webchat');
  }
}
