import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { concatMap, filter, forkJoin, map, type Observable, of, take } from 'rxjs';
import type { CheckinStatus, CheckinWebData } from '../../../booking/check-in/check-in';
import { isToCheckIn, legCheckin } from '../../../booking/check-in/leg-check-in';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { BrowserService } from '../../../core/device/browser.service';
import type { OpenedBrowser } from '../../../core/device/in-app-browser';
import { api, CommunicationService } from '../../../core/http/communication.service';
import { whole } from '../../../core/http/whole-answer';
import { currentLanguage } from '../../../core/language/current-language';

/** Its places are assigned; for any other text travellers choose them on the company's web page. */
const ASSIGNED = 'CHECK-IN-WEB-V2';

type Places = readonly CheckinWebData[];

/** Gets everybody a place on the legs that can be checked in now. */
@Service()
export class CheckinSummaryService {
  private readonly communication = inject(CommunicationService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);

  /** One record for each leg that takes part; nothing when the traveller closes the web page. */
  choosePlaces(status: CheckinStatus): Observable<Places> {
    const legs = (['ida', 'vuelta'] as const).filter((leg) => isToCheckIn(legCheckin(status, leg)));
    const isChosen = (leg: TripLeg) => {
      const text = leg === 'ida' ? status.checkinStatusIda : status.checkinStatusVta;
      return text !== null && text !== ASSIGNED;
    };
    return forkJoin({
      chosen: legs.some(isChosen) ? this.openSelectionBrowser(status.localizador) : of([]),
      assigned: legs.every(isChosen) ? of([]) : this.getCheckinDataNoWeb(status.localizador),
    }).pipe(
      map(({ chosen, assigned }) =>
        // Either list may hold both legs, the way out first.
        legs
          .map((leg) => (isChosen(leg) ? chosen : assigned).at(leg === 'ida' ? 0 : -1))
          .filter((places) => places !== undefined),
      ),
    );
  }

  getURLSeatsWeb(localizador: string): string {
    const query = new URLSearchParams({ localizador, js_fast_load: '0' });
    return `${this.seatPages}checkin-app?${query}`;
  }

  getURLSeatsWebToClose(): string {
    return `${this.seatPages}checkin-completed`;
  }

  getCheckinDataNoWeb(localizador: string): Observable<Places> {
    // Not as a list, from which an empty entry would be gone: the first is that of the way out.
    return this.communication
      .get<Places>(api`checkin/respuesta-sin-seleccion`, { localizador })
      .pipe(whole('checkin/respuesta-sin-seleccion', ['*.passengers.*.selectedSeat']));
  }

  private get seatPages(): string {
    const language = currentLanguage(this.translate);
    return `${this.configuration.get('checkinDomain')}/${language}/web/corvenna-booking/`;
  }

  private openSelectionBrowser(localizador: string): Observable<Places> {
    const end = new URL(this.getURLSeatsWebToClose(), document.baseURI).href;
    return this.browser.onLoadstop(this.getURLSeatsWeb(localizador)).pipe(
      // Not anywhere in the address: another page could carry it along.
      filter(({ event }) => event.url.startsWith(end)),
      concatMap(({ card }) => this.placesIn(card)),
      take(1),
    );
  }

  private async placesIn(card: OpenedBrowser): Promise<Places> {
    const script = "sessionStorage.getItem('DATA_OUT')";
    const places: unknown = JSON.parse(await this.browser.executeScript<string>(card, script));
    if (!Array.isArray(places)) throw new Error('The seat map has left no places');
    return places as Places;
  }
}
