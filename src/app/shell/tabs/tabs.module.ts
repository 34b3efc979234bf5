import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NextTripPageModule } from '../../trips/next-trip/next-trip-page.module';
import { TabsPage } from './tabs.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: TabsPage,
        children: [
          {
            path: 'bookings',
            loadChildren: () =>
              import('../../trips/bookings/bookings-page.module').then((m) => m.BookingsPageModule),
          },
          {
            path: 'shop',
            loadChildren: () =>
              import('../../club/shop/shop-page.module').then((m) => m.ShopPageModule),
          },
          {
            path: 'coupons',
            loadChildren: () =>
              import('../../club/coupons/coupons-page.module').then((m) => m.CouponsPageModule),
          },
          {
            path: 'my-account',
            loadChildren: () =>
              import('../../club/account/my-account-page.module').then(
                (m) => m.MyAccountPageModule,
              ),
          },
          {
            path: 'trip-resume',
            loadChildren: () =>
              import('../../funnel/search/hub/trip-resume.module').then((m) => m.TripResumeModule),
          },
          {
            path: 'travel-with-pet',
            loadChildren: () =>
              import('../../funnel/search/pets/travel-with-pets.module').then(
                (m) => m.TravelWithPetsModule,
              ),
          },
          {
            path: 'travel-with-vehicles',
            loadChildren: () =>
              import('../../funnel/search/vehicles/travel-with-vehicles-page.module').then(
                (m) => m.TravelWithVehiclesPageModule,
              ),
          },
          {
            path: 'next-trip',
            loadChildren: () => NextTripPageModule,
          },
          {
            path: 'where-we-take-you',
            loadChildren: () =>
              import('../../funnel/search/route/where-we-take-you-page.module').then(
                (m) => m.WhereWeTakeYouPageModule,
              ),
          },
          {
            path: 'when-go',
            loadChildren: () =>
              import('../../funnel/search/dates/when-go-page.module').then(
                (m) => m.WhenGoPageModule,
              ),
          },
          {
            path: 'signup-successful',
            loadChildren: () =>
              import('../../account/signup/signup-successful-page.module').then(
                (m) => m.SignupSuccessfulPageModule,
              ),
          },
          { path: '', redirectTo: '/tabs/next-trip', pathMatch: 'full' },
        ],
      },
    ]),
  ],
})
export class TabsPageModule {}
