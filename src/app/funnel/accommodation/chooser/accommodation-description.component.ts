import { TitleCasePipe } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AccommodationSheetComponent } from '../../../booking/accommodation-sheet/accommodation-sheet.component';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import type { AccommodationProductContent } from '../../../core/content/accommodation-product-content';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** The partner operator's ships have pictures of their own for these cabins. */
const partnerPictures: Readonly<Record<string, string | undefined>> = {
  C2: 'DOBLE',
  C4: 'CUADRUPLE',
  C4E: 'CUADRUPLEX',
};

/** What an accommodation looks like and has. What is given with `tag` lies over the picture. */
@Component({
  selector: 'app-accommodation-description',
  imports: [AccommodationSheetComponent, IconComponent, TitleCasePipe, TranslatePipe],
  templateUrl: './accommodation-description.component.html',
  styleUrl: './accommodation-description.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccommodationDescriptionComponent {
  private readonly configuration = inject(AppConfigurationService);
  private readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;

  readonly offer = input.required<AccommodationOffer>();
  /** Code of the ship. */
  readonly ship = input.required<string>();
  readonly content = input<AccommodationProductContent>();
  readonly featureIcon = input('corvenna-description-pet');

  protected readonly isSheetOpen = signal(false);
  protected readonly picture = linkedSignal(() => this.pictureAddress());
  protected readonly features = computed(() =>
    (this.content()?.caracteristicas ?? []).filter(({ item }) => item),
  );

  protected pictureFailed(): void {
    this.picture.set(this.configuration.get('noImage'));
  }

  private pictureAddress(): string {
    const { codAcomodacion } = this.offer();
    const name = (this.isPartnerTrip && partnerPictures[codAcomodacion]) || codAcomodacion;
    const folder = this.configuration.get('accommImgHeader');
    return `${folder}${this.ship() || 'GEN'}-${name}-DESKTOP.png`;
  }
}
