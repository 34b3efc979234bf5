import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BrowserService } from '../../core/device/browser.service';
import { currentLanguage } from '../../core/language/current-language';
import type { QuaylineActivation } from '../../core/quayline/quayline-activation';
import { StorageService } from '../../core/storage/storage.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Opens the card service's help centre, where there is one in the member's language. */
@Component({
  selector: 'app-card-help-center',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (address()) {
      <button type="button" class="button text" (click)="browser.open(address()!)">
        {{ 'INFO_CARDS.BUTTON_DISCOVER' | translate }}
        <corvenna-icon name="corvenna-info" />
      </button>
    }
  `,
})
export class CardHelpCenterComponent {
  protected readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());

  protected readonly address = computed(() => {
    const language = currentLanguage(this.translate).toUpperCase();
    return this.flags()?.[`quaylineHelpCenter${language}` as keyof QuaylineActivation] as string;
  });
}
