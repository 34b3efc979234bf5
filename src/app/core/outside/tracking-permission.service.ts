/*
 * Asks for the tracking permission through the device layer; a failure ends as a console warning,
 * so callers never see a rejection.
 */
import { inject, Service } from '@angular/core';
import { AppTracking } from '../device/app-tracking';

@Service()
export class TrackingPermissionService {
  private readonly tracking = inject(AppTracking);

  async requestPermission(): Promise<void> {
    try {
      await this.tracking.requestPermission();
    } catch (error) {
      console.warn('Tracking Permission Service - requestPermission()', error);
    }
  }
}
