/*
 * Shows a dialog with one block for each leg on which changesOf finds a change. The booking input
 * feeds the computed legs, and the template puts the old crossing first, then either the
 * cancellation or the new crossing. The closing advice depends on two more computed values:
 * whether changes are allowed at all, and whether at least one leg still has a crossing to offer.
 * Both ways of closing the dialog answer null, so the opener learns nothing from it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { allowsChanges } from '../../../booking/rules/booking-kinds';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { BrowserService } from '../../../core/device/browser.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { changesOf } from './changes-info';

/** Tells what the company has changed of a booking, and what the traveller can do. */
@Component({
  selector: 'corvenna-changes-info-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'HEADER' | translate" (closed)="close(null)">
      <h3>{{ 'RESERVATION_DATA.TEXTS.TEXT_17' | translate }}</h3>
      @for (leg of legs(); track $index) {
        <div>
          @if (leg.oldData; as data) {
            <p [innerHTML]="texts + 'OLD' | translate: asMarkup(data)"></p>
          }
          @if (leg.isCancelledTravel) {
            <p>{{ texts + 'CANCELLED' | translate }}</p>
          } @else if (leg.newData; as data) {
            <p [innerHTML]="texts + 'NEW' | translate: asMarkup(data)"></p>
          }
        </div>
      }
      <div class="small" [class.notice]="canChange()">
        @if (canChange()) {
          {{ texts + (hasProposal() ? 'EXTRA' : 'EXTRA_CANCELLED') | translate }}
        }
        <button type="button" class="button text small" (click)="openConditions()">
          {{ texts + 'EXTRA_2' | translate }}
        </button>
      </div>
      <button actions type="button" class="button" (click)="close(null)">
        {{ 'COMMON.MODALS.ACCEPT' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    div {
      display: grid;
      gap: 10px;
    }

    .text {
      justify-content: start;
      padding-inline: 0;
      text-decoration: underline;
    }
  `,
})
export class ChangesInfoModalComponent extends ModalBase<null> {
  private readonly browser = inject(BrowserService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly translate = inject(TranslateService);

  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = 'RESERVATION_DATA.CHANGES_INFO_MODAL.';
  /**
   * The outward leg comes first, whichever was changed first. Legs without a change are dropped
   * here, because hasProposal would otherwise have to tell them from moved ones. With the outward
   * leg cancelled and the return moved there are two entries, and the second one makes hasProposal
   * true.
   */
  protected readonly legs = computed(() =>
    (['ida', 'vuelta'] as const)
      .map((leg) => changesOf(this.booking(), leg, (key) => this.translate.instant(key)))
      .filter((leg) => leg !== undefined),
  );

  /** Another hour or ship, which there is none of for a cancelled crossing. */
  protected readonly hasProposal = computed(() =>
    this.legs().some(({ isCancelledTravel }) => !isCancelledTravel),
  );
  /**
   * When this is false the advice and the notice style go, but the button for the conditions
   * stays.
   */
  protected readonly canChange = computed(() => allowsChanges(this.booking()));

  /** The sentences bring their own; the company's values are shown as they are. */
  protected asMarkup(data: Readonly<Record<string, string>>) {
    // The names stay as they are because the translated sentences fill their placeholders by name.
    // The values go through toMarkup because the finished sentence is bound to innerHTML, where a
    // plain "<" or "&" in a ship's name would be read as HTML.
    return Object.fromEntries(
      Object.entries(data).map(([name, value]) => [name, StringUtils.toMarkup(value)]),
    );
  }

  /** The company has them in Spanish only. */
  protected openConditions(): void {
    this.browser.open(`${this.configuration.get('liferayDomain')}/es/condiciones-de-uso`);
  }
}
