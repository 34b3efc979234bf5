/*
 * Prepares the member's personal data for display. Each shown value is computed from the member
 * input, so a new member refreshes them all. Names of municipalities and the countries of
 * nationalities also depend on two lists that load on their own and start out empty. E-mail, phone
 * and document number pass through the masking functions before the template gets them. Editing
 * happens on another page, which this one merely opens.
 */
import { Component, computed, inject, input, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { ResidencePlace, ResidencePlaceId } from '../../booking/codes/residence-codes';
import { isPermanent } from '../../booking/rules/permanent-document';
import { AvatarComponent } from '../../club-view/avatar/avatar.component';
import type { LoyaltyMember } from '../../core/club/loyalty-member';
import { currentLanguage } from '../../core/language/current-language';
import { getCountryName } from '../../core/reference/countries';
import {
  countryOfNationality,
  MasterDimensionService,
} from '../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../core/reference/municipalities.service';
import { callingCodeOrSpain } from '../../core/reference/phone-prefixes';
import { DateUtils } from '../../core/utilities/date-utils';
import { optional } from '../../core/utilities/streams';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { masked, maskedEmail } from './masked';

/** Who the member is, hidden as far as they don't need to read it. */
@Component({
  selector: 'app-personal-data-user-data',
  imports: [AboutPipe, AvatarComponent, IconComponent, MarkedPipe, TranslatePipe],
  templateUrl: './basic-data.component.html',
  styleUrls: ['./data-card.scss', './basic-data.component.scss'],
})
export class BasicDataComponent {
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  /**
   * Read once, when the component is created; the dates and the country names below are all
   * written in this language.
   */
  private readonly language = currentLanguage(this.translate);

  readonly member = input.required<LoyaltyMember>();

  protected readonly texts = 'PERSONAL_DATA.TEXTS.';
  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';

  /**
   * listFrom is a constant declared below the class, which works because fields are set when an
   * instance is made. It uses toSignal and so has to be called here, in the injection context.
   * Until the answer comes, and if it fails, the list is empty.
   */
  private readonly nationalities = listFrom(inject(MasterDimensionService).getNationalities());
  private readonly municipalities = listFrom(inject(MunicipalitiesService).getMunicipalities());

  protected readonly name = computed(() => {
    const { firstname, surname1, surname2 } = this.member();
    // Trimming comes before the filter, so that a surname of nothing but spaces is dropped too. "
    // Ana ", "Ruiz" and " " give two names with a single space between them.
    const names = [firstname, surname1, surname2].map((name) => name.trim());
    return names.filter(Boolean).map(StringUtils.personName).join(' ');
  });
  /** Key of "Mr." or "Ms.". */
  protected readonly title = computed(
    () => ({ 1: 'TRAVEL_PARTNERS.SR', 2: 'TRAVEL_PARTNERS.SRA' })[this.member().gender],
  );
  protected readonly email = computed(() => maskedEmail(this.member().emailVld));
  /**
   * The calling code stays readable and the number alone is masked.
   */
  protected readonly phone = computed(() => {
    const { phone_country_code, phoneVld } = this.member();
    return `+${callingCodeOrSpain(phone_country_code)} ${masked(phoneVld, 3)}`;
  });
  protected readonly birthday = computed(() => this.longDay(this.member().birthdate));
  /**
   * Gathers kind, number and expiry of the document. The expiry is null both for a document
   * without a date and for a permanent one, whose stored date is not meant to be read as a day.
   */
  protected readonly document = computed(() => {
    const { doctype, docId, docexpiredate } = this.member();
    // This key holds a list, not a text, and instant gives it as it is. The translations have to
    // be loaded by then, as find needs the real list.
    const types: readonly { code: string; name: string }[] =
      this.translate.instant('DOCUMENTS_TYPE');
    // A kind that the list doesn't have is shown by its bare code.
    return {
      type: types.find(({ code }) => code === doctype)?.name ?? doctype,
      number: masked(docId, 3),
      expiry: docexpiredate && !isPermanent(docexpiredate) ? this.longDay(docexpiredate) : null,
    };
  });
  /** Key of the place where the member lives. */
  protected readonly place = computed(
    () => ResidencePlace.find(({ value }) => `${value}` === this.member().resident)?.place,
  );
  /**
   * A municipality is looked up for residents of the Balearic Islands alone. The member holds the
   * residence as text, so the id is turned into text for a strict comparison. While the list is
   * still empty, or has no such code, the result is undefined; it is computed again when the list
   * arrives.
   */
  protected readonly municipality = computed(() => {
    const { resident, residence_municipality } = this.member();
    if (resident !== `${ResidencePlaceId.baleares}`) return undefined;
    return this.municipalities().find(({ codigo }) => codigo === residence_municipality)
      ?.descripcion;
  });
  /**
   * Both nationalities take the same way through countryOf, and a member without a second one gets
   * an empty text for it.
   */
  protected readonly nationality = computed(() => this.countryOf(this.member().nationality1));
  protected readonly secondNationality = computed(() => this.countryOf(this.member().nationality2));

  protected goToChangeUserData(): void {
    void this.navigation.navigateForward('/change-user-data');
  }

  /**
   * Writes a stored day such as 1990-05-03 with its month spelled out in the member's language,
   * like 03 May 1990 in English.
   */
  private longDay(day: string): string | null {
    return DateUtils.formatToFormat(day, 'YYYY-MM-DD', 'DD MMMM YYYY', this.language);
  }

  /**
   * Goes in two steps, from nationality to country by the loaded list and from country to its
   * name. An empty nationality skips the lookup, and one without a country gives an empty text.
   * Since the list is a signal read in here, the computed values that call this method follow it
   * when it loads.
   */
  private countryOf(nationality: string): string {
    const country = nationality && countryOfNationality(nationality, this.nationalities());
    return country ? getCountryName(country, this.language) : '';
  }
}

/** Names that are missing leave out their lines. */
const listFrom = <T>(answer$: Observable<readonly T[]>): Signal<readonly T[]> =>
  toSignal(answer$.pipe(optional('names of places')), { initialValue: [] });
