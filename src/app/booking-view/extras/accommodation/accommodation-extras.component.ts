import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExtraServiceCategory, ExtraServiceClass } from '../../../booking/codes/extra-codes';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { ExtraBlockComponent } from '../extra-block.component';
import { ExtraCardComponent } from '../extra-card.component';
import { LegHeadingComponent } from '../leg-heading.component';
import { type AccommodationUpgrade, accommodationUpgrades } from './accommodation-upgrades';

/** A seat by the window or a cot in the cabin, one of them on each leg. */
@Component({
  selector: 'corvenna-accommodations',
  imports: [ExtraBlockComponent, ExtraCardComponent, LegHeadingComponent, TranslatePipe],
  template: `
    @if (legs().length) {
      <corvenna-extra-block
        [caption]="texts + 'SUBTITLE' | translate"
        [heading]="texts + 'TITLE' | translate"
        [infoPack]="texts + 'MODAL_INFO'"
      >
        @for (leg of legs(); track leg.key) {
          <corvenna-leg-heading [leg]="leg.key" />
          @for (card of leg.cards; track card.upgrade.clase) {
            @let service = card.service;
            <corvenna-extra-card
              [picture]="pictureOf(card.upgrade)"
              [heading]="service.descripcion"
              [price]="service.precio * unitsOf(card)"
              [per]="texts + 'TEXTS.TEXT_3' | translate"
              [isAdded]="units.count(service, leg.key) > 0"
              [addText]="texts + card.upgrade.button | translate"
              [additionalService]="service"
              (added)="add(card, leg.key)"
              (deleted)="units.removeAll(service, leg.key)"
            >
              <p class="small quiet">{{ texts + card.upgrade.text | translate }}</p>
              <p class="small strong">{{ texts + card.upgrade.slogan | translate }}</p>
            </corvenna-extra-card>
          }
        }
      </corvenna-extra-block>
    }
  `,
})
export class AccommodationExtrasComponent {
  protected readonly units = inject(ExtraUnitsService);
  private readonly cot = inject(AppConfigurationService).get('servicesExtras').cuna;
  private readonly hasReturn =
    inject(ReservationPersService).reservationTripActual.vuelta.enableJourney;

  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input.required<readonly AdditionalService[]>();
  /** A free upgrade was added: a stored booking can be saved with it at once. */
  readonly payAndLoad = output<void>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.ACCOMMODATIONS.';
  protected readonly legs = computed(() =>
    [
      { key: TripLeg.ida, cards: cardsOf(this.additionalServicesGoing()) },
      {
        key: TripLeg.vuelta,
        cards: this.hasReturn ? cardsOf(this.additionalServicesReturn()) : [],
      },
    ].filter(({ cards }) => cards.length > 0),
  );

  protected pictureOf({ clase }: AccommodationUpgrade): string {
    return clase === ExtraServiceClass.scuna ? this.cot : 'assets/images/seat-without-icon.png';
  }

  /** How many are added at once. */
  protected unitsOf({ upgrade }: UpgradeCard): number {
    return upgrade.forEachTraveller ? this.units.travellers : 1;
  }

  protected add(card: UpgradeCard, leg: TripLeg): void {
    const { service } = card;
    this.units.add(service, leg, this.unitsOf(card));
    for (const { clase } of accommodationUpgrades) {
      if (clase !== service.clase) this.units.removeNew({ ...service, clase }, leg);
    }
    if (service.precio === 0) this.payAndLoad.emit();
  }
}

interface UpgradeCard {
  readonly service: AdditionalService;
  readonly upgrade: AccommodationUpgrade;
}

function cardsOf(services: readonly AdditionalService[]): readonly UpgradeCard[] {
  return services
    .filter(({ categoria }) => categoria === ExtraServiceCategory.category4)
    .flatMap((service) => {
      const upgrade = accommodationUpgrades.find(({ clase }) => clase === service.clase);
      return upgrade ? [{ service, upgrade }] : [];
    });
}
