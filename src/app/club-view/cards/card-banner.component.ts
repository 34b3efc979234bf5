import { Component, ElementRef, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** How often the tooltip is shown on a device. */
const SHOWINGS = 3;

/** Leads a member who has cards to their codes at once. */
@Component({
  selector: 'corvenna-banner-quay-line',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (isTooltipShown()) {
      <div class="tooltip" role="status">
        <p class="strong">{{ 'QUAYLINE_INFO.TOOLTIP_TITLE' | translate }}</p>
        <p class="small">{{ 'QUAYLINE_INFO.TOOLTIP_SUBTITLE' | translate }}</p>
      </div>
    }
    <section class="card">
      <div>
        <img src="assets/images/Logo.svg" alt="Corvenna" />
        <button type="button" class="button text small" (click)="manageCards()">
          {{ texts + 'MANAGE_CARD' | translate }}
        </button>
      </div>
      <button type="button" id="open-cards" class="button second" (click)="openCards()">
        <corvenna-icon name="corvenna-qr" />
        {{ texts + 'OPEN_CARD' | translate }}
      </button>
    </section>
  `,
  styleUrl: './card-banner.component.scss',
})
export class CardBannerComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly navigation = inject(NavController);
  private readonly storage = inject(StorageService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly texts = 'NEXT_TRIP_PAGE.BANNER.QUAY_LINE.';
  protected readonly isTooltipShown = signal(false);

  constructor() {
    void this.showTooltip();
  }

  protected manageCards(): void {
    this.analytics.logClickManageQuayline();
    void this.navigation.navigateRoot('/quay-line/manage-card/list', { animated: false });
  }

  protected openCards(): void {
    this.analytics.logClickViewCardsQuayline();
    void this.navigation.navigateRoot('/quay-line/qr-card', { animated: false });
  }

  private async showTooltip(): Promise<void> {
    const key = StorageKey.quaylineTooltipShown;
    const before = Number(await this.storage.getReadableObject(key)) || 0;
    if (before > SHOWINGS) return;
    await this.storage.setObject(key, before + 1);
    if (before === SHOWINGS) return;
    this.isTooltipShown.set(true);
    // Not before: what stands below would jump under the finger.
    this.element
      .closest('.ion-page')
      ?.addEventListener('ionViewDidLeave', () => this.isTooltipShown.set(false), { once: true });
  }
}
