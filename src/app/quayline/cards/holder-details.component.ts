/*
 * Turns the raw data of a card holder into lines of text in the member's language. Codes are
 * looked up in lists of titles, document types, countries, provinces and municipalities. The
 * computed values follow the holder input, and the one for the home also follows the municipality
 * list, which arrives later. Birthday, home and country are left out when they have no value.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { documentTypeFromCode, IdentityDocumentType } from '../../booking/codes/document-codes';
import { Provinces } from '../../booking/codes/provinces';
import { GenderCode } from '../../booking/codes/traveller-codes';
import { isPermanent } from '../../booking/rules/permanent-document';
import { currentLanguage } from '../../core/language/current-language';
import type { CardHolderData } from '../../core/quayline/wizard-data';
import { getCountryName } from '../../core/reference/countries';
import { MunicipalitiesService } from '../../core/reference/municipalities.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { optional } from '../../core/utilities/streams';
import { fullName } from './card-texts';

/** Who boards with a card: what they, or who answers for them, are to compare with their document. */
@Component({
  selector: 'app-holder-details',
  imports: [TranslatePipe],
  template: `
    @let person = holder();
    <p class="strong">
      @if (title(); as title) {
        {{ title | translate }}
      }
      {{ name() }}
    </p>
    @if (birthday(); as day) {
      <p>
        {{ texts + (isMember() ? 'BIRTHDAY_IN' : 'BIRTHDAY_IN_2') | translate }}
        <strong>{{ day }}</strong>
      </p>
    }
    <p>
      <strong>{{ document() | translate }} {{ country() }}</strong>
      <br />
      <strong>{{ person.personalDocumentNumber }}</strong>{{ expiry() && ', ' + expiry() }}
    </p>
    @if (home(); as place) {
      <p>
        {{ texts + 'RESIDENT_IN' | translate }} <strong>{{ place }}</strong>
      </p>
    }
    @if (country(); as country) {
      <p>
        {{ texts + 'NACIONALITY_IN' | translate }} <strong>{{ country }}</strong>
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
      overflow-wrap: anywhere;
    }
  `,
})
export class HolderDetailsComponent {
  private readonly translate = inject(TranslateService);
  /**
   * Read once at creation, so a language changed while the component is open doesn't reach the
   * names and dates made with it.
   */
  private readonly language = currentLanguage(this.translate);
  /**
   * Starts as an empty list, so a municipality may first appear as its bare code and turn into a
   * name when the list arrives.
   */
  private readonly municipalities = toSignal(
    inject(MunicipalitiesService).getMunicipalities().pipe(optional('the names of municipalities')),
    { initialValue: [] },
  );

  readonly holder = input.required<CardHolderData>();
  /** Else it is told of somebody else. */
  readonly isMember = input.required<boolean>();

  protected readonly texts = 'FOR_OTHER_ADULT.SUMMARY.';
  protected readonly title = computed(() => {
    const titles: Readonly<Record<string, string>> = {
      [GenderCode.hombre]: 'SR',
      [GenderCode.mujer]: 'SRA',
    };
    // A gender without an entry, or none at all, gives no title. GenderCode.hombre gives the key
    // FOR_OTHER_ADULT.SUMMARY.SR.
    const title = titles[this.holder().gender ?? ''];
    return title && this.texts + title;
  });
  protected readonly name = computed(() => fullName(this.holder()));
  protected readonly birthday = computed(() => this.longDay(this.holder().birthday));
  /** A key, or a name that is the same in all languages. */
  protected readonly document = computed(() => {
    const type = documentTypeFromCode(this.holder().personalDocumentType ?? '');
    return type === IdentityDocumentType.pp ? 'LOGIN.PASSPORT' : type;
  });
  protected readonly expiry = computed(() => {
    const { expirationDocumentDate: day } = this.holder();
    // Tested before the date is formatted, because a permanent document also carries a date, which
    // mustn't be shown as the day it runs out.
    if (day && isPermanent(day)) return this.translate.instant('ADD_DATA.PERMANENT');
    return day && this.translate.instant(`${this.texts}DUEDATE_IN`) + this.longDay(day);
  });
  protected readonly country = computed(() => {
    const { nationality = '' } = this.holder();
    // A nationality for which no name is found is shown as its code.
    return getCountryName(nationality, this.language) || nationality;
  });
  /** Where the discount is for, or else as it is known: by a code of either kind or a name. */
  protected readonly home = computed(() => {
    const { bonusData, location } = this.holder();
    // The discount's place wins over the general location. If it is a description already, neither
    // list has it as a code and it is shown as it stands.
    const place = bonusData?.locationDescription || location;
    const name =
      Provinces.find(({ code }) => code === place)?.name ??
      this.municipalities().find(({ codigo }) => codigo === place)?.descripcion;
    // Of an address abroad a scanner leaves no more than two letters.
    const isAbroad = !name && place?.length === 2;
    // A place 'FR' found in neither list has two letters and becomes the text for abroad. 'Lyon',
    // also in neither, is longer and is shown unchanged.
    return isAbroad ? this.translate.instant('SIGNUP_NEXT.PLACES.FOREIGN') : (name ?? place);
  });

  private longDay(day: string | undefined): string | null {
    return DateUtils.longDate(DateUtils.parseDateAltaFormat(day), this.language);
  }
}
