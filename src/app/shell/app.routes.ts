/*
 * Maps each address to the module that draws its page, most of them fetched on the first visit.
 * Nearly all stand below one entry with an empty path, whose two resolvers must answer before a
 * page under it opens for the first time; moving on between those pages doesn't run them again.
 * Guards are named on each entry by itself and are asked before any resolver. The empty address
 * goes to the home tab, and needs the full match because an empty path is the beginning of every
 * address.
 */
import { type Routes } from '@angular/router';
import { NextTripPageModule } from '../trips/next-trip/next-trip-page.module';
import { ChangesAllowedGuard } from './guards/changes-allowed.guard';
import { clubOffers } from './guards/club-offers.resolver';
import { ConfirmedBookingGuard } from './guards/confirmed-booking.guard';
import { ConfirmedMemberGuard } from './guards/confirmed-member.guard';
import { MemberGuard } from './guards/member.guard';
import { network } from './guards/network.resolver';
import { NextTripStartedGuard } from './guards/next-trip-started.guard';
import { OpenBookingGuard } from './guards/open-booking.guard';
import { QuaylineGuard } from './guards/quayline.guard';
import { updateVersion } from './guards/update-version.resolver';
import { TabsPageModule } from './tabs/tabs.module';

/**
 * Every address of the app. The card service and the check-in stand beside the other pages, since
 * they open without waiting for the network or the version check. The tabs and the home page come
 * with the app's main file: nearly every start shows them, and many small files take longer.
 */
