import { TestBed } from '@angular/core/testing';
import { TabsSelectedService } from './tabs-selected.service';

it('tells a page when its tab is selected, not when it is tapped once more', () => {
  const tabs = TestBed.inject(TabsSelectedService);
  const seen: string[] = [];
  tabs.dataFilterBookings.subscribe((tab) => seen.push(tab));
  for (const tab of ['bookings', 'bookings', 'coupons', 'bookings']) tabs.setTabsPersistence(tab);
  expect(seen).toEqual(['bookings', 'bookings']);
});
