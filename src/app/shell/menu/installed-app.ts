import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { from, of } from 'rxjs';
import { AppInfo, type InstalledApp } from '../../core/device/app-info';
import { DeviceService } from '../../core/device/device.service';

/** What the phone tells of the app; nothing in a plain browser, where none is installed. */
export function installedApp(): Signal<InstalledApp | undefined> {
  const isPhone = inject(DeviceService).isMobilePlatform;
  return toSignal(isPhone ? from(inject(AppInfo).installed()) : of(undefined));
}
