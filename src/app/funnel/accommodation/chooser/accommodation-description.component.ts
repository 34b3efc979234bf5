/*
 * Builds the address of an accommodation's picture from the ship and a name, and falls back to a
 * general image when it can't be loaded. The features come from the optional content, so they may
 * arrive later than the picture or not at all.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AccommodationSheetComponent } from '../../../booking-view/accommodation-sheet/accommodation-sheet.component';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import type { AccommodationProductContent } from '../../../core/content/accommodation-product-content';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** What an accommodation looks like and has. What is given with `tag` lies over the picture. */
@Component({
  selector: 'app-accommodation-description',
  imports: [AccommodationSheetComponent, IconComponent, TranslatePipe],
  templateUrl: './accommodation-description.component.html',
  styleUrl: './accommodation-description.component.scss',
})
export class AccommodationDescriptionComponent {
  private readonly configuration = inject(AppConfigurationService);

  readonly offer = input.required<AccommodationOffer>();
  /** Code of the ship. */
  readonly ship = input.required<string>();
  readonly content = input<AccommodationProductContent>();
  /** Its name among the pictures, where that isn't its code. */
  readonly pictureName = input<string>();
  readonly featureIcon = input('corvenna-description-pet');

  protected readonly isSheetOpen = signal(false);
  /**
   * Writable, so that a failed picture can be replaced, yet worked out anew when the ship, the
   * offer or the picture name changes. The fallback therefore doesn't stick to the next
   * accommodation.
   */
  protected readonly picture = linkedSignal(() => this.pictureAddress());
  /**
   * Empty while there is no content; entries without a text are dropped.
   */
  protected readonly features = computed(() =>
    (this.content()?.caracteristicas ?? []).filter(({ item }) => item),
  );

  protected pictureFailed(): void {
    this.picture.set(this.configuration.get('noImage'));
  }

  /**
   * Ship ABR with code C4 and no picture name gives ABR-C4-DESKTOP.png in the configured folder.
   * An empty ship code gives GEN-C4-DESKTOP.png.
   */
  private pictureAddress(): string {
    const name = this.pictureName() ?? this.offer().codAcomodacion;
    const folder = this.configuration.get('accommImgHeader');
    return `${folder}${this.ship() || 'GEN'}-${name}-DESKTOP.png`;
  }
}
