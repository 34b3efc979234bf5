/*
 * Shows the person's data, takes the claim of being a resident, and lets the wizard go on only
 * after a chain of checks. Claim and result are written to the wizard's person, from which the
 * signals here read them back. The button starts the checks; for typed data they start by
 * themselves after the first render. A check that fails opens a dialog or sends the member to
 * correct the data.
 */
import { afterNextRender, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { IdentityDocumentType } from '../../../booking/codes/document-codes';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { CardKind } from '../../../core/quayline/card-kinds';
import { isSameDocument } from '../../../core/validators/spanish-documents';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { DetailsCardComponent } from '../../cards/details-card.component';
import { HolderDetailsComponent } from '../../cards/holder-details.component';
import { PersonWizard } from '../wizard/person-wizard';

const texts = 'FOR_OTHER_ADULT.SUMMARY.';

/**
 * Its answer isn't used: the dialog closes and the member stays on the summary.
 */
const isStranger = notice({
  selector: 'corvenna-ocruser-error',
  icon: 'corvenna-warning',
  heading: 'QUAYLINE_ERROR.OCR_CLUB_TITLE',
  texts: ['QUAYLINE_ERROR.OCR_CLUB_SUBTITLE'],
  buttons: [{ text: 'COMMON.BUTTONS.REVIEW_DATA', answer: true }],
});
const hasPassport = notice({
  selector: 'corvenna-check-type-document',
  icon: 'corvenna-warning',
  heading: `${texts}NO_PASSPORT`,
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: true }],
});
/**
 * Closing it answers false, which confirm filters out, so only the button leads on.
 */
const isNoResident = notice({
  selector: 'corvenna-no-selected-resident',
  icon: 'corvenna-info',
  heading: `${texts}NO_RESIDENT`,
  buttons: [{ text: 'COMMON.BUTTONS.CONTINUE', answer: true }],
  closeAnswer: false,
});

/** Shows what a scanner has read, and asks for what stands on no document. What was typed is only checked. */
@Component({
  selector: 'corvenna-summary',
  imports: [DetailsCardComponent, HolderDetailsComponent, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION_CHILD' | translate }}</p>
        @if (person(); as person) {
          <app-details-card [heading]="texts + 'PERSONAL_DATA'" (modified)="wizard.correct()">
            <app-holder-details [holder]="person" [isMember]="!isMinor" />
          </app-details-card>
        }
        <section class="card group">
          <label class="option">
            <input #box type="checkbox" [checked]="isResident()" (change)="claim(box.checked)" />
            {{ texts + 'IM_RESIDENT' | translate }}
          </label>
          @if (isResident()) {
            <p class="quiet small">{{ texts + 'NEXT_STEP_RESIDENT' | translate }}</p>
          }
        </section>
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" class="button" (click)="confirm()">
        {{ texts + 'CONFIRM_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class SummaryPage {
  protected readonly wizard = inject(PersonWizard);
  private readonly modals = inject(ModalService);
  private readonly analytics = inject(AnalyticsService);
  private readonly member = inject(UserDataPersService).member;

  protected readonly texts = texts;
  protected readonly isMinor = this.wizard.kind === CardKind.children;
  protected readonly person = toSignal(this.wizard.person.data$);
  /**
   * A person who was never asked has no value here and counts as no resident.
   */
  protected readonly isResident = computed(() => this.person()?.resident === true);

  /**
   * Waits for the first render, so that a dialog opens over a page that is already drawn. It runs
   * once; if a check stops the member, the button starts the next try.
   */
  constructor() {
    if (this.wizard.isTyped) afterNextRender(() => this.confirm());
  }

  /** Kept at once, also for whoever corrects something else before they go on. */
  protected claim(resident: boolean): void {
    // A changed claim takes back an earlier confirmation: checked becomes true again only through
    // goOn.
    this.wizard.person.set({ resident, checked: false });
  }

  protected confirm(): void {
    // The order matters, as the first check that fails decides what the member sees. A stranger's
    // document is refused before missing dates are asked for, and the passport counts only for
    // those who claim to be residents.
    const person = this.wizard.person.data ?? {};
    const { personalDocumentNumber = '', personalDocumentType } = person;
    // Only an own card has to carry the member's document; for a minor the comparison has no
    // effect.
    const isMember = isSameDocument(personalDocumentNumber, this.member().userData.numDoc);
    if (!this.isMinor && !isMember) {
      this.modals.show('white', isStranger);
    } else if (!person.birthday || !person.expirationDocumentDate) {
      // A scanner can't read every document whole: the form asks for the rest.
      this.wizard.correct();
    } else if (!this.isResident()) {
      this.modals
        .show('white', isNoResident)
        .pipe(filter(Boolean))
        .subscribe(() => this.goOn());
    } else if (personalDocumentType === IdentityDocumentType.pp) {
      // A resident with a passport gets no further from here until the claim is dropped or the
      // document is corrected.
      this.modals.show('white', hasPassport);
    } else {
      this.goOn();
    }
  }

  private goOn(): void {
    this.analytics.logPersonalDataConfirmedQuayline();
    // Spreading false adds nothing, so for a resident the update is just { checked: true } and
    // bonusData isn't mentioned. For others it is set to undefined, so that a proof from an
    // earlier claim doesn't go along with the card. Stored before the wizard moves on.
    this.wizard.person.set({
      checked: true,
      ...(!this.isResident() && { bonusData: undefined }),
    });
    this.wizard.goOn();
  }
}
