import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { RepricingService } from '../../../booking/reservation/repricing.service';
import { residenceOfOption, residentDiscountName } from '../../../booking/rules/residence';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { notSoldSo } from '../notices';
import type { PassengerTrip } from '../passengers/passenger-trip';
import { type ResidentBox, residentBoxes } from './resident-box';
import { ResidentVerificationComponent } from './resident-verification.component';

/** Residents pay less: who ticks a box has the trip priced anew for everybody in the booking. */
@Component({
  selector: 'app-resident-boxes',
  imports: [IconComponent, ResidentVerificationComponent, TranslatePipe],
  template: `
    @for (box of boxes(); track box.id) {
      <div>
        <label class="option">
          <input
            type="checkbox"
            [id]="box.id"
            [checked]="box.option === ticked()"
            [disabled]="wanted() !== undefined"
            (change)="toggle(box)"
          />
          {{ box.text | translate }}
        </label>
        @if (box.isExplained) {
          <button
            type="button"
            class="icon-button"
            [attr.aria-label]="'CHECKOUT.PASSENGER.MODAL.TITLE_1' | translate"
            (click)="isExplained.set(true)"
          >
            <corvenna-icon name="corvenna-info-primary-light" />
          </button>
        }
      </div>
    }
    <app-modal-info-passenger
      [isModalOpen]="isExplained()"
      (newItemEvent)="isExplained.set($event)"
    />
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      display: flex;
      align-items: center;
    }

    .option {
      flex: 1;
    }

    .icon-button {
      flex: none;
      margin-inline-end: -10px;
      color: var(--sea);
    }
  `,
})
export class ResidentBoxesComponent {
  private readonly repricing = inject(RepricingService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly translate = inject(TranslateService);
  private readonly searches = inject(NextTripPersService);
  private readonly search = this.searches.planning;

  readonly trip = input.required<PassengerTrip>();

  protected readonly isExplained = signal(false);
  protected readonly boxes = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search();
    return residentBoxes(codigoOrigen, codigoDestino, this.trip());
  });
  /** While its prices are asked for. If they can't be had, the tick goes back by itself. */
  protected readonly wanted = signal<DiscountOptionCode | undefined>(undefined);
  protected readonly ticked = computed(() => this.wanted() ?? this.trip().residence);

  protected toggle({ option }: ResidentBox): void {
    const isTicked = this.trip().residence === option;
    const wanted = isTicked ? DiscountOptionCode.none : option;
    this.wanted.set(wanted);
    this.loading
      .during(this.repricing.reprice({ residencia: residenceOfOption(wanted) }))
      .pipe(
        finalize(() => this.wanted.set(undefined)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((isSold) => {
        if (isSold) this.nameResidence(wanted);
        else this.modals.show('white', notSoldSo);
      });
  }

  /** For the pages before, which tell the discount of the search by its name. */
  private nameResidence(option: DiscountOptionCode): void {
    const name = residentDiscountName(option, this.trip().isPartnerTrip);
    this.searches.setNameResidentDiscount(this.translate.instant(name));
  }
}
