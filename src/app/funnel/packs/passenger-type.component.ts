import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { map } from 'rxjs';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Where the traveller lives, for the price of a pack. */
@Component({
  selector: 'app-booking-type-passenger',
  imports: [IconComponent, IonSelect, IonSelectOption],
  template: `
    <ion-select
      interface="popover"
      [attr.aria-label]="question"
      [placeholder]="question"
      [value]="residence()"
      (ionChange)="handleTypePassengerChange($event.detail.value)"
    >
      @for (place of places; track place.value) {
        <ion-select-option [value]="place.value">{{ place.text }}</ion-select-option>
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

  protected readonly question = '¿Eres residente o familia numerosa?';
  protected readonly places = [
    { value: 'P', text: 'Peninsula' },
    { value: 'R', text: 'Baleares/Ceuta' },
    { value: 'F', text: 'Formentera' },
    { value: 'M', text: 'Melilla' },
  ];
  protected readonly residence = toSignal(
    this.searches.nextTripPlanning$.pipe(map(({ residencia }) => residencia)),
    { requireSync: true },
  );

  protected handleTypePassengerChange(residencia: string): void {
    this.searches.updateNextTripPlanning({ residencia });
    this.selectResident.emit(residencia);
  }
}
