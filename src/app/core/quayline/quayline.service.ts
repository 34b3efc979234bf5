import { inject, Service } from '@angular/core';
import { defer, map, Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { MockService } from './mock.service';
import type { QuaylineActivation } from './quayline-activation';

/** What the card service needs before any of its pages. */
@Service()
export class QuaylineService {
  private readonly communication = inject(CommunicationService);
  private readonly storage = inject(StorageService);
  private readonly mock = inject(MockService);

  isActiveQuayline(document: string, version: string): Observable<QuaylineActivation> {
    return this.communication.get(api`quayline/active/${document}`, { version });
  }

  /** Whether sample data were asked for in an earlier run; null when nobody has said. */
  getMockDataStorage(): Observable<boolean | null> {
    return defer(() => this.storage.getReadableObject(StorageKey.mockMode)).pipe(
      map((stored) => (typeof stored === 'boolean' ? stored : null)),
    );
  }

  /** The link decides, then what was stored. Ends when the next run will know. */
  async setMockState(fromLink: boolean | null, stored: boolean | null): Promise<void> {
    const mock = fromLink ?? stored ?? false;
    this.mock.setMockState(mock);
    if (mock !== stored) await this.storage.setObject(StorageKey.mockMode, mock);
  }
}
