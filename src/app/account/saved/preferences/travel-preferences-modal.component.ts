/*
 * Lets the member choose language, accommodation, fare, reason and pets in a modal and saves what
 * changed. The choices are filled on init from two sources, the member's record and the saved
 * items, and go back to the same two. The fields signal drives both the template and the
 * comparison on saving, so its names have to match the controls of the form. Saving writes the
 * saved items first and then the language, and closes the modal after that.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { type Observable, of, switchMap } from 'rxjs';
import { LoyaltyPersService } from '../../../core/club/loyalty-pers.service';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { changedParts } from '../../../core/utilities/form-utils';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { preferenceChanges, type PreferenceLists, preferencesOf } from './travel-preferences';

/** How the member likes to travel. */
@Component({
  selector: 'app-travel-preferences-modal',
  imports: [DialogComponent, FieldComponent, ReactiveFormsModule, SelectComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'PERSONAL_DATA.TITLES.TITLE_5' | translate" (closed)="close()">
      <form id="preferences" [formGroup]="form" (ngSubmit)="save()">
        <section class="card group">
          @for (field of fields(); track field.name) {
            <app-field [label]="labels + field.label | translate">
              <app-select
                [formControl]="form.controls[field.name]"
                [selectId]="field.name"
                [options]="field.options"
              />
            </app-field>
          }
        </section>
      </form>
      <div actions class="button-pair">
        <button type="button" class="button second" (click)="close()">
          {{ 'PERSONAL_DATA.BUTTONS.CANCEL' | translate }}
        </button>
        <button class="button" form="preferences">
          {{ 'PERSONAL_DATA.BUTTONS.SAVE' | translate }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styleUrl: '../saved-form.scss',
})
export class TravelPreferencesModalComponent extends ModalBase<void> implements OnInit {
  private readonly savedData = inject(SavedDataService);
  private readonly member = inject(LoyaltyPersService);
  private readonly loading = inject(LoadingService);

  readonly lists = input.required<PreferenceLists>();

  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  /**
   * The keys are used in three ways: as field names in the template, as the full set that setValue
   * expects, and as the names of the changed parts. A new preference needs its key here and an
   * entry in fields.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    language: '',
    favAccommodation: '',
    favFare: '',
    travelReason: '',
    withPets: '',
  });

  protected readonly fields = computed(() => {
    // Turns reference entries into options, with the code as the value and the description as the
    // text. It reads the lists input, so the options follow it.
    const optionsOf = (name: keyof PreferenceLists) =>
      this.lists()[name].map(({ customDimensionCd, customDimensionSd }) => ({
        value: customDimensionCd,
        text: customDimensionSd,
      }));
    // Pets have no reference list, so their two answers are written out, with '1' for yes and '0'
    // for no. The const assertion keeps the names as literals, which lets them index the controls
    // by type.
    return [
      { name: 'language', label: 'LANGUAGE', options: optionsOf('language') },
      {
        name: 'favAccommodation',
        label: 'ACCOMMODATION',
        options: optionsOf('favAccommodation'),
      },
      { name: 'favFare', label: 'FARE', options: optionsOf('favFare') },
      { name: 'travelReason', label: 'TRIP_REASON', options: optionsOf('travelReason') },
      {
        name: 'withPets',
        label: 'WITH_PETS',
        options: [
          { value: '1', text: this.labels + 'YES' },
          { value: '0', text: this.labels + 'NO' },
        ],
      },
    ] as const;
  });

  ngOnInit(): void {
    // Done here and not in the constructor, where a required input can't be read yet and the modal
    // has not been set up. setValue throws if a key is missing, so preferencesOf has to give the
    // five of them; without saved items it works from an empty list.
    this.form.setValue(preferencesOf(this.member.dataLoyaltyActual, this.savedData.items() ?? []));
  }

  /** One after the other: a failure of either is told, and a second try sends both. */
  protected save(): void {
    // Each preference is a part of its own, with the same name in form and record, so changing one
    // doesn't bring the others along.
    const parts = this.fields().map(({ name }) => [[name], [name]] as const);
    // The language belongs to the member's record and the rest to the saved items. If language and
    // pets change, others holds just withPets and language is sent apart; an unchanged language is
    // undefined.
    const { language, ...others } = changedParts(this.form, this.form.getRawValue(), parts);
    // The changes are worked out from the items that saveOnTop hands in. The language request
    // starts once that save has emitted, so a failure there leaves it unsent. Without a new
    // language, null stands in for the answer, so that the modal closes in that case too; after a
    // failure it stays open.
    this.loading
      .during(
        this.savedData
          .saveOnTop((items) => preferenceChanges(others, items))
          .pipe(switchMap(() => (language === undefined ? of(null) : this.saveLanguage(language)))),
      )
      .subscribe(() => this.close());
  }

  private saveLanguage(code: string): Observable<unknown> {
    // The select gives the code as text and the member's record takes a number, so '2' is sent as
    // 2.
    return this.member.updateMember({ language: Number(code) }, 'first');
  }
}
