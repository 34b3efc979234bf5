/*
 * Shows a button to the help centre only while there is an address for the current language. The
 * address is looked up in the activation flags from storage, passes through the link service and
 * is opened by it on a click.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../../core/language/current-language';
import { CompanyLinkService } from '../../core/links/company-link.service';
import type { QuaylineActivation } from '../../core/quayline/quayline-activation';
import { StorageService } from '../../core/storage/storage.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Opens the card service's help centre, where there is one in the member's language. */
@Component({
  selector: 'app-card-help-center',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (address(); as address) {
      <button type="button" class="button text" (click)="links.open(address)">
        {{ 'INFO_CARDS.BUTTON_DISCOVER' | translate }}
        <corvenna-icon name="corvenna-info" />
      </button>
    }
  `,
})
export class CardHelpCenterComponent {
  protected readonly links = inject(CompanyLinkService);
  private readonly translate = inject(TranslateService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());

  protected readonly address = computed(() => {
    const language = currentLanguage(this.translate).toUpperCase();
    // The language becomes part of the key: 'es' is turned into ES and reads quaylineHelpCenterES.
    // Until the flags have arrived they are undefined, and the link with them.
    const link = this.flags()?.[`quaylineHelpCenter${language}` as keyof QuaylineActivation];
    return this.links.addressOf(link as string | undefined);
  });
}
