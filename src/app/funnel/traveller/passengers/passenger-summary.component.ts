import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { currentLanguage } from '../../../core/language/current-language';
import { getCountryName } from '../../../core/reference/countries';
import type { Municipality } from '../../../core/reference/municipalities.service';
import { MarkedPipe } from '../../../ui-kit/punctuation/marked.pipe';
import { getDocumentName } from './passenger-names';
import { unknownBirthday } from './passenger-values';

/** A saved traveller in one paragraph. */
@Component({
  selector: 'app-passenger-summary',
  imports: [MarkedPipe],
  template: `
    <p>
      <strong>{{ name() | marked: ':' }}</strong> {{ details() }}
    </p>
  `,
  styles: `
    p {
      overflow-wrap: anywhere;
    }
  `,
})
export class PassengerSummaryComponent {
  private readonly translate = inject(TranslateService);

  readonly passenger = input.required<CheckoutPassenger>();
  readonly municipalities = input.required<readonly Municipality[]>();

  protected readonly name = computed(() => {
    const { name, lastName, secondLastName } = this.passenger();
    return [name, lastName, secondLastName].filter(Boolean).join(' ');
  });
  protected readonly details = computed(() => {
    const passenger = this.passenger();
    const { phone, prefixPhone, birthday, documentId, documentType, location } = passenger;
    const hasDocument = documentId || documentType === 'MB';
    return [
      passenger.typePerson,
      passenger.email,
      phone && `+${prefixPhone} ${phone}`,
      birthday !== unknownBirthday &&
        getCountryName(passenger.nationality, currentLanguage(this.translate)),
      hasDocument && getDocumentName(documentType, this.translate),
      documentId,
      birthday !== unknownBirthday && birthday,
      this.municipalities().find(({ codigo }) => codigo === location)?.descripcion,
    ]
      .filter(Boolean)
      .join(', ');
  });
}
