import { TestBed } from '@angular/core/testing';
import { BrowserDevice } from './browser-device';
import type { DevicePlatform } from './device-info';
import { DeviceService } from './device.service';
import { provideDevice } from './provide-device';

it.each<[DevicePlatform | undefined, string, string]>([
  ['iOS', 'XMLI2', 'iOS'],
  ['Android', 'XMLA2', 'Android'],
  [undefined, 'XMLA2', 'Android'],
])('on %s bookings come through %s, of the platform %s', (platform, channel, name) => {
  TestBed.configureTestingModule({ providers: [provideDevice()] });
  TestBed.inject(BrowserDevice).platform = platform;
  const device = TestBed.inject(DeviceService);
  expect([device.deviceType, device.getPlatformByDefault()]).toEqual([channel, name]);
  expect(device.isMobilePlatform).toBe(platform !== undefined);
});
