import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { defineCustomElement as defineSelect } from '@ionic/core/components/ion-select.js';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

defineSelect();

/** Where the traveller lives, for the price of a pack. */
@Component({
  selector: 'app-booking-type-passenger',
  imports: [IconComponent, IonSelectOption, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-select
      interface="popover"
      [attr.aria-label]="texts + 'QUESTION' | translate"
      [placeholder]="texts + 'QUESTION' | translate"
      [value]="residence()"
      (ionChange)="handleTypePassengerChange($event.detail.value)"
    >
      @for (place of places; track place) {
        <ion-select-option [value]="place">{{ texts + place | translate }}</ion-select-option>
      }
      <corvenna-icon slot="end" name="corvenna-more" />
    </ion-select>
  `,
  styles: `
    ion-select {
      --padding-start: 16px;
      --padding-end: 16px;
      --highlight-height: 0;

      &::part(icon) {
        display: none;
      }
    }
  `,
  host: { class: 'card' },
})
export class PassengerTypeComponent {
  private readonly searches = inject(NextTripPersService);

  readonly selectResident = output<string>();

  protected readonly texts = 'PACKS_SELECTION.RESIDENCE.';
  protected readonly places = ['P', 'R', 'F', 'M'];
  protected readonly residence = toSignal(
    this.searches.nextTripPlanning$.pipe(map(({ residencia }) => residencia)),
    { requireSync: true },
  );

  protected handleTypePassengerChange(residencia: string): void {
    this.searches.updateNextTripPlanning({ residencia });
    this.selectResident.emit(residencia);
  }
}
