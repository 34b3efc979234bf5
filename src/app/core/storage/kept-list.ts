import { signal } from '@angular/core';
import type { StorageKey } from './storage-keys';
import type { StorageService } from './storage.service';

/** Records that outlive the app. On a full device they are there for as long as it runs. */
export class KeptList<T> {
  private readonly records = signal<readonly T[]>([]);
  /** Those of an earlier run are among them once `found` is over. */
  readonly all = this.records.asReadonly();
  readonly found: Promise<void>;

  constructor(
    private readonly storage: StorageService,
    private readonly key: (typeof StorageKey)[keyof typeof StorageKey],
  ) {
    this.found = storage.getList<T>(key).then((kept) => this.records.set(kept));
  }

  async change(change: (all: readonly T[]) => readonly T[]): Promise<void> {
    await this.found;
    this.records.update(change);
    await this.storage
      .changeList(this.key, () => this.all())
      .catch((error: unknown) => console.warn(`${this.key} could not be kept`, error));
  }
}
