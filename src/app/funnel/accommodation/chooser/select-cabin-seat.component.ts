/*
 * Shows the offers of one crossing as cards and closes with the one that is chosen. The dialog is
 * drawn first; a timer then lets the cards in and starts loading their descriptions, which are
 * joined to the offers by ship and accommodation code. A chosen offer with an upgrade on sale
 * leads to a second dialog, and the answer given there decides what this one hands to its opener.
 */
import { afterNextRender, Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AccommodationKind } from '../../../booking/codes/accommodation-codes';
import type { AccommodationOffer, Sailing } from '../../../booking/planning/planning-day';
import { findAccommodationContent } from '../../../core/content/accommodation-product-content';
import { LiferayService } from '../../../core/content/liferay.service';
import { currentLanguage } from '../../../core/language/current-language';
import { StorageService } from '../../../core/storage/storage.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { optional } from '../../../core/utilities/streams';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { ShipSheetComponent } from '../ship-sheet/ship-sheet.component';
import { AccommodationCardComponent } from './accommodation-card.component';
import { SelectUpgradeComponent } from './select-upgrade.component';

/**
 * Holds either an offer from the list or the upgrade that belongs to it, so the code of the result
 * may be one that wasn't among the cards.
 */
export interface ChosenAccommodation {
  readonly selected: AccommodationOffer;
}

/** All seats or all cabins of a crossing. Gives the chosen one, or null. */
@Component({
  selector: 'app-select-cabin-seat',
  imports: [AccommodationCardComponent, DialogComponent, IconComponent, TranslatePipe],
  templateUrl: './select-cabin-seat.component.html',
  styleUrl: './select-cabin-seat.component.scss',
})
export class SelectCabinSeatComponent extends ModalBase<ChosenAccommodation | null> {
  private readonly modals = inject(ModalService);
  private readonly contents = inject(LiferayService);
  private readonly translate = inject(TranslateService);

  readonly typeAccommodation = input.required<
    typeof AccommodationKind.seat | typeof AccommodationKind.cabin
  >();
  readonly dataRates = input.required<readonly AccommodationOffer[]>();
  /** The crossing for which one of them is chosen. */
  readonly planning = input.required<Sailing>();

  protected readonly heading = computed(() =>
    this.typeAccommodation() === AccommodationKind.seat
      ? 'ACCOMMODATION.MODAL.SELECT_SEAT'
      : 'ACCOMMODATION.MODAL.SELECT_CABIN',
  );
  protected readonly buque = computed(() => this.planning().codigoBuque);
  /**
   * The departure day comes as DD/MM/YYYY and is shown like "Thu 5 Aug", in the current language.
   * The text key ends in 3 for the way back and in 2 for the way out.
   */
  protected readonly crossing = computed(() => {
    const { fechaSalida, horaSalida, puertoOrigenCompleto, puertoDestinoCompleto, vuelta } =
      this.planning();
    const language = currentLanguage(this.translate);
    return {
      way: `CONFIRMATION.TRAVEL_ROUTES.TEXT_${vuelta ? 3 : 2}`,
      from: puertoOrigenCompleto,
      to: puertoDestinoCompleto,
      day: DateUtils.formatToFormat(fechaSalida, 'DD/MM/YYYY', 'ddd D MMM', language),
      hour: horaSalida,
    };
  });
  /**
   * An offer without a description stays in the list with its content missing, so that it can
   * still be chosen.
   */
  protected readonly offers = computed(() =>
    this.dataRates().map((offer) => ({
      offer,
      content: findAccommodationContent(
        this.contents.lrProductsSectionPers(),
        this.buque(),
        offer.codAcomodacion,
      ),
    })),
  );

  /** The dialog comes before its cards: on a slow phone too a tap is answered at once. */
  protected readonly isOpen = signal(false);

  /** Empty for a ship of which nothing is told. */
  protected readonly shipSheet = computed(() => this.contents.getShip(this.buque()));

  constructor() {
    super();
    // Prepared here because takeUntilDestroyed without an argument needs the injection context of
    // the constructor; in the timer below it would throw. The subscription itself waits until the
    // cards are let in.
    const language = inject(StorageService).getLang().pipe(takeUntilDestroyed());
    // The timer puts the rest in a later task, which gives the browser a chance to paint the empty
    // dialog before the work of creating the cards begins.
    afterNextRender(() =>
      setTimeout(() => {
        this.isOpen.set(true);
        // The descriptions are loaded again for each language that comes through while the dialog
        // exists.
        language.subscribe(() => this.getLifeRayData());
      }),
    );
  }

  protected viewShip(url: string): void {
    this.modals.show('internalWhite', {
      childComponent: ShipSheetComponent,
      cssClass: 'modal-100',
      parameters: { url },
    });
  }

  /**
   * Closes at once when there is no upgrade or it has no fares. Otherwise the answer of the
   * upgrade dialog is awaited, and null there means keeping the first pick: a seat at 45.50 with a
   * refused upgrade at 60 still gives the seat. Choosing a card therefore never ends in null for
   * the opener.
   */
  protected selectedCabinSeat(offer: AccommodationOffer): void {
    const upgrade = offer.acomodacionNivel2;
    if (!upgrade?.tarifas.length) {
      this.close({ selected: offer });
      return;
    }
    // It takes the place of this list, whose opener still waits for the result.
    this.modals
      .show('white', {
        childComponent: SelectUpgradeComponent,
        cssClass: 'modal-100 modal-no-padding modal-no-scroll',
        parameters: { upgrade, dataRateBack: offer, buque: this.buque() },
      })
      .subscribe((chosen) => this.close({ selected: chosen ?? offer }));
  }

  /** What is known from before is shown meanwhile. A seat can be chosen without its description. */
  private getLifeRayData(): void {
    // The texts are stored in the service and not in this component; the offers read them from
    // there. A failed request ends in a warning and leaves the cards usable.
    this.contents
      .getAccommodationProducts()
      .pipe(optional('new texts about the accommodations'))
      .subscribe((products) => this.contents.setLrProductsSection(products));
  }
}
