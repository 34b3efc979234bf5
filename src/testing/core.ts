import { ApplicationInitStatus, type EnvironmentProviders, type Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { provideDevice } from '../app/core/device/provide-device';
import { CUSTOM_ERROR_HANDLERS } from '../app/core/errors/composite-error-handler';
import { provideCore } from '../app/core/provide-core';

/**
 * Starts the app without its screens, as often as a test wants: what the device keeps stays until
 * the test clears `localStorage`. Errors that nobody deals with are collected.
 */
export async function startCore(
  ...providers: (Provider | EnvironmentProviders)[]
): Promise<{ readonly errors: unknown[] }> {
  const errors: unknown[] = [];
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      provideDevice(),
      provideCore(),
      provideRouter([{ path: '**', children: [] }]),
      provideTranslateService(),
      {
        provide: CUSTOM_ERROR_HANDLERS,
        useValue: { handleError: (error: unknown) => errors.push(error) },
        multi: true,
      },
      ...providers,
    ],
  });
  await TestBed.inject(ApplicationInitStatus).donePromise;
  return { errors };
}
