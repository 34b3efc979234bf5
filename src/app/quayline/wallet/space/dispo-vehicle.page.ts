/*
 * Shows the crossings of one day between two islands, with the space for the vehicle of the card
 * named in the address. Route, day and card feed one resource, which asks again whenever one of
 * them changes. Once the member's cards are there, or have failed to load, an effect runs a single
 * time: it goes back if the card isn't among them, or starts the reservation if the address asked
 * for one.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import { getPortDescription } from '../../../booking/rules/port-names';
import { CrossingTimesComponent } from '../../../booking-view/crossing-times/crossing-times.component';
import { afterPause } from '../../../core/device/pause.service';
import { EditDataService } from '../../../core/quayline/edit-data.service';
import { MemberCardsService } from '../../../core/quayline/member-cards.service';
import { StorageService } from '../../../core/storage/storage.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { DateComponent } from '../../../ui-kit/field/date.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import type { HeaderOptions } from '../../../ui-kit/header/header-options';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { TabStripComponent } from '../../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../../ui-kit/warning/warning.component';
import { NavigationService } from '../../shell/navigation.service';
import { SpaceHintService } from './space-hint.service';
import { SpaceInfoComponent } from './space-info.component';
import { type IslandRoute, levelText, VehicleSpaceService } from './vehicle-space.service';

/**
 * Departure first, then arrival. The keys serve as ids of the tabs and as values of the reserve
 * parameter in the address; "satisfies" keeps them literal, so that RouteId is exactly these two.
 */
const routes = {
  'IBZ-FOR': ['IBZ', 'FOR'],
  'FOR-IBZ': ['FOR', 'IBZ'],
} as const satisfies Record<string, IslandRoute>;
type RouteId = keyof typeof routes;

/** How likely a vehicle finds space on each ship of a day between the islands. */
@Component({
  selector: 'corvenna-dispo-vehicle',
  imports: [
    AboutPipe,
    CrossingTimesComponent,
    DateComponent,
    FieldComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    ReactiveFormsModule,
    TabStripComponent,
    TranslatePipe,
    WarningComponent,
  ],
  templateUrl: './dispo-vehicle.page.html',
  styles: `
    .strip .icon-button {
      margin: -7px -12px -7px auto;
    }

    corvenna-crossing-times {
      padding: 12px 16px;
    }
  `,
})
export class DispoVehiclePage {
  private readonly space = inject(VehicleSpaceService);
  private readonly memberCards = inject(MemberCardsService);
  private readonly edited = inject(EditDataService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  /**
   * A snapshot: the parameters are read as they were when the page was made, and later changes of
   * them don't arrive here.
   */
  private readonly visit = inject(ActivatedRoute).snapshot.queryParamMap;
  protected readonly hint = inject(SpaceHintService);

  protected readonly texts = 'DISPO_VEHICLE.';
  protected readonly header: HeaderOptions = { disabledBackNavigation: true };
  protected readonly levelText = levelText;

  /**
   * Undefined while the cards are loading, and also when none fits. Ids are numbers and the
   * address holds text, hence String(): card 12 fits '12'.
   */
  private readonly card = computed(() =>
    this.memberCards
      .cards()
      ?.find(({ quaylineId }) => String(quaylineId) === this.visit.get('card')),
  );

  /**
   * Fields are set up in order, and nameOf() needs the translate field, so this must stay below
   * it. The names are translated once, at this point.
   */
  protected readonly tabs = (Object.keys(routes) as RouteId[]).map((id) => ({
    id,
    text: routes[id].map((port) => this.nameOf(port)).join('-'),
  }));
  /** The one that the member wants to be sure of; else from where they are. */
  private readonly reserved = this.tabs.find(({ id }) => id === this.visit.get('reserve'))?.id;
  /**
   * A route to reserve wins over the place: with 'IBZ-FOR' in the address, the page begins there
   * even for someone in Formentera.
   */
  protected readonly route = signal<RouteId>(
    this.reserved ?? (inject(StorageService).getWeAreInFormentera() ? 'FOR-IBZ' : 'IBZ-FOR'),
  );
  protected readonly today = computed(() => DateUtils.today());
  protected readonly lastDay = computed(() => DateUtils.moveDay(this.today(), { years: 1 }));
  protected readonly day = new FormControl(this.today(), { nonNullable: true });
  /**
   * valueChanges is silent about the value at the start; startWith supplies it at once, as
   * requireSync demands, or toSignal would throw.
   */
  private readonly date = toSignal(this.day.valueChanges.pipe(startWith(this.day.value)), {
    requireSync: true,
  });

  /** Empty as soon as something else is chosen: an answer belongs to what was asked. */
  protected readonly crossings = rxResource({
    // Without a card this gives undefined, which leaves the resource idle: nothing is asked until
    // the cards have arrived.
    params: () => {
      const card = this.card();
      return card && { card, route: routes[this.route()], date: this.date() };
    },
    stream: ({ params: { card, route, date } }) => this.space.crossings(card, route, date),
  });

  constructor() {
    this.edited.setLastCardCreate(this.visit.get('card') ?? '');
    afterPause().subscribe(() => {
      if (DateUtils.isOver(this.day.value)) this.day.setValue(this.today());
      else this.crossings.reload();
    });
    // Waits for an outcome, be it cards or a failure; going on sooner would take a card that is
    // still loading for a missing one.
    const start = effect(() => {
      if (!this.memberCards.cards() && !this.memberCards.hasFailed()) return;
      // Once is enough: a later refresh of the cards must not send the member back or open the
      // reservation again.
      start.destroy();
      if (!this.card()) this.back();
      else if (this.reserved) this.reserve();
    });
  }

  protected back(): void {
    this.navigation.redirectToPreviusNavigation();
  }

  /**
   * The same dialog as in reserve(), but here its answer is ignored.
   */
  protected explain(): void {
    this.modals.show('white', { childComponent: SpaceInfoComponent, cssClass: 'modal-100' });
  }

  protected reserve(): void {
    // The member has to confirm the explanation first; closing it in any other way leaves them on
    // this page with nothing reserved.
    this.modals
      .show('white', { childComponent: SpaceInfoComponent, cssClass: 'modal-100' })
      .subscribe((isUnderstood) => {
        if (!isUnderstood) return;
        // Nobody comes back to the wallet from there: the next time it begins with their own card.
        this.edited.setLastCardCreate('');
        // Route and day are read after the answer, as they stand then. On the way from the
        // constructor, card() has been found before the dialog opens.
        this.space.reserve(this.card()!, routes[this.route()], this.date());
      });
  }

  private nameOf(port: string): string {
    return getPortDescription(port, (key) => this.translate.instant(key));
  }
}
