import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { unbuilt } from '../unbuilt/unbuilt.route';
import { TabsPage } from './tabs.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: TabsPage,
        children: [
          unbuilt('bookings'),
          unbuilt('shop'),
          unbuilt('coupons'),
          unbuilt('my-account'),
          unbuilt('trip-resume'),
          unbuilt('travel-with-pet'),
          unbuilt('travel-with-vehicles'),
          unbuilt('next-trip'),
          unbuilt('where-we-take-you'),
          unbuilt('when-go'),
          unbuilt('signup-successful'),
          { path: '', redirectTo: '/tabs/next-trip', pathMatch: 'full' },
        ],
      },
    ]),
  ],
})
export class TabsPageModule {}