export const routes: Routes = [
  {
    path: '',
    resolve: { network, updateVersion },
    children: [
      { path: '', redirectTo: '/tabs/next-trip', pathMatch: 'full' },
      {
        path: 'login',
        // The bundler makes a file of its own out of each `import()`, for which the path has to
        // stay a literal. The file exports its module by name, so `then` picks it out for the
        // router.
        loadChildren: () =>
          import('../account/login/login-page.module').then((m) => m.LoginPageModule),
      },
      {
        path: 'tabs',
        // Imported at the top, hence no `import()`. Of `/tabs/next-trip` this entry uses up `tabs`
        // only; the rest is matched by the routes of the module.
        loadChildren: () => TabsPageModule,
      },
      {
        path: 'bookings',
        loadChildren: () =>
          import('../trips/bookings/bookings-page.module').then((m) => m.BookingsPageModule),
      },
      {
        path: 'shop',
        loadChildren: () => import('../club/shop/shop-page.module').then((m) => m.ShopPageModule),
      },
      {
        path: 'coupons',
        // The router calls this on the first visit and keeps what it gets. If the file can't be
        // loaded, the promise rejects and the navigation fails.
        loadChildren: () =>
          import('../club/coupons/coupons-page.module').then((m) => m.CouponsPageModule),
      },
      {
        path: 'my-account',
        loadChildren: () =>
          import('../club/account/my-account-page.module').then((m) => m.MyAccountPageModule),
      },
      {
        path: 'travel-with-vehicles',
        // The compiler checks the class against the file that is named here, so a renamed module
        // shows up in the build. The path of the entry is plain text and has no such check.
        loadChildren: () =>
          import('../funnel/search/vehicles/travel-with-vehicles-page.module').then(
            (m) => m.TravelWithVehiclesPageModule,
          ),
      },
      {
        path: 'when-go',
        loadChildren: () =>
          import('../funnel/search/dates/when-go-page.module').then((m) => m.WhenGoPageModule),
      },
      {
        path: 'howmany-go',
        loadChildren: () =>
          import('../funnel/search/passengers/howmany-go-page.module').then(
            (m) => m.HowmanyGoPageModule,
          ),
      },
      {
        path: 'trip-resume',
        // `VehicleSpaceService.reserve` comes here by the address, after filling in the ports, the
        // date and the vehicle. Whoever renames the path has to change it there as well.
        loadChildren: () =>
          import('../funnel/search/hub/trip-resume.module').then((m) => m.TripResumeModule),
      },
      {
        path: 'next-trip',
        // Also from the main file. `/next-trip` ends here, whereas `/tabs/next-trip` is matched by
        // the entry for the tabs.
        loadChildren: () => NextTripPageModule,
      },
      {
        path: 'travel-with-pets',
        loadChildren: () =>
          import('../funnel/search/pets/travel-with-pets.module').then(
            (m) => m.TravelWithPetsModule,
          ),
      },
      {
        path: 'where-we-take-you',
        loadChildren: () =>
          import('../funnel/search/route/where-we-take-you-page.module').then(
            (m) => m.WhereWeTakeYouPageModule,
          ),
      },
      {
        path: 'confirmation',
        canActivate: [ConfirmedBookingGuard],
        // The router loads the module while it matches the address, before it asks `canActivate`.
        // The guard keeps the page from opening, not its file from being fetched; `canMatch` would
        // be needed for that.
        loadChildren: () =>
          import('../funnel/confirmation/confirmation-page.module').then(
            (m) => m.ConfirmationPageModule,
          ),
      },
      {
        path: 'accommodations',
        canActivate: [NextTripStartedGuard],
        // From here to `finalize-reservation` the steps ask `NextTripStartedGuard`, which the
        // search pages above don't. The guard is asked as well when the address is opened
        // directly, without the step before.
        loadChildren: () =>
          import('../funnel/accommodation/accommodations-page.module').then(
            (m) => m.AccommodationsPageModule,
          ),
      },
      {
        path: 'packs-selection',
        canActivate: [NextTripStartedGuard],
        loadChildren: () =>
          import('../funnel/packs/packs-selection.module').then((m) => m.PacksSelectionModule),
      },
      {
        path: 'improve-experience',
        canActivate: [NextTripStartedGuard],
        loadChildren: () =>
          import('../funnel/extras/improve-experience.module').then(
            (m) => m.ImproveExperienceModule,
          ),
      },
      {
        path: 'finalize-reservation',
        canActivate: [NextTripStartedGuard],
        // The last of the four steps with this guard. They share no parent that could carry it, so
        // another step among them needs a `canActivate` of its own.
        loadChildren: () =>
          import('../funnel/checkout/reservations-page.module').then(
            (m) => m.ReservationsPageModule,
          ),
      },
      {
        path: 'boarding-card',
        loadChildren: () =>
          import('../trips/boarding/boarding-card-page.module').then(
            (m) => m.BoardingCardPageModule,
          ),
      },
      {
        path: 'share-boarding-card',
        loadChildren: () =>
          import('../trips/boarding/share-boarding-card.module').then(
            (m) => m.ShareBoardingCardModule,
          ),
      },
      {
        path: 'new-reservation',
        loadChildren: () =>
          import('../trips/attach/new-reservation.module').then((m) => m.NewReservationModule),
      },
      {
        path: 'personal-data',
        canActivate: [ConfirmedMemberGuard],
        // `ConfirmedMemberGuard` stands here and at `change-user-data`, the two pages from the
        // profile directory. The other pages for members ask `MemberGuard`.
        loadChildren: () =>
          import('../account/profile/personal-data-page.module').then(
            (m) => m.PersonalDataPageModule,
          ),
      },
      {
        path: 'challenges',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../club/challenges/challenges-page.module').then((m) => m.ChallengesPageModule),
      },
      {
        path: 'travel-partners',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../account/saved/travel-partners-page.module').then(
            (m) => m.TravelPartnersPageModule,
          ),
      },
      {
        path: 'club-offers',
        canActivate: [MemberGuard],
        resolve: { clubOffers },
        // The page finds the result in the route's data under `clubOffers`. The guard is asked
        // first, so nothing is fetched for somebody it turns away. On a first entry the resolvers
        // of the parent come before this one.
        loadChildren: () =>
          import('../club/offers/club-offers.module').then((m) => m.ClubOffersModule),
      },
      {
        path: 'my-vehicles',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../account/saved/my-vehicles-page.module').then((m) => m.MyVehiclesPageModule),
      },
      {
        path: 'transfer-points',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../club/transfer/transfer-points-page.module').then(
            (m) => m.TransferPointsPageModule,
          ),
      },
      {
        path: 'points-movement',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../club/movements/points-movement-page.module').then(
            (m) => m.PointsMovementPageModule,
          ),
      },
      {
        path: 'change-reservation',
        canActivate: [ChangesAllowedGuard],
        // The guard of nearly all pages that change a booking. It isn't inherited from this entry,
        // since the others are its siblings and not its children: a new page of that kind has to
        // name it again.
        loadChildren: () =>
          import('../changes/hub/change-reservation.module').then((m) => m.ChangeReservationModule),
      },
      {
        path: 'reservation-data',
        // `details-tab` and `guide-tab` further down redirect to this path, so renaming it means
        // changing both.
        loadChildren: () =>
          import('../trips/booking/reservation-data.module').then((m) => m.ReservationDataModule),
      },
      {
        path: 'data-contact',
        canActivate: [OpenBookingGuard],
        // The only entry that asks `OpenBookingGuard`. The pages next to it ask
        // `ChangesAllowedGuard`, so the two can't be exchanged without changing who gets in.
        loadChildren: () =>
          import('../changes/people/contact/change-data-contact.module').then(
            (m) => m.ChangeDataContactModule,
          ),
      },
      {
        path: 'edit-extra-services',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/extras/edit-extra-services.module').then(
            (m) => m.EditExtraServicesPageModule,
          ),
      },
      {
        path: 'edit-extra-food',
        loadChildren: () =>
          import('../changes/extras/unlinked/edit-extra-food.module').then(
            (m) => m.EditExtraFoodPageModule,
          ),
      },
      {
        path: 'edit-food-bonus',
        loadChildren: () =>
          import('../changes/extras/unlinked/edit-food-bonus.module').then(
            (m) => m.EditFoodBonusPageModule,
          ),
      },
      {
        path: 'add-food-bonus',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/extras/menus/add-food-bonus.module').then(
            (m) => m.AddFoodBonusPageModule,
          ),
      },
      {
        path: 'add-baggage',
        loadChildren: () =>
          import('../changes/extras/unlinked/add-baggage.module').then(
            (m) => m.AddBaggagePageModule,
          ),
      },
      {
        path: 'edit-parking',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/extras/parking/edit-parking.module').then(
            (m) => m.EditParkingPageModule,
          ),
      },
      {
        path: 'add-bus-ticket',
        loadChildren: () =>
          import('../changes/extras/unlinked/add-bus-ticket.module').then(
            (m) => m.AddBusTicketPageModule,
          ),
      },
      {
        path: 'add-parking',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/extras/parking/add-parking.module').then((m) => m.AddParkingModule),
      },
      {
        path: 'corvenna-levels',
        loadChildren: () =>
          import('../club/levels/corvenna-levels-page.module').then(
            (m) => m.CorvennaLevelsPageModule,
          ),
      },
      {
        path: 'manage-vehicle',
        canActivate: [ChangesAllowedGuard],
        // Not to be mixed up with `my-vehicles`, which comes from the account's saved data and
        // asks `MemberGuard`. This one and the `update-car` pages belong to the changes of a
        // booking.
        loadChildren: () =>
          import('../changes/vehicles/manage-vehicle-page.module').then(
            (m) => m.ManageVehiclePageModule,
          ),
      },
      {
        path: 'update-car-registration',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/vehicles/update-car-registration-page.module').then(
            (m) => m.UpdateCarRegistrationPageModule,
          ),
      },
      {
        path: 'update-car-change',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/vehicles/update-car-change-page.module').then(
            (m) => m.UpdateCarChangePageModule,
          ),
      },
      {
        path: 'update-car-add',
        canActivate: [ChangesAllowedGuard],
        // Paths are compared by whole segments. `update-car-add` therefore doesn't catch
        // `update-car-add-trailer`, though it comes first and is the beginning of it.
        loadChildren: () =>
          import('../changes/vehicles/update-car-add-page.module').then(
            (m) => m.UpdateCarAddPageModule,
          ),
      },
      {
        path: 'update-car-add-trailer',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/vehicles/update-car-add-trailer-page.module').then(
            (m) => m.UpdateCarAddTrailerPageModule,
          ),
      },
      {
        path: 'data-passenger',
        canActivate: [ChangesAllowedGuard],
        // The same module as for `change-data-passenger` below. A change to it shows at both
        // addresses, and its file is fetched once only.
        loadChildren: () =>
          import('../changes/people/change-data-passenger.module').then(
            (m) => m.ChangeDataPassengerModule,
          ),
      },
      {
        path: 'change-data-accommodation',
        canActivate: [ChangesAllowedGuard],
        // Apart from `accommodations`, which is a step of a new booking with another guard and
        // another module.
        loadChildren: () =>
          import('../changes/people/accommodation/change-data-accommodation.module').then(
            (m) => m.ChangeDataAccommodationModule,
          ),
      },
      {
        path: 'change-data-passenger',
        canActivate: [ChangesAllowedGuard],
        // The second address of the module behind `data-passenger`. Both entries name the guard,
        // so that neither is a way around it.
        loadChildren: () =>
          import('../changes/people/change-data-passenger.module').then(
            (m) => m.ChangeDataPassengerModule,
          ),
      },
      {
        path: 'change-data-add-passengers',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/people/add/change-data-add-passengers.module').then(
            (m) => m.ChangeDataAddPassengersPageModule,
          ),
      },
      {
        path: 'manage-pets',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/extras/pets/manage-pets.module').then((m) => m.ManagePetsPageModule),
      },
      {
        path: 'change-data-special-assistance',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/people/assistance/change-data-special-assistance.module').then(
            (m) => m.ChangeDataSpecialAssistancePageModule,
          ),
      },
      // Parts of a booking's page, which opens with a booking only.
      { path: 'details-tab', redirectTo: '/reservation-data' },
      { path: 'guide-tab', redirectTo: '/reservation-data' },
      {
        path: 'conditions',
        // Being a child of the empty path, even this page of plain text waits for `network` and
        // `updateVersion` when the app opens on it.
        loadChildren: () =>
          import('./legal/conditions-page.module').then((m) => m.ConditionsPageModule),
      },
      {
        path: 'privacy-policies',
        loadChildren: () =>
          import('./legal/privacy-policies-page.module').then((m) => m.PrivacyPoliciesPageModule),
      },
      {
        path: 'change-my-trip',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/trip/change-my-trip.module').then((m) => m.ChangeMyTripModule),
      },
      {
        path: 'change-my-trip-dates',
        canActivate: [ChangesAllowedGuard],
        // A sibling of `change-my-trip`, like the hour, route and lap pages after it. Opening one
        // of them neither loads the module of that page nor asks its guard, which is why the guard
        // is repeated on each.
        loadChildren: () =>
          import('../changes/trip/dates/change-my-trip-dates.module').then(
            (m) => m.ChangeMyTripDatesModule,
          ),
      },
      {
        path: 'change-my-trip-hour',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/trip/hour/change-my-trip-hour.module').then(
            (m) => m.ChangeMyTripHourModule,
          ),
      },
      {
        path: 'change-my-trip-route',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/trip/route/change-my-trip-route.module').then(
            (m) => m.ChangeMyTripRouteModule,
          ),
      },
      {
        path: 'change-my-trip-lap',
        canActivate: [ChangesAllowedGuard],
        loadChildren: () =>
          import('../changes/trip/lap/change-my-trip-lap.module').then(
            (m) => m.ChangeMyTripLapModule,
          ),
      },
      {
        path: 'change-user-data',
        canActivate: [ConfirmedMemberGuard],
        // Asks the same guard as `personal-data`; the two should change together if the condition
        // for the profile does.
        loadChildren: () =>
          import('../account/profile/change/change-user-data.module').then(
            (m) => m.ChangeUserDataComponentModule,
          ),
      },
      {
        path: 'initial-intro',
        // No guard stands before the introduction, but the resolvers of the parent do.
        loadChildren: () =>
          import('./introduction/initial-intro-page.module').then((m) => m.InitialIntroPageModule),
      },
      {
        path: 'invite-friends',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../club/invite/invite-friends.module').then((m) => m.InviteFriendsModule),
      },
      {
        path: 'favorite-route',
        canActivate: [MemberGuard],
        loadChildren: () =>
          import('../account/saved/favorite-route-page.module').then(
            (m) => m.FavoriteRoutePageModule,
          ),
      },
    ],
  },
  {
    path: 'quay-line',
    canActivate: [QuaylineGuard],
    // The router tries the entry with the empty path first, finds no child for `quay-line` and
    // goes on to this one. A child of that name would take the address over, and with it bring
    // back the wait for the resolvers. Coming from here to a page of the other entry runs those
    // resolvers again.
    loadChildren: () => import('../quayline/shell/quayline.module').then((m) => m.QuaylineModule),
  },
  {
    path: 'checkin',
    // Uses up `checkin` only; further segments are matched by the routes of the module. As with
    // `quay-line`, moving the entry among the children above would make it wait for the network
    // and the version.
    loadChildren: () => import('./checkin/checkin.module').then((m) => m.CheckinModule),
  },
];
