/*
 * A dialog that looks for movements by name, kind and days. The names to suggest come from the
 * history that is shared with the page, but the movements themselves are requested anew for the
 * days that the inner form emits. That request knows nothing of name or kind, so both are applied
 * to its answer before the dialog closes with the result. Changing the kind replaces the inner
 * form, and its days are lost with it.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { type LoyaltyActivity, pointsOf } from '../../core/club/points';
import { currentLanguage } from '../../core/language/current-language';
import { LoadingService } from '../../core/messages/loading.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { SuggestFieldComponent } from '../../ui-kit/suggest-field/suggest-field.component';
import { MemberMovementsService } from './member-movements.service';
import type { Days } from './movement-period';
import { nameOf } from './movement-rows';
import { SearchMovementFormComponent } from './search-movement-form.component';

/**
 * These words are also the endings of the translation keys for the buttons, so renaming one needs
 * a new key as well.
 */
const kinds = ['ALL', 'EARNED', 'SPENT'] as const;
type Kind = (typeof kinds)[number];

/** Finds movements by their name, kind and days. Gives them, or null when the member closes it. */
@Component({
  selector: 'app-search-movements',
  imports: [DialogComponent, SearchMovementFormComponent, SuggestFieldComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'MODAL_TITLE' | translate" (closed)="close(null)">
      <section class="card group">
        <corvenna-suggest-field
          fieldId="movement-name"
          [label]="texts + 'SEARCH_NAME' | translate"
          [text]="text()"
          [suggestions]="suggestions()"
          [isWhole]="names().length > 0"
          (typed)="text.set($event)"
          [isShort]="true"
          (left)="leave()"
        />
        <h3>{{ texts + 'KIND' | translate }}</h3>
        <div class="kinds">
          @for (one of kinds; track one) {
            <button
              type="button"
              class="pill"
              [attr.aria-pressed]="one === kind()"
              (click)="kind.set(one)"
            >
              {{ texts + one | translate }}
            </button>
          }
        </div>
      </section>
      <!-- Another kind begins with an empty form. -->
      @for (one of kinds; track one) {
        @if (one === kind()) {
          <app-search-movement-form (searched)="showMovements($event)" />
        }
      }
      <button actions class="button" form="movement-period" [disabled]="!form()?.days()">
        {{ texts + 'FORM.SEARCH' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .kinds {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
    }
  `,
})
export class SearchMovementsComponent extends ModalBase<readonly LoyaltyActivity[] | null> {
  private readonly club = inject(LoyaltyService);
  private readonly loading = inject(LoadingService);
  private readonly history = inject(MemberMovementsService).movements;
  private readonly language = currentLanguage(inject(TranslateService));

  protected readonly texts = 'POINTS_MOVEMENT.';
  protected readonly kinds = kinds;
  protected readonly kind = signal<Kind>('ALL');
  /**
   * Undefined until the view is built. The search button reads days through it and stays disabled
   * as long as they are missing.
   */
  protected readonly form = viewChild(SearchMovementFormComponent);

  /** Of last year's movements, each once. */
  protected readonly names = computed(() => {
    // A history that hasn't loaded leaves names undefined, and a Set made of undefined is empty,
    // so the list is empty too. Names such as B, A, B and an empty one become A, B.
    const names = this.history.value()?.map((movement) => nameOf(movement, this.language));
    return [...new Set(names)].filter(Boolean).sort((one, other) => one.localeCompare(other));
  });
  protected readonly text = signal('');
  /**
   * Both sides are brought to their plain form for the comparison. That leniency ends here: leave
   * and showMovements want the exact name.
   */
  protected readonly suggestions = computed(() => {
    const typed = StringUtils.toPlain(this.text());
    return this.names().filter((name) => StringUtils.toPlain(name).includes(typed));
  });

  /** A text that is no name would look as if it counted. */
  protected leave(): void {
    // While no names are known this clears whatever was typed, since nothing can match.
    if (!this.names().includes(this.text())) this.text.set('');
  }

  protected showMovements(days: Days): void {
    // Taken before the request, so that a change made while it is running can't alter what the
    // answer is filtered by.
    const [name, kind] = [this.text(), this.kind()];
    this.loading
      .during(this.club.memberActivities(days))
      .subscribe((movements) =>
        this.close(
          movements.filter(
            (movement) =>
              isOfKind(pointsOf(movement), kind) &&
              (!name || nameOf(movement, this.language) === name),
          ),
        ),
      );
  }
}

/**
 * Goes by the sign alone: 80 is earned, -50 is spent, and 0 is found under ALL only.
 */
const isOfKind = (points: number, kind: Kind) =>
  kind === 'ALL' || (kind === 'EARNED' ? points > 0 : points < 0);
