/*
 * Lets the member type part of a port's name, pick a route among the matches and save it as the
 * favourite. Three signals hold the state: typed is the text in the field, wanted the text that is
 * searched for, and chosen the route to be saved. Typing and choosing set them together, and the
 * two result lists, the message and the save button follow from them.
 */
import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { RouteEntry } from '../../../booking/planning/route-entry';
import {
  findRoutes,
  isWholeMallorca,
  listRoutes,
  routeBetween,
} from '../../../booking/planning/route-search';
import { RouteFieldComponent } from '../../../booking-view/routes/route-field.component';
import { RouteListComponent } from '../../../booking-view/routes/route-list.component';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';

/** Finds the member's favourite route by a part of a port's name. */
@Component({
  selector: 'app-favourite-route-modal',
  imports: [DialogComponent, RouteFieldComponent, RouteListComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLES.TITLE_3' | translate" (closed)="close()">
      <p class="quiet">{{ texts + 'TEXTS.TEXT_9' | translate }}</p>
      <app-route-field
        fieldId="favourite-route"
        [label]="texts + 'TEXTS.TEXT_15' | translate"
        [text]="typed()"
        (textChange)="type($event)"
      />
      @if (sources().length) {
        <app-booking-list-route
          typeRoute="sources"
          [data]="sources()"
          [textSearch]="typed()"
          (selectRoute)="choose($event)"
        />
      }
      @if (destinations().length) {
        <app-booking-list-route
          typeRoute="destinations"
          [data]="destinations()"
          [textSearch]="typed()"
          (selectRoute)="choose($event)"
        />
      }
      <p role="status" [class]="isNothingFound() ? 'quiet' : 'unseen'">
        @if (isNothingFound()) {
          {{ 'TAKE_YOU.NOTHING' | translate }}
        }
      </p>
      <div actions class="button-pair">
        <button type="button" class="button second" (click)="close()">
          {{ texts + 'BUTTONS.CANCEL' | translate }}
        </button>
        <button type="button" class="button" [disabled]="!chosen()" (click)="save()">
          {{ texts + 'BUTTONS.SAVE' | translate }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styleUrl: '../saved-form.scss',
  styles: `
    app-route-field {
      scroll-margin-block-start: 16px;
    }
  `,
})
export class FavouriteRouteModalComponent extends ModalBase<void> implements OnInit {
  private readonly savedData = inject(SavedDataService);
  private readonly loading = inject(LoadingService);

  readonly catalogue = input.required<readonly RouteEntry[]>();

  protected readonly texts = 'PERSONAL_DATA.';
  private readonly field = viewChild.required(RouteFieldComponent);
  private readonly fieldElement = viewChild.required(RouteFieldComponent, { read: ElementRef });
  /**
   * Routes for which isWholeMallorca holds can be neither found nor preselected, since ngOnInit
   * looks in this same list.
   */
  private readonly routes = computed(() =>
    listRoutes(this.catalogue()).filter(({ route }) => !isWholeMallorca(route)),
  );

  protected readonly typed = signal('');
  /** One letter says too little: what was found before it stays. */
  private readonly wanted = signal('');
  /** None any more as soon as something else is typed. */
  protected readonly chosen = signal<RouteEntry | undefined>(undefined);
  protected readonly sources = computed(() => findRoutes(this.routes(), this.wanted(), 'origen'));
  protected readonly destinations = computed(() =>
    findRoutes(this.routes(), this.wanted(), 'destino'),
  );
  /**
   * An empty search is no failed one, so the message stays away until something is searched for
   * without a match in either list.
   */
  protected readonly isNothingFound = computed(
    () => this.wanted() !== '' && !this.sources().length && !this.destinations().length,
  );

  constructor() {
    super();
    // The field exists only after the first render, and a required viewChild throws when read
    // earlier. The callback runs once, so later renders don't take the focus back.
    afterNextRender(() => this.field().focus());
    // A phone's keyboard leaves little room below the field.
    afterRenderEffect(() => {
      // While both lists are empty the field stays where it is. The lists read here are tracked,
      // so the effect runs again after they change.
      if (!this.sources().length && !this.destinations().length) return;
      this.fieldElement().nativeElement.scrollIntoView({ block: 'start' });
    });
  }

  /**
   * Waits for initialisation because a required input throws when read in the constructor, and
   * routes depends on catalogue.
   */
  ngOnInit(): void {
    const saved = this.savedData.favouriteRoute();
    const routes = this.routes().map(({ route }) => route);
    const route = routeBetween(routes, saved?.port_from, saved?.port_to);
    // If the saved pair isn't among the routes, the dialog starts with an empty field and a
    // disabled save button.
    if (route) this.choose(route);
  }

  protected type(text: string): void {
    this.typed.set(text);
    // The text no longer names the route picked before, so that route mustn't be saved with it.
    this.chosen.set(undefined);
    // Typing "P", "Pa" and then deleting back to "P" makes wanted '', "Pa" and "Pa". Clearing the
    // field has length 0 and sets it to ''.
    if (text.length !== 1) this.wanted.set(text);
  }

  /**
   * Serves both lists and the preselection. It sets typed directly because type() would clear
   * chosen again and search for the whole "origin - destination" text.
   */
  protected choose(route: RouteEntry): void {
    this.chosen.set(route);
    this.typed.set(`${route.origen} - ${route.destino}`);
    // With an empty wanted, isNothingFound is false, so its message can't stand below a chosen
    // route.
    this.wanted.set('');
  }

  protected save(): void {
    const route = this.chosen();
    if (!route) return;
    const saving = this.savedData.saveFavouriteRoute({
      port_from: route.puertoOrigen,
      port_to: route.puertoDestino,
    });
    // The dialog closes when the save emits a value. An error alone leaves it open with the choice
    // still in place.
    this.loading.during(saving).subscribe(() => this.close());
  }
}
