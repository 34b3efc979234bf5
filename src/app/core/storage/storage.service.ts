import { inject, Service } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';
import { DeviceStorage, SecureStorage } from '../device/device-storage';
import { isWhole } from '../http/whole-answer';
import type { QuaylineActivation } from '../quayline/quayline-activation';
import type { QuaylineCard } from '../quayline/quayline-card';
import { QuaylineStateService } from '../quayline/quayline-state.service';
import { ROW_PARTS, SECURE_KEYS } from './storage-keys';

/** What the app keeps on the device, and the flags that live as long as it runs. */
@Service()
export class StorageService {
  private readonly plain = inject(DeviceStorage);
  private readonly secure = inject(SecureStorage);
  private readonly quayline = inject(QuaylineStateService);
  private readonly listChanges = new Map<string, Promise<unknown>>();

  private readonly lang = new BehaviorSubject<string | null>(null);
  private readonly colaborateGNL = new BehaviorSubject<number | null>(null);

  async setObject(key: string, value: unknown): Promise<void> {
    await this.storageOf(key).set(key, JSON.stringify(value));
  }

  /** Nothing for an absent key; fails on a text that is no JSON. */
  async getObject<T>(key: string): Promise<T | null> {
    const text = await this.storageOf(key).get(key);
    return text === null ? null : (JSON.parse(text) as T);
  }

  /** For callers who can do without: a text that is no JSON counts as absent. */
  async getReadableObject<T>(key: string): Promise<T | null> {
    try {
      return await this.getObject<T>(key);
    } catch (error) {
      if (error instanceof SyntaxError) return null;
      throw error;
    }
  }

  /** For callers who write it anew: what the phone can't decrypt any more counts as absent too. */
  getReplaceableObject<T>(key: string): Promise<T | null> {
    return this.getReadableObject<T>(key).catch(() => null);
  }

  async removeItem(key: string): Promise<void> {
    await this.storageOf(key).remove(key);
  }

  /**
   * With all changes that were asked for before, and without the rows that can't be read. Empty for an
   * absent or unreadable one.
   */
  async getList<T>(key: string): Promise<readonly T[]> {
    await this.listChanges.get(key);
    const rows = await this.getReplaceableObject<unknown>(key);
    if (!Array.isArray(rows)) return [];
    return rows.filter((row) => isWhole(row, ROW_PARTS[key] ?? []));
  }

  /** One after the other: two at once would each write the list without the other's entry. */
  changeList<T>(key: string, change: (kept: readonly T[]) => readonly T[]): Promise<void> {
    const changed = this.getList<T>(key).then(async (kept) => {
      const list = change(kept);
      if (list.length || kept.length) await this.setObject(key, list);
    });
    this.listChanges.set(
      key,
      changed.catch(() => undefined),
    );
    return changed;
  }

  private storageOf(key: string): DeviceStorage {
    return SECURE_KEYS.has(key) ? this.secure : this.plain;
  }

  /** None until the servers have told them for whoever is signed in. */
  getActivatedQuayline(): Observable<QuaylineActivation | null> {
    return this.quayline.activation.asObservable();
  }

  setActivatedQuayline(activation: QuaylineActivation): void {
    this.quayline.activation.next(activation);
  }

  /** None until the traveller chooses a language in this run. */
  getLang(): Observable<string | null> {
    return this.lang.asObservable();
  }

  setLang(lang: string): void {
    this.lang.next(lang);
  }

  /** What the traveller adds for cleaner fuel, in whole euros. */
  getColaborateGNL(): Observable<number | null> {
    return this.colaborateGNL.asObservable();
  }

  getColaborateGNLSync(): number | null {
    return this.colaborateGNL.value;
  }

  setColaborateGNL(units: number | null): void {
    this.colaborateGNL.next(units);
  }

  /** Whether the last look at the phone's location found it on Formentera. */
  getWeAreInFormentera(): boolean | null {
    return this.quayline.weAreInFormentera;
  }

  setWeAreInFormentera(there: boolean): void {
    this.quayline.weAreInFormentera = there;
  }

  /** Whether trips with the card service are still to be paid. */
  getUnpaid(): boolean | null {
    return this.quayline.unpaid;
  }

  setUnpaid(unpaid: boolean): void {
    this.quayline.unpaid = unpaid;
  }

  /** The card that somebody invites the member to. */
  getDataInvitationCard(): QuaylineCard | null {
    return this.quayline.invitationCard;
  }

  setDataInvitationCard(card: QuaylineCard | null): void {
    this.quayline.invitationCard = card;
  }
}
