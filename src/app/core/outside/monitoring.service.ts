/*
 * Turns the traveller's agreement into start and stop calls on the monitoring and recording kits.
 * Both methods give cold streams, so nothing happens until somebody subscribes. Monitoring waits
 * for its configuration to enable it before it listens to the agreement, while recording listens
 * at once. `concatMap` lets a call finish before the next begins, so a quick change of mind cannot
 * have a stop overtake the start before it.
 */
import { inject, Service } from '@angular/core';
import {
  catchError,
  concatMap,
  EMPTY,
  filter,
  type MonoTypeOperatorFunction,
  type Observable,
  switchMap,
} from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { DeviceService } from '../device/device.service';
import { loggable } from '../errors/loggable';
import { MonitoringConfigService } from '../start/monitoring-config.service';
import { ConsentService } from './consent.service';
import { MonitoringKit } from './monitoring-kit';
import { RecordingKit } from './recording-kit';

/** Lets the company see how the app does, while the traveller agrees and where it has a key for it. */
@Service()
export class MonitoringService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly device = inject(DeviceService);
  private readonly wanted = inject(MonitoringConfigService);
  private readonly consent = inject(ConsentService);
  private readonly monitoring = inject(MonitoringKit);
  private readonly recording = inject(RecordingKit);

  startMonitoring(): Observable<void> {
    return this.wanted.getConfigObsly().pipe(
      filter((enabled) => enabled),
      switchMap(() => this.consent.agreement$),
      concatMap(async (agreed) => {
        const keys = this.configuration.get('monitoring');
        // A device that names no platform takes the key under `other`. Without a key the kit is
        // neither started nor stopped.
        const key = keys?.[this.device.platform ?? 'other'];
        if (!keys || !key) return;
        // `agreement$` begins with true, so a false here means that an earlier agreement was taken
        // back.
        if (!agreed) return this.monitoring.stop();
        await this.monitoring.start({
          key,
          instanceAddress: keys.address,
          appVersion: '0.0.1',
          appName: 'Corvenna',
          logLevel: 'debug',
          keepVisitOnReload: false,
          visitMinutes: 120,
          screenshotsOnEvents: false,
          rageClicks: { screenshots: false, screenshotShare: 0.8 },
          detectViews: false,
        });
      }),
      withoutTroublingTraveller(),
    );
  }

  startRecording(): Observable<void> {
    return this.consent.agreement$.pipe(
      concatMap(async (agreed) => {
        const projectKey = this.configuration.get('recordingProjectKey');
        // The key is read anew at each change of the agreement, and without one the kit is left
        // alone.
        if (!projectKey) return;
        await (agreed ? this.recording.start({ projectKey }) : this.recording.stop());
      }),
      withoutTroublingTraveller(),
    );
  }
}

function withoutTroublingTraveller<T>(): MonoTypeOperatorFunction<T> {
  // The stream completes instead of failing, so subscribers need no error handler. Later changes
  // of the agreement are heard only by subscribing again.
  return catchError((error: unknown) => {
    console.warn('The app is not monitored', loggable(error));
    return EMPTY;
  });
}
