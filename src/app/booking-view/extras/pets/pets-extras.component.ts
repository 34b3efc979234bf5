import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { PetPlacesService } from '../../../booking/extras/pet-places.service';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { ExtraBlockComponent } from '../extra-block.component';
import { ExtraCardComponent } from '../extra-card.component';
import { LegHeadingComponent } from '../leg-heading.component';
import { isPetPlace, petPlaces } from './pet-places';

const texts = 'IMPROVE_EXPERIENCE.PETS.';
const other = { text: `${texts}WHOSE.OTHER`, answer: 'other' } as const;
const question = {
  selector: 'app-whose-place',
  icon: 'corvenna-pet',
  heading: `${texts}WHOSE.TITLE`,
  closeAnswer: null,
} as const;
const forWhichPet = notice<'same' | 'other' | null>({
  ...question,
  buttons: [
    { text: `${texts}WHOSE.SAME`, answer: 'same' },
    { ...other, look: 'second' },
  ],
});
const forOtherPet = notice<'same' | 'other' | null>({
  ...question,
  texts: ['PETS.PETS_INFO'],
  buttons: [other],
});

/** Where each pet travels on each leg. */
@Component({
  selector: 'corvenna-pets',
  imports: [
    CounterComponent,
    ExtraBlockComponent,
    ExtraCardComponent,
    IconComponent,
    LegHeadingComponent,
    TranslatePipe,
  ],
  template: `
    @if (legs().length) {
      <corvenna-extra-block
        [caption]="texts + 'TEXTS.TEXT_1' | translate"
        [heading]="texts + 'TEXTS.TEXT_2' | translate"
        [infoPack]="texts + 'MODAL_INFO'"
        [infoHeight]="0.55"
      >
        @for (leg of legs(); track leg.key) {
          <corvenna-leg-heading [leg]="leg.key" />
          @for (place of leg.places; track place.clase) {
            @let name = 'PETS_SSAA.' + place.clase + '.title' | translate;
            <corvenna-extra-card
              [heading]="name"
              [price]="place.precio"
              [per]="texts + 'TEXTS.TEXT_4' | translate"
            >
              <corvenna-icon [name]="petPlaces[place.clase]!.icon" />
              <p class="small quiet">
                {{ 'PETS_SSAA.' + place.clase + '.description' | translate }}
              </p>
              <app-counter
                [name]="name"
                [unit]="'COMMON.TEXTS.TEXT_2' | translate"
                [value]="units.count(place, leg.key)"
                [canAdd]="isPartnerTrip || pets.canAdd(place, leg.key)"
                [canRemove]="units.canRemove(place, leg.key)"
                (added)="add(place, leg.key)"
                (removed)="pets.remove(place, leg.key)"
              />
            </corvenna-extra-card>
          }
        }
      </corvenna-extra-block>
    }
  `,
})
export class PetsExtrasComponent {
  protected readonly units = inject(ExtraUnitsService);
  protected readonly pets = inject(PetPlacesService);
  private readonly modals = inject(ModalService);
  /** The partner operator sets no limit. */
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;

  readonly additionalServicesGoing = input.required<readonly AdditionalService[]>();
  readonly additionalServicesReturn = input<readonly AdditionalService[]>([]);

  protected readonly texts = texts;
  protected readonly petPlaces = petPlaces;
  protected readonly legs = computed(() =>
    [
      { key: TripLeg.ida, places: this.additionalServicesGoing().filter(isPetPlace) },
      { key: TripLeg.vuelta, places: this.additionalServicesReturn().filter(isPetPlace) },
    ].filter(({ places }) => places.length > 0),
  );

  /** Whoever wants another place for their pet isn't sold a second one, nor a seat for a large one. */
  protected add(place: AdditionalService, leg: TripLeg): void {
    const before = this.pets.placeOfOnlyPet(place, leg);
    const isTooSmall = this.pets.isTooSmall(place, leg);
    if (!before && !isTooSmall) return this.pets.add(place, leg);
    this.modals.show('white', isTooSmall ? forOtherPet : forWhichPet).subscribe((pet) => {
      if (pet === 'same' && before) this.pets.move(before, place, leg);
      if (pet === 'other') this.pets.add(place, leg);
    });
  }
}
