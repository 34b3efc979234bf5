import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import {
  type BookedCrossings,
  BookedCrossingsService,
} from '../../booking/planning/booked-crossings.service';
import { euros } from '../../booking/reservation/reservation-totals';
import type { PlanningRequest } from '../../booking/search/planning-request';
import { AccommodationNotAvailableComponent } from '../../booking-view/change-notices/accommodation-not-available.component';
import { ChangePageComponent } from '../../booking-view/change-page/change-page.component';
import { LoadingService } from '../../core/messages/loading.service';
import { takePlace } from '../../core/utilities/take-place';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/**
 * A change that needs room in the hold of the booked crossings: a form, what the company has found for
 * it and at which price, then payment and all else that `app-change-page` does.
 */
@Component({
  selector: 'app-hold-check',
  imports: [ChangePageComponent, IconComponent, TranslatePipe],
  template: `
    <app-change-page
      [heading]="heading()"
      [price]="price()"
      [isReady]="isReady()"
      [terms]="terms()"
      [change]="change()"
      [confirmId]="needsRoom() ? 'save-button-2' : 'save-button'"
      [stepBack]="stepBack"
    >
      <header>
        <h2 class="question">{{ question() }}</h2>
        <p class="quiet">{{ advice() }}</p>
        @if (warning(); as warning) {
          <p class="strong">{{ warning }}</p>
        }
      </header>
      <div #step>
        <div [hidden]="found()"><ng-content /></div>
        @if (found()) {
          <section class="card">
            <div class="title">
              <h2>{{ 'ACCOMMODATION.MODAL_SHIP.VEHICLES' | translate }}</h2>
              <button type="button" id="modify" class="button text small" (click)="modify()">
                {{ 'UPDATE_CAR_ADD_TRAILER.MODIFY' | translate }}
              </button>
            </div>
            <p>{{ summary() }}</p>
          </section>
          <div class="notice" role="status">
            <corvenna-icon name="corvenna-info-primary-light" />
            <div>
              <strong>{{ 'UPDATE_CAR_ADD_TRAILER.PERFECT' | translate }}</strong>
              <p>{{ 'UPDATE_CAR_ADD_TRAILER.SPACE' | translate }}</p>
            </div>
          </div>
        }
      </div>
      @if (found()) {
        <button action type="button" id="save-button-2" class="button" (click)="refuse({})">
          {{ 'ADD_CAR.CONFIRM' | translate }}
        </button>
      } @else {
        <button
          action
          type="button"
          id="search-availability"
          class="button"
          [disabled]="!isComplete()"
          (click)="searchAvailability()"
        >
          {{ 'ADD_CAR.SEARCH' | translate }}
        </button>
      }
    </app-change-page>
  `,
  styles: `
    :host {
      display: contents;
    }

    .notice {
      margin-block-start: 16px;
    }

    section {
      padding: 18px 16px;
    }

    .title {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 12px;
    }
  `,
})
export class HoldCheckComponent {
  private readonly crossings = inject(BookedCrossingsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);

  readonly heading = input.required<string>();
  readonly question = input.required<string>();
  readonly advice = input.required<string>();
  /** What the traveller loses by the change. */
  readonly warning = input('');
  /** The form tells all that has to be known. */
  readonly isComplete = input.required<boolean>();
  /** False for a change that takes the room which is booked: it costs nothing and is saved at once. */
  readonly needsRoom = input(true);
  /** What the company is asked for, in place of what is booked. */
  readonly criteria = input.required<Partial<PlanningRequest>>();
  /** Euros for what was found. Below 0 the change is left to the booking team. */
  readonly priceOf = input.required<(found: BookedCrossings) => number>();
  /** What was found room for. */
  readonly summary = input.required<string>();
  /** Of the notice that there is no room. */
  readonly refusal = input<object>({ notPlaning: true });
  /** Writes the change into the stores. */
  readonly change = input.required<() => void>();
  /** The traveller wants something else than what was found. */
  readonly modified = output<void>();

  private readonly step = viewChild.required<ElementRef<HTMLElement>>('step');
  protected readonly found = signal<BookedCrossings | null>(null);
  protected readonly price = computed(() => {
    const found = this.found();
    return found ? euros(this.priceOf()(found)) : undefined;
  });
  protected readonly isReady = computed(() => {
    if (!this.needsRoom()) return this.isComplete();
    return (this.price() ?? -1) >= 0 || undefined;
  });
  protected readonly terms = computed(() => (this.needsRoom() ? {} : { retarificar: false }));

  protected readonly stepBack = () => {
    if (!this.found()) return false;
    this.show(null);
    return true;
  };

  protected searchAvailability(): void {
    const message = this.translate.instant('CHECKOUT.PAYMENT.TEXT.LOADING_9');
    this.loading.during(this.crossings.find(this.criteria()), message).subscribe((found) => {
      if (found.isSold) this.show(found);
      else this.refuse(this.refusal());
    });
  }

  protected refuse(parameters: object): void {
    this.modals.show('white', { childComponent: AccommodationNotAvailableComponent, parameters });
  }

  protected modify(): void {
    this.show(null);
    this.modified.emit();
  }

  private show(found: BookedCrossings | null): void {
    this.found.set(found);
    afterNextRender(() => takePlace(this.step().nativeElement), { injector: this.injector });
  }
}
