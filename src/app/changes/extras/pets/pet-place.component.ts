import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { tranlateAcomodation } from '../../../booking/rules/place-names';
import { petPlaces } from '../../../booking-view/extras/pets/pet-places';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlainPricePipe } from '../../../ui-kit/price/plain-price.pipe';
import { petNotice } from './pet-notice';

let cards = 0;

/** Where one pet travels, and the places that it can have instead. */
@Component({
  selector: 'app-pet-place',
  imports: [IconComponent, NgTemplateOutlet, PlainPricePipe, TranslatePipe],
  template: `
    <div class="head">
      <corvenna-icon name="corvenna-foot-pet" />
      <div class="grow">
        <h4>{{ name() }}</h4>
        <p class="small quiet">{{ size() }}</p>
      </div>
      <button
        type="button"
        class="button text small"
        [class.quiet]="isFixed()"
        [attr.aria-expanded]="isFixed() ? null : isOpen()"
        (click)="toggle()"
      >
        {{
          texts + 'BUTTONS.' + (isFixed() ? 'BUTTON_5' : isOpen() ? 'BUTTON_6' : 'BUTTON_1')
            | translate
        }}
      </button>
    </div>
    <ng-template #cost let-place>
      @if (place.clase === booked()?.clase) {
        <span class="band">
          <corvenna-icon name="corvenna-check-circle" />
          {{ texts + 'TEXTS.TEXT_5' | translate }}
        </span>
      } @else {
        <strong>{{ place.precio | plainPrice }}</strong>
      }
    </ng-template>
    @if (isOpen()) {
      <div role="radiogroup" [attr.aria-label]="name()">
        @for (place of places(); track place.clase) {
          <div class="answer" [class.chosen]="place.clase === chosen()?.clase">
            <label class="option">
              <input
                type="radio"
                [name]="group"
                [checked]="place.clase === chosen()?.clase"
                (click)="choose(place)"
              />
              {{ place.descripcion }}
            </label>
            <div class="terms">
              <button type="button" class="button text small" (click)="explain(place)">
                {{ texts + 'BUTTONS.BUTTON_2' | translate }}
              </button>
              <ng-container
                [ngTemplateOutlet]="cost"
                [ngTemplateOutletContext]="{ $implicit: place }"
              />
            </div>
          </div>
        }
      </div>
    } @else if (chosen(); as place) {
      <div class="summary">
        @if (petPlaces[place.clase]; as known) {
          <corvenna-icon [name]="known.icon" />
        }
        <p class="grow">{{ nameOf(place) }}</p>
        <ng-container [ngTemplateOutlet]="cost" [ngTemplateOutletContext]="{ $implicit: place }" />
      </div>
    }
  `,
  styleUrl: './pet-place.component.scss',
  host: { class: 'card' },
})
export class PetPlaceComponent {
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  /** "Pet 1" */
  readonly name = input.required<string>();
  readonly size = input.required<string>();
  readonly places = input.required<readonly AdditionalService[]>();
  /** The place that is paid already. A pet without one chooses at once. */
  readonly booked = input<AdditionalService>();
  readonly chosen = input<AdditionalService>();
  /** There is no place as good as the booked one: the list stays closed, and a tap tells why. */
  readonly isFixed = input(false);
  /** Nothing, when a new pet's choice is taken back. */
  readonly chosenChange = output<AdditionalService | undefined>();

  protected readonly texts = 'MANAGE_PETS.UPDATE_PET_ACCOMMODATION.';
  protected readonly petPlaces = petPlaces;
  protected readonly group = `pet-place-${++cards}`;
  protected readonly isOpen = linkedSignal(() => !this.booked());

  protected toggle(): void {
    if (this.isFixed()) {
      const why = this.places().length
        ? petNotice(this.texts + 'TEXTS.TEXT_3', this.texts + 'TEXTS.TEXT_4')
        : petNotice('EDIT_EXTRAS.NOT_OFFERED');
      this.modals.show('white', why);
    } else this.isOpen.update((isOpen) => !isOpen);
  }

  protected choose(place: AdditionalService): void {
    const isTakenBack = !this.booked() && place === this.chosen();
    this.chosenChange.emit(isTakenBack ? undefined : place);
  }

  protected explain({ clase }: AdditionalService): void {
    this.modals.show('white', petNotice(petPlaces[clase]!.details));
  }

  protected nameOf({ descripcion }: AdditionalService): string {
    return tranlateAcomodation(descripcion, (key) => this.translate.instant(key));
  }
}
