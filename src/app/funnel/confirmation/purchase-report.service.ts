import { inject, Service } from '@angular/core';
import { merge } from 'rxjs';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { EngagementService } from '../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../booking/analytics/funnel-event';
import { bookingTags } from '../../booking/analytics/search-tags';
import { WhatsAppService } from '../../booking/bookings/whats-app.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { optional } from '../../core/utilities/streams';

/** Tells everybody who is to know of a purchase. */
@Service()
export class PurchaseReportService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly push = inject(PushNotificationService);
  private readonly analytics = inject(AnalyticsService);
  private readonly engagement = inject(EngagementService);
  private readonly whatsAppService = inject(WhatsAppService);

  private readonly reported = new Set<string>();

  /** Once, however often travellers come back to look at what they have bought. */
  report(locator: string): void {
    if (this.reported.has(locator)) return;
    this.reported.add(locator);
    const reservation = this.reservations.reservationTripActual;
    const { searchActual } = this.searches;
    this.push.setBookingData(
      bookingTags(FunnelEvent.purchase, searchActual, reservation, this.members.isLogged),
    );
    merge(
      this.analytics.logEvent(FunnelEvent.purchase, locator),
      this.engagement.logCustomEvent(FunnelEvent.purchase),
    ).subscribe();

    const [holder] = reservation.ida.checkout.passengers;
    if (holder?.notifications) {
      const phone = holder.prefixPhone + holder.phone;
      this.whatsAppService
        .getWhatsAppNotiRest(phone, locator)
        // An error over the confirmation would look like one of the purchase.
        .pipe(optional('notices by WhatsApp'))
        .subscribe();
    }
  }
}
