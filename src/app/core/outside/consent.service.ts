import { inject, Service } from '@angular/core';
import {
  defer,
  distinctUntilChanged,
  EMPTY,
  forkJoin,
  map,
  Observable,
  skipWhile,
  switchMap,
} from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AppInfo } from '../device/app-info';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { ConsentPlatform } from './consent-platform';

/** Storing and reading on the device, which is what cookies are there for. */
const COOKIES = '1';

/** Whether the traveller may be measured, and when to ask. */
@Service()
export class ConsentService {
  private readonly platform = inject(ConsentPlatform);
  private readonly storage = inject(StorageService);
  private readonly appInfo = inject(AppInfo);
  private readonly configuration = inject(AppConfigurationService);

  /** The notice lies over the app until it is answered. */
  readonly isAsking$ = this.platform.isAsking$;

  /** Each time the traveller has answered the notice, whatever they said. */
  readonly answered$: Observable<unknown> = this.platform.answered$;

  /**
   * True once the traveller lets the app be measured, now or on an earlier start, and false when they
   * take that back. Silent for whoever has never agreed.
   */
  readonly agreement$ = this.platform.choices$.pipe(
    map(() => this.getUserConsentStatus() === true),
    skipWhile((agreed) => !agreed),
    distinctUntilChanged(),
  );

  /** For the analytics vendor. No value counts as no. */
  getUserConsentStatus(): boolean | undefined {
    const { choices } = this.platform;
    if (!choices) return undefined;
    const vendor = this.configuration.get('analyticsVendor') ?? '';
    return Boolean(choices.purposes[COOKIES] && choices.vendors[vendor]);
  }

  /** Asks once for each installed version, and gives that version when it has asked. */
  showCookiesModal(): Observable<string> {
    return forkJoin([this.storagePermission(StorageKey.versionApp), this.getVersionCurrent()]).pipe(
      switchMap(([askedFor, version]) =>
        version && version !== askedFor ? this.ask(version) : EMPTY,
      ),
    );
  }

  storagePermission(key: string): Observable<unknown> {
    return defer(() => this.storage.getReadableObject(key));
  }

  getVersionCurrent(): Observable<string | undefined> {
    return defer(() => this.appInfo.installed()).pipe(map((app) => app?.version));
  }

  private async ask(version: string): Promise<string> {
    // Without a network nobody asks: the next start does.
    if (await this.platform.isThere) await this.storage.setObject(StorageKey.versionApp, version);
    this.platform.showNotice();
    return version;
  }
}
