/*
 * Reports a saved card and offers the ways on from it. Card and kind are read once, from the save
 * service and the wizard, so a card must have been saved before this page is created. The
 * isInviting signal switches icon, heading and rows from the report to the question about further
 * cards. The ways out lead to the wallet, the chooser or the home tab.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { CardKind } from '../../../core/quayline/card-kinds';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { StorageService } from '../../../core/storage/storage.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { cardIcon, discountPlace, holderName } from '../../cards/card-texts';
import { CardsExplainedComponent } from '../../cards/cards-explained.component';
import { PaymentMissingComponent } from '../../cards/payment-missing.component';
import { CHOOSER } from '../../shell/back-table';
import { HeaderService } from '../../shell/header.service';
import { CardWizard } from '../wizard/card-wizard';

/**
 * Shared by the code here and, through the field of the same name, by the template, which can't
 * see constants of the module.
 */
const texts = 'FOR_OTHER_ADULT.SUCCESS.';

/** What each kind of card is good for. */
const rows: Readonly<Record<CardKind, readonly string[]>> = {
  mine: ['TEXT_1_MY', 'TEXT_2_MY', 'TEXT_3_MY', 'TEXT_4_MY'],
  children: ['TEXT_1_CHILD', 'TEXT_2_CHILD', 'TEXT_3_CHILD', 'TEXT_4_CHILD', 'TEXT_5_CHILD'],
  others: ['TEXT_1', 'TEXT_2', 'TEXT_3', 'TEXT_4'],
  vehicle: ['TEXT_1_VEHICLE', 'TEXT_2_VEHICLE', 'TEXT_3_VEHICLE', 'TEXT_4_VEHICLE'],
};

/** Tells that the card is there. After the first own one it asks whether others want one too. */
@Component({
  selector: 'corvenna-success',
  imports: [
    CardsExplainedComponent,
    IconComponent,
    InPlaceDirective,
    IonContent,
    PaymentMissingComponent,
    TranslatePipe,
  ],
  templateUrl: './success.page.html',
  styles: `
    .card {
      display: grid;
      gap: 4px;
      justify-items: start;
      padding: 16px;
    }
  `,
})
export class SuccessPage {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  protected readonly analytics = inject(AnalyticsService);
  /**
   * Undefined until the storage answers. Until then heading and rows take the wording for members
   * without active vehicles.
   */
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());

  protected readonly texts = texts;
  protected readonly kind = inject(CardWizard).kind;
  /**
   * The assertion relies on an earlier save: without a card, the fields below that read its
   * properties would throw. This one stays fixed, while the signal made from it can take a changed
   * card.
   */
  private readonly saved = inject(CardSaveService).savedCard!;
  /** The member may still choose here what pays for it. */
  protected readonly card = signal(this.saved);
  protected readonly isFirst = inject(FlowDataService).syncGetDataFlow() === 'new-activation';
  protected readonly isInviting = signal(false);

  protected readonly icon = computed(() => {
    if (this.isInviting()) return 'corvenna-passenger';
    return this.kind === CardKind.vehicle ? cardIcon(this.saved) : 'corvenna-success';
  });
  /**
   * Gives whole keys, because one of them belongs to another group of texts:
   * 'FOR_OTHER_ADULT.SUCCESS.TITLE' for another adult's card, but
   * 'NEW_CARD.CREATE_OTHER_PASSENGER' when inviting without active vehicles. The rows below come
   * without a prefix.
   */
  protected readonly heading = computed(() => {
    if (!this.isInviting()) return texts + (this.kind === CardKind.others ? 'TITLE' : 'TITLE_MY');
    return this.flags()?.quaylineVehiclesActive
      ? texts + 'TITLE_MY_NEW_ACTIVATION'
      : 'NEW_CARD.CREATE_OTHER_PASSENGER';
  });
  protected readonly rows = computed(() => {
    if (this.isInviting()) {
      const first = this.flags()?.quaylineVehiclesActive ? '' : '_A';
      return [
        `TEXT_1_MY_NEW_ACTIVATION${first}`,
        'TEXT_2_MY_NEW_ACTIVATION',
        'TEXT_3_MY_NEW_ACTIVATION',
      ];
    }
    // Both conditions concern rows of the own card, so the other kinds keep their whole list. An
    // own card with a payment method but no residence discount shows TEXT_1_MY to TEXT_3_MY. The
    // payment is read from the signal, so its row appears as soon as the card there has one.
    return rows[this.kind].filter(
      (row) =>
        (row !== 'TEXT_3_MY' || this.card().quaylinePaymentId) &&
        (row !== 'TEXT_4_MY' || this.saved.bonusResidence),
    );
  });

  /**
   * A vehicle with brand and model shows both; without a brand the plate takes its place. For a
   * person's card vehicleName is empty and the holder's name follows. The function stands below
   * the class, which works because fields are filled only when a page is created.
   */
  protected readonly name = vehicleName(this.saved) || holderName(this.saved);
  protected readonly firstName = StringUtils.personName(this.saved.name);
  /**
   * Without bonusResidence this is that falsy value itself, not a place.
   */
  protected readonly place = this.saved.bonusResidence && discountPlace(this.saved);

  constructor() {
    this.analytics.logSetupCompletedQuayline();
    inject(HeaderService).setNoOptions();
  }

  /**
   * Replaces this page in the history, so that going back doesn't return to the report of a
   * finished card.
   */
  protected openWallet(): void {
    void this.router.navigateByUrl('/quay-line/qr-card', { replaceUrl: true });
  }

  protected makeAnother(): void {
    this.analytics.logSetupNewCardQuayline();
    void this.router.navigateByUrl(CHOOSER, { replaceUrl: true });
  }

  /**
   * Makes the tab the new root of the navigation stack, so the pages of the wizard don't stay
   * beneath it.
   */
  protected goHome(): void {
    this.analytics.logSetupEndQuayline();
    void this.navigation.navigateRoot('/tabs/next-trip');
  }
}

/** A motorcycle is known by its number plate. Empty for a person's card. */
const vehicleName = (card: QuaylineCard): string =>
  [card.vehicleBrand || card.vehicleLicense, card.vehicleModel].filter(Boolean).join(' ');
