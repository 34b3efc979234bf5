/*
 * Lets a guest pick a favourite route, saves it for the club and then moves the wizard on. The
 * route catalogue and the saved favourite load independently, and an effect fills the form once
 * both are there and match. Pressing the button looks up the chosen pair of places in the same
 * catalogue, since the form holds places while the club stores ports. A failed save doesn't keep
 * the guest here.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty } from 'rxjs';
import type { RouteEntry } from '../../../booking/planning/route-entry';
import { isWholeMallorca, listRoutes, routeBetween } from '../../../booking/planning/route-search';
import { RutasService } from '../../../booking/planning/rutas.service';
import { RouteEndsComponent } from '../../../booking-view/routes/route-ends.component';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { FormUtils } from '../../../core/utilities/form-utils';
import { optional, requiredList } from '../../../core/utilities/streams';
import { CardWizard } from '../wizard/card-wizard';

/** Asks guests who have typed their data which route they like best, before their card is accepted. */
@Component({
  selector: 'corvenna-personalize',
  imports: [IonContent, ReactiveFormsModule, RouteEndsComponent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION' | translate }}</p>
        <form id="personalize" class="card group" [formGroup]="form" (ngSubmit)="goOn()">
          <h3>{{ texts + 'FAVORITE_ROUTE' | translate }}</h3>
          <app-route-ends
            [routes]="routes()"
            [origin]="form.controls.arrivePlace"
            [destination]="form.controls.destinationPlace"
          />
        </form>
      </div>
    </ion-content>
    <footer class="foot">
      <button class="button" form="personalize" [disabled]="isInvalid()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class PersonalizePage {
  private readonly wizard = inject(CardWizard);
  private readonly savedData = inject(SavedDataService);
  private readonly loading = inject(LoadingService);

  protected readonly texts = 'PERSONALIZE.';
  /**
   * Both controls hold the origen and destino of a route, not its port codes. goOn() and fill()
   * rely on that.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    arrivePlace: ['', Validators.required],
    destinationPlace: ['', Validators.required],
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  private readonly catalogue = requiredList(inject(RutasService).obtenerDatos());
  /**
   * The picker, the prefilled favourite and the search in goOn() all use this list. A favourite
   * that is filtered out here is therefore not filled in either.
   */
  protected readonly routes = computed(() =>
    listRoutes(this.catalogue())
      .map(({ route }) => route)
      .filter((route) => !isWholeMallorca(route)),
  );

  constructor() {
    const { arrivePlace, destinationPlace } = this.form.controls;
    destinationPlace.disable();
    // The destination can be chosen only once there is an origin. This also runs for values set by
    // fill(), so a prefilled form ends with both controls enabled.
    arrivePlace.valueChanges.pipe(takeUntilDestroyed()).subscribe((origin) => {
      if (origin) destinationPlace.enable();
      else destinationPlace.disable();
    });
    this.savedData.load().pipe(optional('the favourite route'), takeUntilDestroyed()).subscribe();
    // Runs again whenever the routes or the favourite change, so it doesn't matter which of them
    // arrives first.
    effect(() => {
      const { port_from, port_to } = this.savedData.favouriteRoute() ?? {};
      const route = routeBetween(this.routes(), port_from, port_to);
      // A form the guest has already changed is left alone. Values set from code don't make it
      // dirty, so a later favourite can still replace an earlier one. untracked() keeps signals
      // read by listeners of the form from becoming dependencies of the effect.
      if (route && this.form.pristine) untracked(() => this.fill(route));
    });
  }

  protected goOn(): void {
    // getRawValue() also includes disabled controls, which the form's value would leave out.
    const { arrivePlace, destinationPlace } = this.form.getRawValue();
    const route = this.routes().find(
      ({ origen, destino }) => origen === arrivePlace && destino === destinationPlace,
    );
    // Places that form no known route save nothing, and the guest stays on the page.
    if (!route) return;
    // The wizard goes on when a value arrives. defaultIfEmpty(null) supplies one if the saving
    // completes without any, as otherwise the guest would be stuck here.
    const saving = this.savedData.saveFavouriteRoute({
      port_from: route.puertoOrigen,
      port_to: route.puertoDestino,
    });
    // The card comes also when the club doesn't take the route.
    this.loading
      .during(saving.pipe(optional('the favourite route'), defaultIfEmpty(null)))
      .subscribe(() => this.wizard.goOn());
  }

  private fill({ origen, destino }: RouteEntry): void {
    this.form.controls.arrivePlace.setValue(origen);
    this.form.controls.destinationPlace.setValue(destino);
  }
}
