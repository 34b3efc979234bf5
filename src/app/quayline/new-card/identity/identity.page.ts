import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, defaultIfEmpty, EMPTY, exhaustMap, type Observable, Subject } from 'rxjs';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { holderOfMember } from '../../../club-view/cards/card-records';
import {
  type DocumentScanResult,
  DocumentScanService,
} from '../../../core/device/document-scan.service';
import { loggable } from '../../../core/errors/loggable';
import { LoadingService } from '../../../core/messages/loading.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { CardKind } from '../../../core/quayline/card-kinds';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import {
  countryOfNationality,
  type MasterDimensionEntry,
  MasterDimensionService,
} from '../../../core/reference/master-dimension.service';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { fullName } from '../../cards/card-texts';
import {
  HolderFormComponent,
  type HolderFormEnd,
} from '../../cards/holder-form/holder-form.component';
import { NavigationService } from '../../shell/navigation.service';
import { PersonWizard } from '../wizard/person-wizard';
import { isMinor } from './minor';
import { scannedHolder } from './scanned-holder';

const noMinor = notice({
  selector: 'corvenna-no-minor',
  icon: 'corvenna-warning',
  heading: 'SCAN_DOCUMENT.NO_MINOR',
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: true }],
});

const unreadable = notice({
  selector: 'app-unreadable-document',
  icon: 'corvenna-warning',
  heading: 'SCAN_DOCUMENT.UNREADABLE',
  texts: ['SCAN_DOCUMENT.UNREADABLE_TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: true }],
});

/** Finds out who gets the card: from their document, or as the member types it. */
@Component({
  selector: 'corvenna-create-by-dni',
  imports: [IconComponent, InPlaceDirective, IonContent, TranslatePipe],
  templateUrl: './identity.page.html',
  styles: `
    .grow {
      display: grid;
    }
  `,
})
export class IdentityPage {
  protected readonly scanner = inject(DocumentScanService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly navigation = inject(NavigationService);
  private readonly member = inject(UserDataPersService).member;
  protected readonly wizard = inject(PersonWizard);

  protected readonly texts = 'NEXT_TRIP_PAGE.FOR_CHILD.';
  protected readonly isMinor = this.wizard.kind === CardKind.children;
  protected readonly person = toSignal(this.wizard.person.data$);
  /** Whose data are there already. Half a form counts for nothing. */
  protected readonly known = computed(() => {
    const person = this.person();
    return person?.scanned !== undefined && fullName(person);
  });
  protected readonly sides = signal<readonly string[]>([]);

  private readonly nationalities$ = inject(MasterDimensionService)
    .getNationalities()
    .pipe(optional("the member's nationality"), defaultIfEmpty([]));
  private readonly scans = new Subject<void>();
  /** The page was opened for the form alone: from the summary, or on the way back to what was typed. */
  private readonly isCorrecting =
    inject(ActivatedRoute).snapshot.queryParamMap.get('openAddDataModal') === 'true';

  constructor() {
    if (this.isMinor) this.analytics.logCreateMinorCardQuayline();
    this.analytics.logScanDataQuayline();
    this.scans
      .pipe(
        exhaustMap(() => this.scanner.scan().pipe(catchError((error) => this.fail(error)))),
        takeUntilDestroyed(),
      )
      .subscribe((scan) => this.take(scan));
    if (this.isCorrecting || !this.scanner.isThere) this.type();
  }

  protected scan(): void {
    this.scans.next();
  }

  /** The club has its own codes of nationalities, and the form knows those of countries. */
  protected type(): void {
    this.loading
      .during(this.nationalities$)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((nationalities) => this.openForm(nationalities));
  }

  private openForm(nationalities: readonly MasterDimensionEntry[]): void {
    const { userData } = this.member();
    const country = countryOfNationality(userData.nacionalidad, nationalities);
    const fresh: CardHolderData = this.isMinor
      ? {}
      : holderOfMember({ ...userData, nacionalidad: country ?? userData.nacionalidad });
    const known = this.wizard.person.data ?? fresh;
    // Whoever types in place of a scan is asked for more later. It may have read another one's document,
    // whose day of birth would hold: what the club knows of the member is right.
    const isReplaced = known.scanned && !this.isMinor;
    const typed = { ...(isReplaced ? fresh : known), scanned: undefined };
    const holder = this.isCorrecting ? known : typed;
    this.modals
      .show('white', {
        childComponent: HolderFormComponent,
        cssClass: 'modal-100',
        parameters: { holder, isMinor: this.isMinor, isInvited: this.wizard.isInvited },
      })
      .subscribe((end) => this.leaveForm(end));
  }

  private take(scan: DocumentScanResult): void {
    if (!scan.result.length) return;
    const holder = scannedHolder(scan);
    if (!holder || (this.isMinor && !isMinor(holder.birthday))) {
      this.modals.show('white', holder ? noMinor : unreadable);
      return;
    }
    this.analytics.logScanDataCompletedQuayline();
    this.wizard.person.set(holder);
    // Whoever has scanned their own document chooses later what pays for the card.
    if (!this.isMinor) this.wizard.choices.set({ paymentMethod: undefined });
    this.sides.set([scan.docFront, scan.docBack].filter(Boolean));
  }

  private fail(error: unknown): Observable<never> {
    console.warn('No document was scanned', loggable(error));
    this.modals.show('white', unreadable);
    return EMPTY;
  }

  private leaveForm({ end, holder }: HolderFormEnd): void {
    const { person } = this.wizard;
    // Without a scanner there is nothing else to do here.
    const isFormAlone = !this.scanner.isThere;
    if (end === 'saved') {
      person.set({ ...holder, scanned: holder.scanned ?? false, checked: false });
      this.wizard.goOn();
    } else if (holder.scanned || (end === 'cancelled' && isFormAlone && this.isCorrecting)) {
      this.wizard.goOn();
    } else if (end === 'interrupted' || isFormAlone) {
      // Half a form is there when the member comes back, and counts for nothing else.
      if (end === 'interrupted' && person.data?.scanned === undefined) person.set(holder);
      this.navigation.redirectToPreviusNavigation();
    }
  }
}
