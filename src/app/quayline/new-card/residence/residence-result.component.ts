/*
 * Dialog that shows the outcome of the residence check and closes with the way the member picked.
 * The place alone switches it: icon, heading, texts, badge and buttons depend on whether it is
 * empty. With a place the only button answers 'with discount'; without one the member chooses
 * between 'review' and 'without discount'.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';

/**
 * BonusResidentPage compares the answer with these exact words, so a changed word has to change
 * there too. Its last branch treats whatever is neither 'review' nor 'with discount' as going on
 * without one.
 */
type WayOn = 'with discount' | 'without discount' | 'review';

/** What the register of residents knows of somebody. Answers how the member goes on. */
@Component({
  selector: 'corvenna-check-bonus',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [icon]="place() ? 'corvenna-success' : 'corvenna-warning'"
      [heading]="texts + (place() ? 'TITLE_SUCCESS' : 'TITLE_ERROR') | translate"
      [closable]="false"
    >
      @for (text of told(); track text) {
        <p class="quiet">{{ texts + text | translate }}</p>
      }
      <p>
        <span class="quiet small">{{ 'NEXT_TRIP_PAGE.TEXTS.LABEL_4' | translate }}</span>
        <br />
        <strong>{{ name() }}</strong>
      </p>
      <p>
        @if (place()) {
          <span class="badge good">
            {{
              'FOR_OTHER_ADULT.SUCCESS.RESIDENT_IN'
                | translate: { residentPlaceDescription: place() }
            }}
          </span>
        } @else {
          <span class="badge waiting">
            {{ 'FOR_OTHER_ADULT.SUCCESS.RESIDENT_NOT_IN' | translate }}
          </span>
        }
      </p>
      @if (place()) {
        <button actions type="button" class="button" (click)="close('with discount')">
          {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
        </button>
      } @else {
        <ng-container actions>
          <button type="button" class="button" (click)="close('review')">
            {{ 'COMMON.BUTTONS.REVIEW_DATA' | translate }}
          </button>
          <button type="button" class="button second" (click)="close('without discount')">
            {{ texts + 'WITHOUT' | translate }}
          </button>
        </ng-container>
      }
    </corvenna-dialog>
  `,
})
export class ResidenceResultComponent extends ModalBase<WayOn> {
  readonly name = input.required<string>();
  /** Whose discount they have. Empty where the register doesn't know them. */
  readonly place = input.required<string>();

  protected readonly texts = 'BONUS_RESIDENT.';
  /**
   * Keys without their prefix: the template puts texts in front, which makes
   * 'BONUS_RESIDENT.DESCRIPTION_SUCCESS' of the first. The loop tracks by the text itself, so the
   * keys in one list must differ.
   */
  protected readonly told = computed(() =>
    this.place() ? ['DESCRIPTION_SUCCESS'] : ['DESCRIPTION_ERROR_1', 'DESCRIPTION_ERROR_2'],
  );
}
