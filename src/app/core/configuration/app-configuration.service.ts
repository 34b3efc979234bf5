/*
 * Fetches the configuration file over HTTP, keeps it in memory and hands out its values by key.
 * loadConfiguration has to succeed before get is called, because get throws while nothing is kept;
 * didFinishLoad tells whether it has.
 */
import { HttpClient } from '@angular/common/http';
import { ErrorHandler, inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { environment } from '../../../environments/environment';
import type { AppConfiguration } from './app-configuration';

@Service()
export class AppConfigurationService {
  private readonly http = inject(HttpClient);
  private readonly errors = inject(ErrorHandler);
  private configuration?: AppConfiguration;

  /** Never rejects: the app starts without its configuration rather than not at all. */
  async loadConfiguration(): Promise<unknown> {
    try {
      const file = this.http.get<AppConfiguration | null>(this.getConfigFilePath());
      const configuration = await firstValueFrom(file);
      // An empty answer and one with an empty apiDomain end in the catch below, so nothing is kept
      // of them.
      if (!configuration?.apiDomain) throw new Error('The configuration names no server');
      this.configuration = configuration;
      return true;
    } catch (failure) {
      this.errors.handleError(failure);
      // Handed back, not thrown: a caller has to compare the result with true, since an Error is
      // truthy as well.
      return failure;
    }
  }

  get<Key extends keyof AppConfiguration>(key: Key): AppConfiguration[Key] {
    if (!this.configuration) throw new Error(`No configuration to read "${key}" from`);
    return this.configuration[key];
  }

  didFinishLoad(): boolean {
    return Boolean(this.configuration);
  }

  getConfigFilePath(): string {
    return environment.configFilePath;
  }
}
