/*
 * Turns a member's stored travel choices into readable names and opens the dialog to change them.
 * The codes come from the member record and the saved items, are merged by preferencesOf, and are
 * looked up in the lists that the parent passes in. The signals build on one another: preferences
 * feeds names, both feed answers, and answers decides whether the summary, the edit button or the
 * button to complete is shown.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { LoyaltyPersService } from '../../../core/club/loyalty-pers.service';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { TravelPreferencesModalComponent } from './travel-preferences-modal.component';
import { type PreferenceLists, preferencesOf } from './travel-preferences';

/** How the member likes to travel, in a few words. */
@Component({
  selector: 'app-personal-data-travel',
  imports: [AboutPipe, TranslatePipe],
  template: `
    @let chosen = names();
    <header>
      @let heading = texts + 'TITLES.TITLE_5' | translate;
      @let edit = texts + 'BUTTONS.EDIT' | translate;
      <h2>{{ heading }}</h2>
      @if (isComplete()) {
        <button
          type="button"
          class="button text small"
          [attr.aria-label]="edit | about: heading"
          (click)="openPreferences()"
        >
          {{ edit }}
        </button>
      }
    </header>
    @if (isBegun()) {
      <p>
        {{ texts + 'PLACEHOLDERS.LANGUAGE' | translate }}
        <strong>{{ chosen.language || '...' }}</strong>
      </p>
      <p>
        {{ texts + 'PLACEHOLDERS.ACCOMMODATION' | translate }}
        <strong>{{ chosen.favAccommodation || '...' }}</strong>
      </p>
      <p>
        {{ texts + 'PLACEHOLDERS.FARE' | translate }}
        <strong>{{ chosen.favFare || '...' }}</strong>
      </p>
      <p>
        {{ texts + 'TEXTS.TEXT_16' | translate }} {{ texts + 'TEXTS.TEXT_17' | translate }}
        <strong>{{ chosen.travelReason || '...' }}</strong>
        @if (preferences().withPets === '1') {
          <strong>
            @if (chosen.travelReason) {
              {{ texts + 'TEXTS.TEXT_18' | translate }}
            }
            {{ texts + 'TEXTS.TEXT_19' | translate }}
          </strong>
        }
      </p>
    }
    @if (!isComplete()) {
      <button type="button" class="button" (click)="openPreferences()">
        {{ texts + 'BUTTONS.COMPLETE' | translate }}
      </button>
    }
  `,
  styleUrl: '../saved-card.scss',
  host: { class: 'card' },
})
export class TravelPreferencesComponent {
  private readonly savedData = inject(SavedDataService);
  private readonly modals = inject(ModalService);
  /**
   * With requireSync, toSignal throws unless the stream emits at the moment of subscribing. In
   * return the signal has no undefined state before a first value.
   */
  private readonly member = toSignal(inject(LoyaltyPersService).dataLoyaltyPers$, {
    requireSync: true,
  });

  readonly lists = input.required<PreferenceLists>();

  protected readonly texts = 'PERSONAL_DATA.';
  /**
   * Without loaded items an empty array stands in, so everything but the language reads as '' and
   * counts as unanswered.
   */
  protected readonly preferences = computed(() =>
    preferencesOf(this.member(), this.savedData.items() ?? []),
  );
  protected readonly names = computed(() => {
    // A code that its list doesn't hold gives undefined. The template then shows '...', and
    // isComplete treats it as not answered.
    const nameOf = (field: keyof PreferenceLists) =>
      this.lists()[field].find(
        ({ customDimensionCd }) => customDimensionCd === this.preferences()[field],
      )?.customDimensionSd;
    return {
      language: nameOf('language'),
      favAccommodation: nameOf('favAccommodation'),
      favFare: nameOf('favFare'),
      travelReason: nameOf('travelReason'),
    };
  });
  /**
   * withPets stays a code because it has no list. Both '1' and '0' are non-empty strings and so
   * truthy; only '' is not. With '0' and no names, isBegun is true and isComplete false; with '0'
   * and four names, both are true.
   */
  private readonly answers = computed(() => [
    ...Object.values(this.names()),
    this.preferences().withPets,
  ]);
  protected readonly isBegun = computed(() => this.answers().some(Boolean));
  /** "No" is an answer about pets too. */
  protected readonly isComplete = computed(() => this.answers().every(Boolean));

  /**
   * Reads the lists at the click, so the dialog is handed the ones that are current then.
   */
  protected openPreferences(): void {
    this.modals.show('white', {
      childComponent: TravelPreferencesModalComponent,
      parameters: { lists: this.lists() },
      cssClass: 'modal-100',
    });
  }
}
