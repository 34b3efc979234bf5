/*
 * Prepares what the template shows for one leg of a booking. The two inputs, leg and booking, lead
 * to the booked sailing, and from its route and times come the departure, the arrival, the advance
 * time and the passport notice. The port of arrival also leads to a page path, and from there to
 * the editors' content, which is loaded separately and may come later or not at all. Maps of the
 * ports are fetched once per plan, with a fallback for when there is none.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { EMPTY, switchMap } from 'rxjs';
import { bookedLeg } from '../../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { VehicleHelpLinks } from '../../../booking/codes/booking-codes';
import { PortPageName } from '../../../booking/codes/port-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { PortNamePipe } from '../../../booking/ports/port-name.pipe';
import { PuertosService } from '../../../booking/ports/puertos.service';
import { getPortDescription } from '../../../booking/rules/port-names';
import { calculateAdvanceTime } from '../../../booking/rules/port-times';
import { isCancelled } from '../../../booking/rules/rescheduling';
import { needsPassport } from '../../../booking/rules/routes';
import { isOpenTicket } from '../../../booking/rules/trip-times';
import { CancelledCrossingComponent } from '../../../booking-view/crossing-times/cancelled-crossing.component';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { LiferayService } from '../../../core/content/liferay.service';
import { BrowserService } from '../../../core/device/browser.service';
import { currentLanguage } from '../../../core/language/current-language';
import { CompanyLinkService } from '../../../core/links/company-link.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { optional } from '../../../core/utilities/streams';
import { StringUtils } from '../../../core/utilities/string-utils';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

const texts = 'GUIDE_TAB.TRAVEL.';

/** One leg from the quay to the other port: what to bring, what there is on board, where to go. */
@Component({
  selector: 'app-travel-plan',
  imports: [CancelledCrossingComponent, IconComponent, LowerCasePipe, PortNamePipe, TranslatePipe],
  templateUrl: './travel-plan.component.html',
  styleUrl: './travel-plan.component.scss',
})
export class TravelPlanComponent {
  private readonly contents = inject(LiferayService);
  private readonly ports = inject(PuertosService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  protected readonly links = inject(CompanyLinkService);
  private readonly translate = inject(TranslateService);

  readonly type = input.required<TripLeg>();
  readonly booking = input.required<ConsultReservation>();

  protected readonly texts = texts;
  protected readonly services = [
    { icon: 'corvenna-ship-service-qr', text: texts + 'FINISH.TEXT_2' },
    { icon: 'corvenna-ship-service-whatsapp', text: texts + 'FINISH.TEXT_3' },
    { icon: 'corvenna-ship-service-movie-tv', text: texts + 'FINISH.TEXT_4' },
    { icon: 'corvenna-ship-service-digital-posters', text: texts + 'FINISH.TEXT_5' },
    { icon: 'corvenna-ship-service-video-pet', text: texts + 'FINISH.TEXT_6' },
  ] as const;

  /**
   * Inside the arrow function the bare name is the imported rule, while the field is reached
   * through `this` only. The same holds for isOpenTicket and needsPassport below.
   */
  protected readonly isCancelled = computed(() => isCancelled(this.booking(), this.type()));
  private readonly sailing = computed(() => bookedLeg(this.booking(), this.type()).pasaje);
  protected readonly route = computed(() => this.sailing().ruta);
  /**
   * An open ticket has a day but no hour to promise, so the day stands alone. Other tickets get
   * both, joined by a comma.
   */
  protected readonly departure = computed(() => {
    const { fechaSalida, horaSalida } = this.sailing().salida;
    return this.isOpenTicket() ? this.dayOf(fechaSalida) : this.moment(fechaSalida, horaSalida);
  });
  /**
   * For an open ticket this is the day of departure again, not the one stored for the arrival.
   */
  protected readonly arrival = computed(() => {
    const { salida, llegada } = this.sailing();
    // As far as the timetable knows it arrives at midnight, and so on the next day.
    return this.isOpenTicket()
      ? this.dayOf(salida.fechaSalida)
      : this.moment(llegada.fechaLlegada, llegada.horaLlegada);
  });
  private readonly isOpenTicket = computed(() => {
    const { origen, destino } = this.route();
    // The rule gets the hour as hourOf formats it, not as the booking stores it, and an empty text
    // when it can't be formatted.
    return isOpenTicket(origen, destino, hourOf(this.sailing().salida.horaSalida));
  });
  protected readonly advanceTime = computed(() => {
    const { origen, destino } = this.route();
    const { numVehiculos } = bookedLeg(this.booking(), this.type()).vehiculos.vehiculo;
    // Only whether there is a vehicle counts: one or three give the same advance time.
    return calculateAdvanceTime(origen, destino, numVehiculos > 0, (key) =>
      this.translate.instant(key),
    );
  });
  protected readonly needsPassport = computed(() =>
    needsPassport(this.route().origen, this.route().destino),
  );

  /** What the editors tell of the port of arrival, found by its name in any language if need be. */
  private readonly portPath = computed(() => {
    // Trimmed because the code serves as a key below, and a padded one would miss its entry in
    // PortPageName.
    const port = this.route().destino.trim();
    const name = getPortDescription(port, (key) => this.translate.instant(key));
    // The fixed page name wins; only a port without one is looked up by its translated name in
    // plain form. A port found neither way gives undefined, and then no page is asked for.
    return this.configuration.get('liferay').ports[PortPageName[port] ?? StringUtils.toPlain(name)];
  });
  /**
   * Undefined until the first answer. switchMap drops a request that is still running when the
   * path changes, so a slow answer for an earlier port can't replace the current one.
   */
  private readonly sheet = toSignal(
    toObservable(this.portPath).pipe(
      switchMap((path) =>
        path
          ? this.contents.getGenericDetailsScreenContent(path).pipe(optional('the page of a port'))
          : EMPTY,
      ),
    ),
  );
  /**
   * Only the first item of the page is used; an empty list gives undefined, just as a page that
   * hasn't come does.
   */
  protected readonly port = computed(() => this.sheet()?.items[0]);
  protected readonly domain = this.contents.liferayDomain;

  private readonly maps = toSignal(
    this.contents.getMapsPortsUrls().pipe(optional('the maps of the ports')),
  );

  /** The editors' map, or else just the place. */
  protected openMap(port: string): void {
    // The maps may not have arrived yet, or may lack this port. Both give undefined here, so a tap
    // on the button is still answered by the plain place.
    const map = this.links.addressOf(this.maps()?.[port]);
    if (map) this.links.open(map);
    else this.ports.openMap(port);
  }

  protected moreInstructions(): void {
    // The wider type lets any language be looked up and admits that it may be missing. A language
    // without its own path gets the Spanish one.
    const paths: Readonly<Record<string, string | undefined>> = VehicleHelpLinks;
    const path = paths[currentLanguage(this.translate)] ?? VehicleHelpLinks.es;
    this.browser.open(this.configuration.get('helpCenterUrl') + path);
  }

  /** "Tuesday, 05 January 2027, 08:00" */
  private moment(day: string, time: string): string {
    return `${this.dayOf(day)}, ${hourOf(time)}`;
  }

  private dayOf(day: string): string {
    return DateUtils.toFormat(day, 'dddd, DD MMMM YYYY', currentLanguage(this.translate)) ?? '';
  }
}

/**
 * Declared below the class that uses it, which works because it is called only once the computed
 * values are read, long after the module has loaded.
 */
const hourOf = (time: string) => DateUtils.formatHourFromString(time) ?? '';
