import { DOCUMENT, inject, Service } from '@angular/core';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { StatusBar } from '../device/status-bar';

interface WebChatElement extends HTMLElement {
  /** Takes over a new token; there once the widget's script runs. */
  reset?(): void;
}

/** The web chat of an outside service: a widget that lives in the page, beside the app. */
@Service()
export class WebChatService {
  private readonly document = inject(DOCUMENT);
  private readonly configuration = inject(AppConfigurationService);
  private readonly statusBar = inject(StatusBar);

  private language = 'es';

  load(): void {
    const address = this.configuration.get('destygoWebchatScript');
    if (!address || this.widget) return;
    const widget = this.document.createElement('destygo-webchat');
    const script = this.document.createElement('script');
    script.src = address;
    script.async = true;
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

  async open(): Promise<void> {
    const launcher = this.widget?.firstElementChild?.firstElementChild;
    if (!(launcher instanceof HTMLElement)) return;
    launcher.click();
    const height = await this.statusBar.height();
    // The panel is drawn by now, and would reach under the phone's status bar.
    const header = this.widget?.querySelector<HTMLElement>('.cl-header');
    if (header) header.style.paddingTop = `${height}px`;
  }

  private get widget(): WebChatElement | null {
    return this.document.querySelector('destygo-webchat');
  }
}
