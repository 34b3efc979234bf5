import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideDevice } from '../../core/device/provide-device';
import { ContactDataService } from './contact-data.service';

describe('how bookings were paid', () => {
  beforeEach(() => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: [provideDevice()] });
  });

  it('is kept for each of them, also when two are saved at once', async () => {
    const payments = TestBed.inject(ContactDataService);
    payments.setContactData({ bookingId: 'AAA111', paymentMethod: '1', importe: 10 }, true);
    payments.setContactData({ bookingId: 'BBB222', paymentMethod: '2' }, true);
    payments.setContactData({ bookingId: 'AAA111', paymentMethod: '5' }, true);
    payments.setContactData({ bookingId: 'CCC333' });

    const saved = (locator: string) => firstValueFrom(payments.getBookingFromLocalStorage(locator));
    expect(await saved('AAA111')).toEqual({ bookingId: 'AAA111', paymentMethod: '5' });
    expect(await saved('BBB222')).toEqual({ bookingId: 'BBB222', paymentMethod: '2' });
    expect(await saved('CCC333')).toBeUndefined();
  });
});
