import type { CheckinStatus } from './check-in';
import { CheckinStoreService } from './checkin-store.service';

it('knows the places of a single leg as those of the one that is still to be checked in', () => {
  const route = { departure: '', destination: '', date: '', time: '', type: '' };
  const places = { passengers: [] };
  const store = new CheckinStoreService();
  store.setDataWeb([places]);
  const legOf = (checkinCompletedIda: boolean) => {
    store.setCheckinStatus({
      ...{ hasReturn: true, idaRoute: route, vtaRoute: route, checkinCompletedIda },
      ...{ checkinTripAvailableIda: true, checkinTripAvailableVta: true },
    } as CheckinStatus);
    return store.breakdownCheckinStore();
  };
  expect(legOf(false)).toEqual({ ida: places, vuelta: null });
  expect(store.checkedInLegs).toEqual(['ida']);
  expect(legOf(true)).toEqual({ ida: null, vuelta: places });
  expect(store.checkedInLegs).toEqual(['ida', 'vuelta']);
});
