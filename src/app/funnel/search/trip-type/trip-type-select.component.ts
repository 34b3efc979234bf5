import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ActionSheetButton } from '@ionic/angular';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { defineCustomElement as defineSelect } from '@ionic/core/components/ion-select.js';
import { TranslatePipe } from '@ngx-translate/core';
import { chevronDownOutline } from 'ionicons/icons';
import { TripType } from '../../../booking/codes/trip-codes';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';

const kinds = [
  { value: TripType.ida, text: 'WHEN_GO.TRIP_TYPES.TYPE_1' },
  { value: TripType.idaVuelta, text: 'WHEN_GO.TRIP_TYPES.TYPE_2' },
  { value: TripType.vueltaAbierta, text: 'WHEN_GO.TRIP_TYPES.TYPE_3' },
];

defineSelect();

/** One way, return or open return, as far as the chosen route allows it. */
@Component({
  selector: 'app-trip-type-select',
  imports: [IonSelectOption, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-select
      [attr.id]="selectId()"
      class="pill"
      interface="action-sheet"
      [attr.aria-label]="'WHEN_GO.TRIP_TYPE' | translate"
      [toggleIcon]="chevronDown"
      [cancelText]="'WHEN_GO.CANCEL' | translate"
      [interfaceOptions]="{ header: 'WHEN_GO.TRIP_TYPE' | translate }"
      [value]="tripType()"
      (click)="identifyNextSheet()"
      (ionChange)="choose($event.detail.value)"
    >
      @for (kind of offered(); track kind.value) {
        <ion-select-option [value]="kind.value">{{ kind.text | translate }}</ion-select-option>
      }
    </ion-select>
  `,
  styles: `
    :host {
      justify-self: start;
    }

    ion-select {
      --padding-start: 0;
      --padding-end: 0;
      --highlight-height: 0;

      inline-size: auto;
      min-block-size: 44px;
      padding: 0 14px;

      &::part(icon) {
        margin-inline-start: 6px;
        color: var(--sea);
        opacity: 1;
      }
    }
  `,
})
export class TripTypeSelectComponent {
  readonly selectId = input<string>();

  protected readonly chevronDown = chevronDownOutline;
  private readonly search = inject(NewBookingSearchService);
  private readonly session = inject(BookingSessionService);

  protected readonly tripType = toSignal(inject(NextTripPersService).tripActualSelection$);
  protected readonly offered = computed(() =>
    kinds.filter(({ value }) => value !== TripType.vueltaAbierta || this.search.allowsOpenReturn()),
  );

  protected choose(tripType: TripType): void {
    this.session.changeSearch();
    this.search.chooseTripType(tripType);
  }

  protected identifyNextSheet(): void {
    document.addEventListener('ionActionSheetWillPresent', identifyButtons, { once: true });
  }
}

/** The select makes the buttons of its sheet by itself, and without identifiers. */
function identifyButtons({ target }: Event): void {
  const sheet = target as HTMLIonActionSheetElement;
  const ids = ['solo-ida', 'ida-vuelta', 'vuelta-abierta'];
  sheet.buttons = (sheet.buttons as ActionSheetButton[]).map((button, index) => {
    const id = button.role === 'cancel' ? 'cancel' : ids[index];
    // "Cancel" gets its identifier from its attributes alone.
    return { ...button, id, htmlAttributes: { ...button.htmlAttributes, id } };
  });
}
