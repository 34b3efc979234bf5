/*
 * Shows the member's movements by year under three tabs, or the rows a search has found. The
 * history belongs to MemberMovementsService, which the search dialog reads as well; this page asks
 * it to refresh on each entry and after a pause. The years are derived from that history and the
 * chosen tab, while search results are a separate list kept in a signal until cleared. A change of
 * either brings the content back to its top.
 */
import { Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { afterPause } from '../../core/device/pause.service';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { TabStripComponent } from '../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import { MemberMovementsService } from './member-movements.service';
import { MovementListComponent } from './movement-list.component';
import { type MovementRow, movementRows, type MovementView, movementYears } from './movement-rows';
import { SearchMovementsComponent } from './search-movements.component';

/** What has earned and spent the member's points since last year. */
@Component({
  selector: 'app-points-movement',
  imports: [
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    MovementListComponent,
    PlaceholderComponent,
    TabStripComponent,
    TranslatePipe,
    WarningComponent,
  ],
  templateUrl: './points-movement.page.html',
  styles: `
    .tabs {
      display: flex;
      border-block-end: 1px solid var(--line);
      background: var(--paper);

      > app-tab-strip {
        flex: 1;
        border: 0;
      }
    }

    button.row {
      background: var(--paper);
    }
  `,
})
export class PointsMovementPage implements ViewWillEnter {
  private readonly navigation = inject(NavController);
  private readonly modals = inject(ModalService);
  private readonly club = inject(LoyaltyPersService);
  private readonly parameters = inject(ActivatedRoute).snapshot.paramMap;
  /**
   * Read once, when the page is created, and used for the years and for the found rows alike.
   */
  private readonly language = currentLanguage(inject(TranslateService));
  protected readonly history = inject(MemberMovementsService).movements;

  protected readonly texts = 'POINTS_MOVEMENT.';
  /**
   * Where back leads depends on how the member came here, so navigate decides it.
   */
  protected readonly header: HeaderOptions = {
    buttons: { back: true, chat: true },
    disabledBackNavigation: true,
  };
  /**
   * The ids stay literal types through "as const", so they can be matched with the values of
   * MovementView.
   */
  protected readonly tabs = [
    { id: 'all', text: this.texts + 'ALL' },
    { id: 'earned', text: this.texts + 'EARNED' },
    { id: 'spent', text: this.texts + 'SPENT' },
  ] as const;
  protected readonly view = signal<MovementView>('all');
  /**
   * Stays undefined while the history has no value. An empty history is still an array and goes
   * through movementYears, so the two cases remain distinct.
   */
  protected readonly years = computed(() => {
    const movements = this.history.value();
    return movements && movementYears(movements, this.view(), this.language);
  });
  /** In the place of the tabs, until the member deletes the search. */
  protected readonly found = signal<readonly MovementRow[] | null>(null);

  private readonly member = toSignal(this.club.dataLoyaltyPers$);
  /**
   * The member is undefined until dataLoyaltyPers$ emits, so companyDay has to cope with a missing
   * creation time.
   */
  protected readonly joined = computed(() => DateUtils.companyDay(this.member()?.creation_time));

  private readonly content = viewChild.required(IonContent);

  constructor() {
    afterPause().subscribe(() => this.history.refresh());
    // Another tab, and what a search has found, is read from its beginning.
    effect(() => {
      // The values aren't used here: reading both signals is what makes the effect run again when
      // either changes.
      this.view();
      this.found();
      void this.content().scrollToTop();
    });
  }

  /**
   * Ionic can keep a page alive beneath others, so coming back may not run the constructor again.
   * This hook runs on each entry. What loadMember emits isn't read here; the day of joining
   * follows dataLoyaltyPers$.
   */
  ionViewWillEnter(): void {
    this.history.refresh();
    this.club.loadMember().pipe(optional('the day of joining the club')).subscribe();
  }

  protected openSearchMovement(): void {
    this.modals
      .show('white', { childComponent: SearchMovementsComponent, cssClass: 'modal-100' })
      .subscribe((movements) => {
        // Closing the dialog gives null and leaves an earlier search as it was. A search without
        // matches gives an empty array, which is truthy, and so replaces it.
        if (movements) this.found.set(movementRows(movements, 'found', this.language));
      });
  }

  protected navigate(button: HeaderButton): void {
    if (button !== HeaderButton.back) return;
    // Route parameters are text, hence the comparison with 'true'. Any other value, or none, leads
    // to the transfer of points.
    const isFromAccount = this.parameters.get('isDirect') === 'true';
    void this.navigation.navigateBack(isFromAccount ? '/tabs/my-account' : '/transfer-points');
  }
}
