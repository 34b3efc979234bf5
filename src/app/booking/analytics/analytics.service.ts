/*
 * Sends page views, steps of the booking and uses of the card to the analytics kit, and the uses
 * of the card to a marketing service as well. `setScreenName`, `logEvent` and `logCardUse` hand
 * their work to `measure`, which asks for consent at each call and catches what is thrown. The
 * marketing request fails later than that, outside the reach of `measure`, so `informMarketing`
 * handles its own errors.
 */
import { inject, Service } from '@angular/core';
import type { NavigationEnd } from '@angular/router';
import { EMPTY, type Observable, tap } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { DeviceService } from '../../core/device/device.service';
import { CommunicationService } from '../../core/http/communication.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { AnalyticsKit } from '../../core/outside/analytics-kit';
import { ConsentService } from '../../core/outside/consent.service';
import { FunnelDataService } from './funnel-data.service';
import type { FunnelEvent } from './funnel-event';

/** Tells how the app is used, to those whom the traveller allows to know. A failure is never heard of. */
@Service()
export class AnalyticsService {
  private readonly kit = inject(AnalyticsKit);
  private readonly consent = inject(ConsentService);
  private readonly funnel = inject(FunnelDataService);
  private readonly device = inject(DeviceService);
  private readonly members = inject(UserDataPersService);
  private readonly communication = inject(CommunicationService);
  private readonly configuration = inject(AppConfigurationService);

  // How the card service is used, each with the action that the company's reports know.
  readonly logFirstStartQuayline = () => this.logCardUse('click_setup');
  /**
   * As arrow functions these fields keep their `this` when they are passed on as callbacks.
   */
  readonly logInitSetupQuayline = () => this.logCardUse('setup_init');
  readonly logSetupInfoQuayline = () => this.logCardUse('click_setup_info');
  readonly logScanDataQuayline = () => this.logCardUse('setup_DNI_scan');
  readonly logScanDataCompletedQuayline = () => this.logCardUse('setup_DNI_scan_completed');
  readonly logPersonalDataConfirmedQuayline = () => this.logCardUse('setup_data_confirm');
  readonly logAddPaymentQuayline = () => this.logCardUse('click_setup_add_payment');
  readonly logChoosePaymentMethodQuayline = () => this.logCardUse('setup_choose_payment_method');
  readonly logAvailablePaymentMethodsQuayline = () => this.logCardUse('setup_payment_methods');
  readonly logSetupCompletedQuayline = () => this.logCardUse('setup_completed');
  readonly logSetupNewCardQuayline = () => this.logCardUse('click_setup_init');
  readonly logSetupEndQuayline = () => this.logCardUse('click_setup_end');
  readonly logHowWorksQuayline = () => this.logCardUse('click_setup_how_works');
  readonly logClickManageQuayline = () => this.logCardUse('click_manage_pass');
  readonly logClickViewCardsQuayline = () => this.logCardUse('click_view_pass');
  readonly logViewCardsQuayline = () => this.logCardUse('view_pass');
  readonly logManageQuayline = () => this.logCardUse('manage_pass');
  readonly logCreateCardQuayline = () => this.logCardUse('create_pass');
  readonly logCreateOtherCardQuayline = () => this.logCardUse('create_passenger_data');
  readonly logCreateMinorCardQuayline = () => this.logCardUse('create_DNI_scan');
  readonly logCreatePassOtherQuayline = () => this.logCardUse('create_pass_other');
  readonly logEditCardQuayline = () => this.logCardUse('edit_pass');

  /** Runs as long as the app. In a browser each page is a view; the phones count theirs by themselves. */
  initialize(pages$: Observable<NavigationEnd>): Observable<unknown> {
    // `EMPTY` completes at once, and `pages$` is not even subscribed to.
    if (this.device.isMobilePlatform) return EMPTY;
    // Nothing is counted until the caller subscribes. The address after redirects is the page that
    // was really reached.
    return pages$.pipe(tap(({ urlAfterRedirects }) => this.setScreenName(urlAfterRedirects)));
  }

  /**
   * '/reservation-data?localizador=ABC123' is told as '/reservation-data'. An address without a
   * question mark is the first piece of the split and stays whole.
   */
  setScreenName(url: string): void {
    // What follows the path may tell who the traveller is.
    const screen_name = url.split('?')[0];
    this.measure(() => this.kit.logEvent('screen_view', { screen_name }));
  }

  logEvent(event: FunnelEvent, locator?: string): Observable<never> {
    // The data is gathered inside the callback: without consent it isn't put together at all, and
    // an exception while gathering is caught as well.
    this.measure(() => this.kit.logEvent(event, this.funnel.getDataByEventType(event, locator)));
    // The event has been handled by now, whether or not the caller subscribes. The result
    // completes without a value, so a caller mustn't wait for one.
    return EMPTY;
  }

  /**
   * Both reports take their time from one `now`, as milliseconds for the kit and as ISO text for
   * marketing, so they can be matched.
   */
  private logCardUse(action: string): void {
    this.measure(() => {
      const now = new Date();
      const { customerId, userData } = this.members.userData;
      const use = {
        action,
        idsocio: customerId,
        idapp: this.device.uuid,
        market: this.device.getPlatformByDefault(),
      };
      // Both calls share one `measure`, so if the kit throws here, marketing isn't told either.
      this.kit.logEvent('quayline', { ...use, datetime: String(now.getTime()) });
      // The email goes to marketing alone; it is added here and not to `use`, which the kit gets
      // too.
      this.informMarketing({ ...use, datetime: now.toISOString(), email: userData.email });
    });
  }

  private informMarketing(use: object): void {
    const marketing = this.configuration.get('marketingAutomation');
    // Without a configured address there is no marketing service to tell, and that is no failure.
    if (!marketing?.address) return;
    const path = `/integration-type/system/scrippet-notification/${marketing.integrationId}`;
    this.communication
      .post(`${marketing.address}${path}?eventAlias=quay-line`, use, 'text')
      .subscribe({
        // Prints the status and nothing of `use`, which holds the traveller's email.
        error: ({ status }) => console.warn('Analytics Service - informMarketing', status),
      });
  }

  /**
   * For work that throws at once. What fails after `send` has returned, such as a request, doesn't
   * pass through this catch.
   */
  private measure(send: () => void): void {
    try {
      // Not having been asked gives undefined and counts as a refusal. As the answer is read each
      // time, a withdrawn consent holds from the next event on.
      if (this.consent.getUserConsentStatus()) send();
    } catch (error) {
      console.warn('Analytics Service - measure', error);
    }
  }
}
