/*
 * Runs a chain of signals from the phone's permission to the first crossing of today. A granted
 * permission lets the phone be located, a successful location lets the crossings be fetched for
 * the card, and the first of them is shown with its level. A link that lacks its input gets
 * undefined as params, which keeps it from loading at all. Each return to the app starts the chain
 * from the top. The template prefers a crossing, else the text that suits the permission, and
 * shows the button for the hours in any case.
 */
import { Component, computed, inject, input, output, resource, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PortNamePipe } from '../../../booking/ports/port-name.pipe';
import { AppEvents } from '../../../core/device/app-events';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DateUtils } from '../../../core/utilities/date-utils';
import { StringUtils } from '../../../core/utilities/string-utils';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { FormenteraService } from './formentera.service';
import { type IslandRoute, levelText, VehicleSpaceService } from './vehicle-space.service';

const route: IslandRoute = ['FOR', 'IBZ'];

/**
 * How likely the vehicle in view finds space on the next ship to Ibiza. It stands below the card:
 * nothing may lie over a code that somebody is holding up.
 */
@Component({
  selector: 'corvenna-modal-vehicle',
  imports: [IconComponent, PortNamePipe, TranslatePipe],
  template: `
    @if (next(); as next) {
      <p class="strip" [class.offer]="next.level === 'RED'">
        <corvenna-icon name="corvenna-car" />
        {{ levelText(next.level) | translate }}
      </p>
      <div class="next">
        <p class="price-row strong">
          <span>{{ route[0] | portName }} - {{ route[1] | portName }}</span>
          <span>{{ next.arrivalsHour }}</span>
        </p>
        <p class="quiet">{{ texts + 'SHIPMENT' | translate }} {{ next.departureHour }}</p>
        @if (next.level !== 'GREEN') {
          <button type="button" class="button second" (click)="reserved.emit(route)">
            {{ texts + 'WANT_RESERVE' | translate }}
          </button>
        }
      </div>
    } @else if (permission.value() === 'prompt') {
      <div class="next">
        <p class="quiet small">
          {{ geo + 'DESCRIPTION_PERMISSION' | translate: { name: name() } }}
        </p>
        <button type="button" class="button second" (click)="activate()">
          {{ geo + 'ACTIVATE' | translate }}
        </button>
      </div>
    } @else if (permission.value() === 'denied') {
      <p class="next quiet small">{{ geo + 'HELP_ACTIVATE' | translate }}</p>
    }
    <button type="button" class="row" (click)="opened.emit()">
      <corvenna-icon name="corvenna-clock" />
      <span class="grow strong">{{ texts + 'VIEW_HOURS' | translate }}</span>
      <corvenna-icon name="corvenna-arrow-right" />
    </button>
  `,
  styles: `
    :host {
      color: var(--ink);
    }

    .next {
      display: grid;
      gap: 4px;
      padding: 12px 16px;
      border-block-end: 1px solid var(--line);
    }

    .button {
      margin-block-start: 8px;
    }
  `,
  host: { class: 'card' },
})
export class NextCrossingComponent {
  private readonly space = inject(VehicleSpaceService);
  private readonly formentera = inject(FormenteraService);
  private readonly member = inject(UserDataPersService).member;

  readonly card = input.required<QuaylineCard>();
  /** The member wants to see all crossings, or to be sure of one on this route. */
  readonly opened = output<void>();
  /**
   * Carries the route alone: `VehicleSpaceService.reserve` also needs the card and a day, which
   * are left to whoever listens.
   */
  readonly reserved = output<IslandRoute>();

  protected readonly texts = 'DISPO_VEHICLE.';
  protected readonly geo = 'COMMON.MODALS.GEO.';
  /**
   * Templates reach only members of the class, so the constant, and the function below, are put on
   * it.
   */
  protected readonly route = route;
  protected readonly levelText = levelText;
  protected readonly name = computed(() =>
    StringUtils.personName(this.member().userData.nombre.trim()),
  );

  /** How often the member has come back to the app: they may have moved on. */
  private readonly returns = signal(0);
  /**
   * The service turns a rejected question into 'denied', so `value()` can be read without asking
   * for an error first. While a new count loads the value is undefined, and neither text about the
   * permission shows.
   */
  protected readonly permission = resource({
    params: () => this.returns(),
    loader: () => this.formentera.permission(),
  });
  /**
   * No position is asked for before the permission is granted. After that the count is the input,
   * 0 at first and 1 after one return, so that each return locates anew. True means that a
   * position was found and stored, on whichever island.
   */
  private readonly isLocated = resource({
    params: () => (this.permission.value() === 'granted' ? this.returns() : undefined),
    loader: () => this.formentera.locate(),
  });
  /**
   * The day is read when the stream starts, not when the component is made: a return after
   * midnight asks for the new day.
   */
  private readonly crossings = rxResource({
    // The same card is another record whenever the cards have been asked for again.
    params: () => (this.isLocated.value() ? this.card().quaylineId : undefined),
    stream: () => this.space.crossings(this.card(), route, DateUtils.today()),
  });
  /**
   * `value()` throws when the request has failed, so `hasValue()` comes first. A failure and an
   * empty list both give undefined.
   */
  protected readonly next = computed(() =>
    this.crossings.hasValue() ? this.crossings.value()[0] : undefined,
  );

  /**
   * `takeUntilDestroyed()` without an argument works in an injection context only, hence the
   * subscription here.
   */
  constructor() {
    inject(AppEvents)
      .resumed$.pipe(takeUntilDestroyed())
      .subscribe(() => this.returns.update((count) => count + 1));
  }

  protected async activate(): Promise<void> {
    // Sets the answer without running the loader. 'granted' gives `isLocated` its input and so
    // starts the rest of the chain; 'denied' swaps the button for the help text.
    this.permission.set(await this.formentera.askPermission());
  }
}
