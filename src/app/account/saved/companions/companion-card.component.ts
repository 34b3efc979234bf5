/*
 * Shows one saved companion as a row with title, name, birthday, residence and large family, and
 * opens the edit form for them. What it shows is derived from the partner input through computed
 * signals, so a new record from the parent renews the row by itself. A line whose value comes out
 * empty is left out by the template. The card changes nothing itself: editing is handed to the
 * modal together with the whole saved item.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ResidencePlace } from '../../../booking/codes/residence-codes';
import type { CustomerDataItem, TravelCompanion } from '../../../core/club/customer-data';
import { currentLanguage } from '../../../core/language/current-language';
import { DateUtils } from '../../../core/utilities/date-utils';
import { StringUtils } from '../../../core/utilities/string-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { residenceOf } from './companion-form';
import { CompanionFormComponent } from './companion-form.component';

/** Somebody whom the member travels with. */
@Component({
  selector: 'app-partner-data',
  imports: [AboutPipe, IconComponent, TranslatePipe],
  template: `
    @let companion = partner().data;
    <corvenna-icon name="corvenna-human" />
    <div class="grow">
      <h2>
        {{ texts + (companion.gender === '1' ? 'SR' : 'SRA') | translate }}
        {{ name() }}
      </h2>
      @if (birthday(); as birthday) {
        <p>{{ birthday }}</p>
      }
      @if (findResident(); as place) {
        <p>{{ place | translate }}</p>
      }
      @if (isLargeFamily()) {
        <p>{{ texts + 'LARGE_FAMILY' | translate }}</p>
      }
    </div>
    @let edit = texts + 'EDIT' | translate;
    <button
      type="button"
      class="button text small"
      [attr.aria-label]="edit | about: name()"
      (click)="openEditPartnerModal()"
    >
      {{ edit }}
    </button>
  `,
  styleUrl: '../saved-row.scss',
  host: { class: 'card row' },
})
export class CompanionCardComponent {
  private readonly modals = inject(ModalService);
  private readonly language = currentLanguage(inject(TranslateService));

  readonly partner = input.required<CustomerDataItem<TravelCompanion>>();

  protected readonly texts = 'TRAVEL_PARTNERS.';
  /** The checkout saves them in capitals. */
  protected readonly name = computed(() => StringUtils.personName(this.partner().data.firstname));
  /**
   * An empty result hides the paragraph, since the template tests the value before it shows it.
   */
  protected readonly birthday = computed(() =>
    DateUtils.longDate(this.partner().data.birthdate, this.language),
  );
  protected readonly findResident = computed(() => {
    // The code is first matched with the known places and then with its text. A saved 6 or '6'
    // finds the entry whose value is 6; an unknown code gives undefined, and the row shows no
    // residence.
    const residence = residenceOf(this.partner().data);
    return ResidencePlace.find(({ value }) => value === residence)?.place;
  });
  /**
   * Compared as text, so that both true and 'true' count. A plain truth test would also take the
   * text 'false' for a yes.
   */
  protected readonly isLargeFamily = computed(
    () => String(this.partner().data.large_family) === 'true',
  );

  protected openEditPartnerModal(): void {
    // The item is what tells the form that it edits somebody known: without it the same component
    // starts empty. It is the whole item and not just its data, because the form reads the data
    // out of it.
    this.modals.show('white', {
      childComponent: CompanionFormComponent,
      selector: 'app-edit-partner-modal',
      parameters: { item: this.partner() },
      cssClass: 'modal-100',
    });
  }
}
